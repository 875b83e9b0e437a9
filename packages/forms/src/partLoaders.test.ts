/*
 * Plays a dead line and its return on fake timers: parts of a screen and plain code fail together
 * and later load by themselves, while a press fails at once. One `tellDeadLine` counts the
 * messages of them all.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { h } from 'vue'
import { partLoaders } from './partLoaders'

afterEach(() => { vi.useRealTimers() })

async function wait(ms: number): Promise<void> {
  await vi.advanceTimersByTimeAsync(ms)
  await flushPromises()
}

it('tells a dead line once for all parts of a screen, and shows them when it is back', async () => {
  vi.useFakeTimers()
  const tellDeadLine = vi.fn()
  const { behindFrame, loadCode, loadForPress, loadLater } = partLoaders(tellDeadLine)
  let isDead = true
  const load = (text: string) => async () => {
    if (isDead) throw new TypeError('Failed to fetch')
    return { render: () => h('p', text) }
  }
  const parts = [loadLater(load('part')), behindFrame(load('page'))]
  const screen = mount({ render: () => parts.map((part) => h(part)) })
  const code = loadCode(async () => (await load('')(), 'code'))
  await wait(1500)
  expect([tellDeadLine.mock.calls.length, screen.text()]).toEqual([1, ''])
  // A press speaks past the limit of one message in 3000 ms, so the count rises although only 1500
  // ms have gone by.
  await expect(loadForPress(load(''))).rejects.toThrow('Failed to fetch')
  expect(tellDeadLine).toHaveBeenCalledTimes(2)

  isDead = false
  // The loads begun on the dead line finish without being asked for again.
  await wait(4000)
  expect([screen.text(), await code, tellDeadLine.mock.calls.length]).toEqual(['partpage', 'code', 2])
})
