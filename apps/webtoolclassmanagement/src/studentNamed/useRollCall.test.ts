/*
 * Runs whole roll calls against a fake class service that is given its replies in advance, one
 * list for each request. `open` mounts a component around the composable, as that needs a setup
 * with the translations installed, and fake timers step over the 300 ms after which a mark goes
 * on. The tests follow a submission that succeeds at the third try, a change of class while a
 * start is unanswered, and a roll call without arrivals.
 */
import { flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createApp, reactive } from 'vue'
import { fakeClassService, lateReply, refusal, success } from '../shell/fakeClassService'
import { LocalI18n } from '../shell/locale/LocalI18n'
import { useRollCall } from './useRollCall'

const listOf = (...names: string[]) => names.map((name) => ({ studentId: name, studentName: name, studentIconPath: '' }))
/**
 * Those who have not signed in come first in the name list, so the order is 甲, 乙, 丙.
 */
const names = success({ unSignInStudentList: listOf('甲', '乙'), signInStudentList: listOf('丙') })

function open() {
  const record = reactive({ schoolId: 1, clazzId: 'A', classroomId: 9, classChineseName: '1班' })
  const app = createApp({ setup: () => ({ rollCall: useRollCall(record) }), render: () => null }).use(LocalI18n.getInstance().i18n)
  const { rollCall } = app.mount(document.createElement('div')) as unknown as { rollCall: ReturnType<typeof useRollCall> }
  return { record, rollCall, name: () => rollCall.showName.value?.studentName }
}

function lineDead(): Promise<object> {
  const reply = Promise.reject(new Error('Network Error'))
  // The promise is rejected before `send` awaits it, and without this handler it would count as an
  // unhandled rejection. `reply` still rejects for `send`.
  reply.catch(() => {})
  return reply
}

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

it('calls everybody once and submits who has arrived', async () => {
  const service = fakeClassService({ addAttendance: [success('u1')], signInCount: [names], batchSignIn: [lineDead(), refusal('忙'), success()] })
  const { rollCall, name } = open()
  await rollCall.start()
  expect(service.to('addAttendance')[0]!.body).toEqual({ schoolId: 1, classroomIds: 9, clazzList: ['A'], objectName: '1班' })

  // Quick presses on one student go on once.
  rollCall.mark('unArrive')
  // 100 ms is within the delay, so the second mark starts the wait anew: 300 ms later the index
  // has gone from 0 to 1, not to 2.
  vi.advanceTimersByTime(100)
  rollCall.mark('arrive')
  vi.advanceTimersByTime(300)
  expect(name()).toBe('乙')
  // Going on by hand leaves nothing for later.
  rollCall.mark('unArrive')
  rollCall.next()
  vi.advanceTimersByTime(1000)
  expect(name()).toBe('丙')
  rollCall.mark('arrive')
  // All three have a mark by now, but `submit` changes with the count, which comes with the
  // delayed step.
  expect(rollCall.submit.value).toBe(false)
  vi.advanceTimersByTime(300)
  expect(rollCall.submit.value).toBe(true)

  await rollCall.send()
  vi.advanceTimersByTime(1000)
  expect([rollCall.action.value, rollCall.submit.value]).toEqual(['ing', false])
  // The dead line has set `submit` to false. Going on counts the marks again, even on the last
  // student, where the index stays.
  rollCall.next()
  expect(rollCall.submit.value).toBe(true)
  await rollCall.send()
  expect(rollCall.action.value).toBe('ing')
  await rollCall.send()
  expect(rollCall.action.value).toBe('end')
  expect(rollCall.count.value).toEqual({ sign: 2, unSignIn: 1 })
  expect(service.to('batchSignIn')[2]!.body).toEqual({ checkUuid: 'u1', studentIds: ['甲', '丙'] })
})

it('ignores what comes in for a roll call that the teacher has left', async () => {
  const first = lateReply()
  const service = fakeClassService({ addAttendance: [first.reply, success('second')], signInCount: [names], batchSignIn: [success()] })
  const { record, rollCall } = open()
  void rollCall.start()
  record.clazzId = 'B'
  await flushPromises()
  expect(rollCall.action.value).toBe('start')
  await rollCall.start()
  first.give(success('first'))
  await flushPromises()
  // The late answer carries an older start number, so its start returns before it asks for names.
  expect(service.to('signInCount')).toHaveLength(1)
  rollCall.mark('arrive')
  await rollCall.send()
  expect(service.to('batchSignIn')[0]!.body).toEqual({ checkUuid: 'second', studentIds: ['甲'] })
})

it('finishes without a request when nobody has arrived', async () => {
  const service = fakeClassService({ addAttendance: [success('u1')], signInCount: [names] })
  const { rollCall } = open()
  await rollCall.start()
  for (const _entry of rollCall.nameList.value) {
    rollCall.mark('unArrive')
    rollCall.next()
  }
  await rollCall.send()
  expect(rollCall.action.value).toBe('end')
  expect(service.to('batchSignIn')).toEqual([])
})
