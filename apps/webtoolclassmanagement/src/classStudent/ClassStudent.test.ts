/*
 * Tests the student page as a teacher uses it: buttons are found by their text, and a fake service
 * supplies the answers and records the requests. Each test sets up the fake before pressing
 * anything, then checks what was sent, shown or emitted. The locale is set anew before each test,
 * since the tests look for Chinese text.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { ElMessage } from 'element-plus'
import { createPinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { nextTick, reactive } from 'vue'
import { useUserStore } from '../layout/userStore'
import { fakeClassService, lateReply, refusal, success } from '../shell/fakeClassService'
import { LocalI18n } from '../shell/locale/LocalI18n'
import ClassStudent from './ClassStudent.vue'
import { useStudentClassStore } from './studentClassStore'

const praise = { id: 7, code: 'praise.svg', cnCodeName: '积极发言', ext1: '2' }
const names = ['甲', '乙', '丙']
/**
 * Scores are awarded marks minus deductions: 3 - 0, 3 - 5 and 3 - 10 give the 3, -2 and -7
 * expected below. Only the first student has not checked in.
 */
const students = names.map((studentName, index) => ({
  studentId: index + 1, studentName, studentIconPath: '', awardedMarksNum: 3, deductionNum: index * 5, checkStatus: index ? '已打卡' : '未打卡',
}))

function openPage() {
  const pinia = createPinia()
  // Reactive, so a test can switch the class by changing this object while the page stays mounted.
  const getInfoData = reactive({ schoolId: 1, clazzId: 'A', classroomId: '', classChineseName: '' })
  const page = mount(ClassStudent, {
    props: { getInfoData, studentList: students, isAwaitingStudents: false },
    global: { plugins: [pinia, LocalI18n.getInstance().i18n], stubs: { teleport: true } },
    attachTo: document.body,
  })
  useUserStore(pinia).setClazzId('A')
  const press = async (text: string) => {
    // A part of the text is enough, so 发送点评 also finds the button when it carries a count.
    const button = page.findAll('button').find((candidate) => candidate.text().includes(text))
    await button!.trigger('click')
    // A press may load a dialog's code first; only then can the promises that follow be flushed.
    await vi.dynamicImportSettled()
    await flushPromises()
  }
  const tick = (index: number) => page.findAll('li input')[index]!.setValue(true)
  return { page, press, tick, getInfoData, store: useStudentClassStore(pinia) }
}

beforeEach(() => LocalI18n.getInstance().changeLocale('zh-CN'))

it('shows each score as it is, and who was missing', () => {
  const { page } = openPage()
  expect(page.findAll('li').map((card) => card.text())).toEqual(['3甲未到', '-2乙', '-7丙'])
})

it('sends a comment to exactly the ticked students and keeps the ticks', async () => {
  const service = fakeClassService({ getReviewsType: [success({ praiseList: [praise], toBeImprovedList: [] })], addReviews: [success()] })
  const { page, press, tick } = openPage()
  await press('群体点评')
  // Ticked in reverse on purpose: the ids sent and the names shown must still follow the list, 1
  // before 3.
  await tick(2)
  await tick(0)
  await press('发送点评(2)')
  await press('积极发言')
  expect(service.to('addReviews').map(({ body }) => body)).toEqual([{ clazzId: 'A', dictId: 7, studentIds: [1, 3] }])
  expect(page.emitted('refreshStudent')).toHaveLength(1)
  expect(page.text()).toContain('甲,丙')
  expect(page.text()).toContain('+2')
  // The count is still 2 after sending, so the same students can get another comment.
  expect(page.text()).toContain('发送点评(2)')
})

it('forgets the ticked students when the class changes', async () => {
  const service = fakeClassService({ getReviewsType: [success()] })
  const warning = vi.spyOn(ElMessage, 'warning')
  const { press, tick, getInfoData, store } = openPage()
  await press('群体点评')
  await tick(0)
  await tick(1)
  getInfoData.clazzId = 'B'
  // Lets the page's watchers react to the new class before the button is pressed.
  await nextTick()
  await press('发送点评')
  // With the ticks gone, sending only warns; the checks below confirm that no id is left and no
  // request went out.
  expect(warning).toHaveBeenCalledExactlyOnceWith('请至少选择一位学生~')
  expect(store.studentId).toEqual([])
  expect(service.to('addReviews')).toEqual([])
})

it('renews the scores although the dialog was closed before the service answered', async () => {
  // Holds the answer back until give is called, so the dialog can be closed in between.
  const answer = lateReply()
  fakeClassService({ getReviewsType: [success({ praiseList: [praise], toBeImprovedList: [] })], addReviews: [answer.reply] })
  const { page, press } = openPage()
  await press('乙')
  await press('积极发言')
  await page.find('[aria-label="取消"]').trigger('click')
  expect(page.text()).not.toContain('课堂评价')
  answer.give(success())
  await flushPromises()
  // The comment was saved even though the dialog is gone, so the page must still ask for fresh
  // scores.
  expect(page.emitted('refreshStudent')).toHaveLength(1)
})

it('tells why a comment was refused and lets the teacher try again', async () => {
  fakeClassService({ getReviewsType: [success({ praiseList: [praise], toBeImprovedList: [] })], addReviews: [refusal('x')] })
  const warning = vi.spyOn(ElMessage, 'warning')
  const { page, press } = openPage()
  await press('乙')
  await press('积极发言')
  expect(warning).toHaveBeenCalledExactlyOnceWith('x')
  // The dialog stays open for another try, and no refresh is asked for since nothing was saved.
  expect(page.text()).toContain('课堂评价')
  expect(page.emitted('refreshStudent')).toBeUndefined()
})

it('leafs through the attendance records by one button, as often as somebody presses', async () => {
  fakeClassService({ getReviewsType: [success()], 8: [success({ list: [{ uuid: 'a' }], total: 30 })] })
  const { page, press } = openPage()
  await press('乙')
  await press('考勤记录')
  // Keeps the element itself, not a lookup, to compare after the page has turned.
  const next = page.find('.btn-next').element
  await page.find('.btn-next').trigger('click')
  await flushPromises()
  // It has to be the same element: a button rebuilt while loading would lose the focus, and
  // repeated presses would miss it.
  expect(page.find('.btn-next').element).toBe(next)
})
