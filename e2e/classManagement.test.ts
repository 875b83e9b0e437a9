/*
 * Plays a teacher's lesson in the class management app and compares what the page shows with what
 * the board received. Each test calls openBoard for itself and then works by the visible names of
 * buttons, tabs and cards. Where a test needs a late, failed or empty reply, it sets a fault on
 * the board before the step that sends the request. The lesson test asks the board for its stored
 * records only at the very end, so all earlier steps add up to one expected result.
 */
import type { Page, Route } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, type Board, openBoard } from './support/Board.ts'
import { pressTwice } from './support/pressTwice.ts'

const app = 'webtoolclassmanagement'

interface ClassRecords {
  reviews: { clazzId: number; dictId: number; studentIds: number[] }[]
  rollCalls: { clazzId: number; objectName: string; arrived: number[] }[]
}

/**
 * The cast is unchecked: when the answer of the switch changes its shape, the interface above has
 * to follow by hand.
 */
const records = (board: Board) => board.switch('classRecords') as Promise<ClassRecords>
/**
 * Without exact, Playwright also accepts names that merely contain the text, and a click on
 * several matches fails.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * Opens the class field of the school and clicks one name per cascader level, so the path has to
 * run from the outermost level inwards. The next name is waited for by its click, which lets a
 * level appear late.
 */
async function chooseClass(page: Page, ...path: string[]): Promise<void> {
  await page.getByRole('group', { name: '晨光实验学校' }).getByRole('textbox').click()
  for (const name of path) await page.locator('.velmo-cascader').getByText(name, { exact: true }).click()
}

/** A card's score; the list is fetched anew after each comment. */
const score = (page: Page, student: string) => page.getByRole('listitem').filter({ hasText: student }).locator('.score').innerText()

it.each(allKinds)('keeps exact records of a whole lesson in %s', async (kind) => {
  const board = await openBoard()
  const page = await board.open(app, kind)

  // Praise one student, then correct two more as a group.
  const before = Number(await score(page, '陈一诺'))
  await page.getByRole('button', { name: '陈一诺' }).click()
  await press(page, '2 积极发言')
  await page.getByText('+2').waitFor()
  // Compared as text with the score read before the comment, so the test does not depend on the
  // starting score: a card that showed 3 must come to show 5.
  await expect.poll(() => score(page, '陈一诺')).toBe(String(before + 2))
  await press(page, '群体点评')
  await page.getByRole('checkbox', { name: '白浩然' }).check()
  await page.getByRole('checkbox', { name: '周子墨' }).check()
  // The number in the button's name is part of the check, since the click finds nothing unless
  // exactly two students are ticked.
  await press(page, '发送点评(2)')
  await page.getByRole('tab', { name: '待改进' }).click()
  await press(page, '-1 随意讲话')

  // A roll call is under way when the teacher changes the class; the next one belongs to the new class.
  await press(page, '学生点名')
  await press(page, '开始')
  await page.getByText('1/30').waitFor()
  // This mark belongs to the roll call that the change of class cuts short. The records below
  // expect that roll call with nobody arrived.
  await press(page, '已到')
  await page.getByText('2/30').waitFor()
  await chooseClass(page, '三年级2班')
  await press(page, '开始')
  await page.getByText('1/26').waitFor()
  // Positions 1 and 2 are marked absent and 3 to 26 present, which gives 24 of 26. Waiting for the
  // position first keeps a press from falling on the student before, and the last student is
  // followed by submitting instead of the next step.
  for (let position = 1; position <= 26; position++) {
    await page.getByText(`${position}/26`, { exact: true }).waitFor()
    await press(page, position > 2 ? '已到' : '未到')
    await press(page, position < 26 ? '下一步' : '提交')
  }
  await page.getByText('已到24/26人').waitFor()
  // One Enter too many begins no other roll call.
  await page.getByRole('heading').and(page.locator(':focus')).waitFor()

  // Only the Windows host offers the head count; its address opens it everywhere.
  if (kind === 'Windows') await press(page, '智能统计')
  else await page.goto(board.address(app, kind, '#/tovin/classManagement/smartCount'))
  await press(page, '开始')
  await page.getByText('统计总人数 5').waitFor()

  await press(page, '击鼓传花')
  await press(page, '开始')
  // The second click comes when the button may already read 开始 again. It must not begin another
  // draw, or the name read from the heading would not be the final one.
  await page.getByRole('button', { name: '停止', exact: true }).dblclick()
  await page.getByRole('button', { name: '开始', exact: true }).waitFor()
  const picked = await page.getByRole('heading').innerText()
  await press(page, '班级学生')
  await page.getByRole('listitem').filter({ hasText: picked }).waitFor()

  // toMatchObject ignores additional fields, but arrays must agree in length and order, so a
  // doubled comment or roll call fails here. The 24 arrivals run from 10203 to 10226, which leaves
  // out the two students marked absent.
  expect(await records(board)).toMatchObject({
    reviews: [{ clazzId: 101, dictId: 1, studentIds: [10103] }, { clazzId: 101, dictId: 8, studentIds: [10101, 10130] }],
    rollCalls: [
      { clazzId: 101, objectName: '三年级1班', arrived: [] },
      { clazzId: 102, objectName: '三年级2班', arrived: Array.from({ length: 24 }, (_, index) => 10203 + index) },
    ],
  })
})

it('asks before it leaves a roll call for another tab', async () => {
  const board = await openBoard()
  const page = await board.open(app, 'Windows')
  await page.getByRole('listitem').first().waitFor()
  await press(page, '学生点名')
  await press(page, '开始')
  // Who presses again while the question is on its way is asked once.
  const code = new Promise<Route>((resolve) => { void page.route(/confirmLeaving/, resolve) })
  // The route is held until continue is called, so all these presses happen before the question
  // can be answered.
  for (let presses = 0; presses < 2; presses += 1) await pressTwice(page.getByRole('button', { name: '击鼓传花' }))
  await (await code).continue()
  await press(page, '取消')
  await page.getByText('1/30').waitFor()
  // A second question would still stand here after the first was cancelled, and the wait for the
  // dialog to go would time out.
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  // Going back in the history has to ask just as a press on a tab does, and cancelling has to keep
  // the roll call at the same student.
  await page.evaluate(() => history.back())
  await press(page, '取消')
  await page.getByText('1/30').waitFor()
  await press(page, '击鼓传花')
  await press(page, '确定')
  await page.locator('nav [aria-current]', { hasText: '击鼓传花' }).waitFor()
})

it('marks one student after the other by presses of one series', async () => {
  const board = await openBoard()
  const page = await board.open(app, 'Windows')
  await page.getByRole('listitem').first().waitFor()
  await press(page, '学生点名')
  await press(page, '开始')
  await page.locator('.el-loading-mask').waitFor({ state: 'detached' })
  await page.getByRole('button', { name: '已到' }).hover()
  // The pointer stays where it is and clickCount rises from 1 to 4, as the browser reports quick
  // presses in one place. Each round waits for its own position, so a press that was swallowed or
  // counted twice stops the loop.
  for (let count = 1; count <= 4; count++) {
    await page.getByText(`${count}/30`, { exact: true }).waitFor()
    await page.mouse.down({ clickCount: count })
    await page.mouse.up({ clickCount: count })
  }
  await page.getByText('已到人数4人').waitFor()
})

it('counts the picture of now, not one that the teacher has dropped', async () => {
  const board = await openBoard()
  const page = await board.open(app, 'Windows', '#/tovin/classManagement/smartCount')
  // Only the first head count is slow; the one for the new picture overtakes it or at least must
  // not be replaced by it.
  await board.fault({ path: 'headCount', delayMs: 1500, times: 1 })
  await press(page, '开始')
  await expect.poll(() => page.locator('.scanning').count(), { timeout: 5000 }).toBe(1)
  // A new size drops the picture and opens the camera again.
  await page.setViewportSize({ width: 1200, height: 720 })
  // Makes sure that the first request has really gone out and has used up the delay before
  // counting starts again.
  await expect.poll(() => board.requests('headCount'), { timeout: 5000 }).toHaveLength(1)
  await press(page, '开始')
  await page.getByText('统计总人数 5').waitFor()
  expect(await board.requests('headCount')).toHaveLength(2)
})

it('can start to count once the browser has named the camera', async () => {
  const board = await openBoard()
  // The page is made by hand because an init script works only for documents loaded after it was
  // added.
  const page = await board.context.newPage()
  // As before the first permission, which this browser gives from the start.
  await page.addInitScript(() => {
    const { mediaDevices } = navigator
    const { enumerateDevices, getUserMedia } = mediaDevices
    let opened = 0
    mediaDevices.getUserMedia = (wanted) => {
      opened++
      // The counter lives inside the page, so it is written to the html element, where the test
      // can read it at the end.
      document.documentElement.dataset.opened = String(opened)
      return getUserMedia.call(mediaDevices, wanted)
    }
    mediaDevices.enumerateDevices = async () => {
      const devices = await enumerateDevices.call(mediaDevices)
      // Until the camera has been opened once, a device tells no more than its kind. Afterwards
      // the real list is passed on.
      return opened ? devices : devices.map(({ kind }) => ({ kind, deviceId: '', label: '' }) as MediaDeviceInfo)
    }
  })
  await page.goto(board.address(app, 'Windows', '#/tovin/classManagement/smartCount'))
  await press(page, '开始')
  await page.getByText('统计总人数 5').waitFor()
  // One opening has to be enough: learning the camera's name must not open it a second time.
  expect(await page.locator('html').getAttribute('data-opened')).toBe('1')
})

it.each(['QT', 'Android', 'Browser'] as const)('stops loading in %s when no class can be chosen', async (kind) => {
  const board = await openBoard()
  // The request itself succeeds but brings an empty list of schools, which is another case than a
  // failed load.
  await board.fault({ path: 'findSchoolInfo', body: { state: '1', code: '', data: [] } })
  const page = await board.open(app, kind)
  await page.getByText('您暂未加入学校，请加入学校后再操作').waitFor()
  // The longer message contains the same words, so only an exact match counts the two short ones.
  await expect.poll(() => page.getByText('暂未加入学校', { exact: true }).count()).toBe(2)
  expect(await page.getByText('加载中...').count()).toBe(0)
  if (kind === 'Android') await expect.poll(() => board.calls(kind, 'closeWindow')).toHaveLength(1)
})

it('says what could not be loaded, and loads it when asked again', async () => {
  const board = await openBoard()
  await board.fault({ path: 'getSessionUserByToken', status: 500, times: 1 })
  await board.fault({ path: 'findSchoolInfo', status: 500, times: 1 })
  await board.fault({ path: 'getStudents', status: 500, times: 1 })
  const page = await board.open(app, 'Windows')
  // The names stand in the order in which the app loads them. Each must have been asked for once
  // at its turn; had a later one been requested along with an earlier one, the repeated load would
  // bring its count to 2.
  for (const path of ['getSessionUserByToken', 'findSchoolInfo', 'getStudents']) {
    await expect.poll(() => board.requests(path)).toHaveLength(1)
    await page.getByText('班级数据加载失败').waitFor()
    await press(page, '重新加载')
  }
  await page.getByRole('button', { name: '陈一诺' }).click()
  await board.fault({ path: 'getAttendanceRecords', status: 500, times: 1 })
  await page.getByRole('tab', { name: '考勤记录' }).click()
  await press(page, '重新加载')
  await page.getByRole('cell', { name: '已到', exact: true }).first().waitFor()
})
