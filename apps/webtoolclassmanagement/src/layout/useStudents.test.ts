/*
 * Drives `useStudents` against a faked class service and fake timers. The cases cover late
 * answers, refused refreshes, lasting pictures and the end of the loading state.
 */
import { flushPromises } from '@vue/test-utils'
import { ElMessage } from 'element-plus'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope, reactive } from 'vue'
import type { ClassRecord } from '../classPage/classPageInputs'
import { fakeClassService, lateReply, refusal, success } from '../shell/fakeClassService'
import { useStudents } from './useStudents'

/**
 * `useStudents` registers a cleanup, which needs an active scope outside a component.
 */
const scope = effectScope()
const classA: ClassRecord = { schoolId: 1, clazzId: 'A', classroomId: '', classChineseName: 'A' }
const classB: ClassRecord = { ...classA, clazzId: 'B' }
const studentsOf = (name: string) => success({ studentList: [{ studentId: name, studentName: name }], unSignIn: 0 })

function open(choice: ClassRecord) {
  // A copy, because `choose` writes into the record and would otherwise change `classA` for the
  // later tests.
  const record = reactive({ ...choice })
  const students = scope.run(() => useStudents(record))!
  const names = () => students.studentList.value.map(({ studentName }) => studentName)
  const choose = (next: ClassRecord) => {
    Object.assign(record, next)
    return students.getStudentInfo()
  }
  return { ...students, names, choose }
}

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

it('shows the students of the class chosen last, whatever comes in late', async () => {
  // A's request is number 1 and B's number 2, so A's answer no longer matches the latest number
  // when it arrives and is dropped.
  const answerA = lateReply()
  fakeClassService({ getStudents: [answerA.reply, studentsOf('B')] })
  const students = open(classA)
  void students.getStudentInfo()
  await students.choose(classB)
  answerA.give(studentsOf('A'))
  await flushPromises()
  expect(students.names()).toEqual(['B'])
  expect(students.isAwaitingStudents.value).toBe(false)
})

it('keeps the students when a refresh is refused, but not those of another class', async () => {
  const warning = vi.spyOn(ElMessage, 'warning')
  // The last reply is repeated for good, so the request for class B is refused as well.
  fakeClassService({ getStudents: [studentsOf('A'), refusal('忙')] })
  const students = open(classA)
  await students.getStudentInfo()
  await students.getStudentInfo()
  expect(students.names()).toEqual(['A'])
  expect(students.hasFailed.value).toBe(false)
  expect(warning).toHaveBeenCalledExactlyOnceWith('忙')
  await students.choose(classB)
  expect(students.names()).toEqual([])
  expect(students.hasFailed.value).toBe(true)
})

it('shows a student with the same monster after each load', async () => {
  // Each load brings new student objects, so only the picture remembered by student id can keep
  // the set at one entry.
  fakeClassService({ getStudents: Array.from({ length: 12 }, () => studentsOf('A')) })
  const students = open(classA)
  const monsters = new Set<string>()
  for (let load = 0; load < 12; load++) {
    await students.getStudentInfo()
    monsters.add(students.studentList.value[0]!.studentIconPath)
  }
  expect(monsters.size).toBe(1)
})

it('ends the loading state after two seconds, answered or not', () => {
  fakeClassService({ getStudents: [lateReply().reply] })
  const students = open(classA)
  // Not awaited, since this reply never comes. Only the timer can end the loading state, at 2000
  // ms: it still holds at 1999.
  void students.getStudentInfo()
  vi.advanceTimersByTime(1999)
  expect(students.loading.value).toBe(true)
  vi.advanceTimersByTime(1)
  expect(students.loading.value).toBe(false)
})
