/*
 * Mounts the bell on a fake clock with a stubbed HTTP client, and counts requests by path to see
 * when it polls. The stub notes each path in a shared list, which is emptied before each test. The
 * clock must be faked before mounting, or the intervals would run in real time.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { httpClient } from '../../shell/http'
import MessageBell from './MessageBell.vue'

// The page's own intervals stand in for those of the worker.
vi.mock('../../shell/workerTimer', () => ({
  // The wrapper looks setInterval up at call time, and so finds the fake one.
  setWorkerInterval: (work: () => void, periodMs: number) => setInterval(work, periodMs),
  clearWorkerInterval: (id?: number) => clearInterval(id),
}))

const unread = { id: 1, bizType: 3, noticeName: '家长会', createTime: '2026-05-12 08:00:00', isRead: false }

const calls: string[] = []
const callsOf = (name: string) => calls.filter((path) => path.endsWith(name)).length

beforeEach(() => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
  calls.length = 0
  vi.spyOn(httpClient, 'get').mockImplementation((path) => {
    calls.push(path)
    const isPage = path.endsWith('getSystemNoticePage')
    // Each reply gets its own copy of the row, so that marking one as read can't leak into later
    // replies.
    return Promise.resolve({ data: isPage ? { records: [{ ...unread }], total: 1 } : { interaction: false, else: false } }) as never
  })
})
afterEach(() => void vi.useRealTimers())

const showBell = () => mount(MessageBell, {
  slots: { default: ({ hasUnread }: { hasUnread: boolean }) => (hasUnread ? 'new' : 'none') },
  global: { stubs: { MessageDialog: true } },
})

it('asks for unread notices at once, after two minutes, and then every minute as long as it stands', async () => {
  const bell = showBell()
  expect(bell.text()).toBe('none')
  await flushPromises()
  expect(bell.text()).toBe('new')
  const polls: number[] = []
  for (let minute = 0; minute < 4; minute++) {
    polls.push(callsOf('getTypeRead'))
    await vi.advanceTimersByTimeAsync(60_000)
  }
  // Counted at minutes 0, 1, 2 and 3, each before the clock moves on: the second request comes at
  // minute 2.
  expect(polls).toEqual([1, 1, 2, 3])
  bell.unmount()
  calls.length = 0
  await vi.advanceTimersByTimeAsync(300_000)
  expect(calls).toEqual([])
})

it('leaves the list alone while the teacher reads it', async () => {
  const bell = showBell()
  await vi.advanceTimersByTimeAsync(60_000)
  // One request on mounting, one from the first interval.
  expect(callsOf('getSystemNoticePage')).toBe(2)
  const press = () => bell.find('.trigger').trigger('click')
  await press()
  await vi.advanceTimersByTimeAsync(180_000)
  expect(callsOf('getSystemNoticePage')).toBe(2)
  // The second press ends the reading, and polling resumes with one request within the next
  // minute.
  await press()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(callsOf('getSystemNoticePage')).toBe(3)
  bell.unmount()
})
