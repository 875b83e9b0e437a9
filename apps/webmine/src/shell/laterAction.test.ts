/*
 * Checks that a failed load is told once and that the next press loads again.
 */
import { expect, it, vi } from 'vitest'
import { laterAction } from './laterAction'

const told = vi.hoisted(() => [] as unknown[])
vi.mock('./http/tellUntoldFailure', () => ({ tellUntoldFailure: (error: unknown) => told.push(error) }))
// The callback is dropped, so no idle load through it can use up the single rejection before the
// first press.
vi.mock('@teaching/painted/whenIdle', () => ({ whenIdle: () => {} }))

it('tells when the code for a press does not come, and takes the next press', async () => {
  const cut = new TypeError('The line is cut')
  const opened: string[] = []
  const load = vi.fn(async () => (name: string) => opened.push(name)).mockRejectedValueOnce(cut)
  const open = laterAction(load)
  await open('first')
  expect([told, opened]).toEqual([[cut], []])
  await open('second')
  expect([told, opened]).toEqual([[cut], ['second']])
})
