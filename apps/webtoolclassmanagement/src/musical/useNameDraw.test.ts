/*
 * Counts the pending fake timers while the buttons are pressed and the class changes, to show that
 * draws never pile up or outlive their scope.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope, nextTick, reactive } from 'vue'
import type { Student } from '../classPage/classPageInputs'
import { useNameDraw } from './useNameDraw'

const student = (studentName: string) => ({ studentName }) as Student

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

it('runs one timer at most, whatever the teacher presses', async () => {
  const inputs = reactive({ studentList: [student('甲'), student('乙')] })
  const scope = effectScope()
  const { action, nameNow, start, toggle, end } = scope.run(() => useNameDraw(inputs))!

  start()
  start()
  expect(vi.getTimerCount()).toBe(1)
  toggle()
  expect(vi.getTimerCount()).toBe(0)
  // Another class while the name stands: one of its students is shown at once.
  inputs.studentList = [student('丙')]
  // The watcher runs only after a tick. With one student the draw can only give index 0.
  await nextTick()
  expect(nameNow.value?.studentName).toBe('丙')
  toggle()
  expect(vi.getTimerCount()).toBe(1)
  end()
  start()
  inputs.studentList = []
  // An empty list ends the draw that `start` began, so no timer is left.
  await nextTick()
  expect([action.value, vi.getTimerCount()]).toEqual(['start', 0])
  inputs.studentList = [student('丁')]
  await nextTick()
  start()
  scope.stop()
  expect(vi.getTimerCount()).toBe(0)
})
