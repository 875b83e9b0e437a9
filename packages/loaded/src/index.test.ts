/*
 * Checks that `useLoaded` lets the newest request decide, and what it shows while and after a load
 * fails.
 */
import { expect, it, vi } from 'vitest'
import { useLoaded } from '.'

const later = <Value>(delayMs: number, act: () => Value) => new Promise((resolve) => { setTimeout(resolve, delayMs) }).then(act)
const refuse = () => { throw new Error('refused') }

it.each([
  ['an older answer', () => 'old'],
  ['an older failure', refuse],
])('shows the latest answer, whatever comes after it: %s', async (_case, first) => {
  vi.useFakeTimers()
  // The `Once` value goes to the first call, which `useLoaded` makes itself; the explicit `reload`
  // gets the other. So the second request answers at 10 ms and the first at 20 ms, when its number
  // is no longer the latest.
  const load = vi.fn<() => Promise<string>>().mockReturnValue(later(10, () => 'new')).mockReturnValueOnce(later(20, first))
  const { data, state, reload } = useLoaded(load, '')
  void reload()
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  expect([data.value, state.value]).toEqual(['new', 'ready'])
})

it('keeps what it shows until the next has come, or empties it first unless the same is loaded again', async () => {
  for (const isEmptied of [false, true]) {
    const { data, hasFailed, reload, refresh } = useLoaded(vi.fn().mockResolvedValueOnce('first').mockRejectedValue(new Error('offline')), '', { isEmptied })
    await vi.waitFor(() => expect(data.value).toBe('first'))
    // This load fails, and `refresh` leaves the old data there even with `isEmptied`.
    await refresh()
    expect([data.value, hasFailed.value]).toEqual(['first', true])
    await reload()
    expect([data.value, hasFailed.value]).toEqual([isEmptied ? '' : 'first', true])
  }
})
