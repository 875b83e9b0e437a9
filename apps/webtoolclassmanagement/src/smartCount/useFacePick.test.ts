import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { useFacePick } from './useFacePick'

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

it('lights the faces from the last to the first, then leaves one to chance', () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.99)
  const { lit, pick } = effectScope().run(useFacePick)!
  pick(2)
  const shown = Array.from({ length: 12 }, () => {
    vi.advanceTimersByTime(300)
    return lit.value
  })
  expect(shown).toEqual([1, 0, 1, 0, 1, 0, 1, 0, 1, 1, 1, 1])
  expect(vi.getTimerCount()).toBe(0)
})
