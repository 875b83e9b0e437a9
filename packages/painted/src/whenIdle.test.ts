import { expect, it, vi } from 'vitest'
import { whenIdle } from './whenIdle'

it('begins nothing while the teacher scrolls', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'requestIdleCallback'] })
  const work = vi.fn()
  whenIdle(work)
  for (let step = 0; step < 5; step++) {
    vi.advanceTimersByTime(900)
    document.body.dispatchEvent(new Event('scroll'))
  }
  expect(work).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1100)
  expect(work).toHaveBeenCalledTimes(1)
  vi.useRealTimers()
})
