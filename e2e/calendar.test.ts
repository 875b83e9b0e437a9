/*
 * Tests the events and to-dos beside the workbench in a real browser. The helpers at the top find
 * events, choose a day and save the editor; the tests combine them with faults that delay or
 * refuse single requests. What the page shows is checked together with the bodies of the requests
 * it sent. Days are reckoned from today, as the platform's sample events lie relative to it, while
 * typed deadlines lie far in the future.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, type Board, openBoard } from './support/Board.ts'

/**
 * Built from the local date. `toISOString` would give the day in UTC: at 02:00 on 5 January in
 * UTC+8 it would still say 4 January.
 */
const isoDay = (date: Date) => `${date.getFullYear()}-${String(date.getMonth() + 1).padStart(2, '0')}-${String(date.getDate()).padStart(2, '0')}`
/**
 * A day is 86,400,000 ms, so `inDays(2)` on 2026-01-05 gives 2026-01-07.
 */
const inDays = (days: number) => isoDay(new Date(Date.now() + days * 86_400_000))

const event = (page: Page, title: string) => page.locator('aside').getByRole('button', { name: title })
/**
 * Adding and changing share this helper and differ in the dialog's title, so a test that changes
 * an event must pass that title.
 */
const editor = (page: Page, title = '添加日程') => page.getByRole('dialog', { name: title })

async function pickDay(page: Page, day: string): Promise<void> {
  // The week view comes first, because the arrows then move by one week.
  await page.locator('aside').getByRole('button', { name: '周', exact: true }).click()
  const cell = page.locator('aside').getByRole('button', { name: day })
  // The second part of a cell's label is its ISO day. Without any labelled cell, `first` is empty,
  // and a day that isn't found counts as later.
  const [first = ''] = await page.locator('.day[aria-label]').evaluateAll((days) => days.map((each) => each.ariaLabel!.split(', ')[1]!))
  // ISO days compare as text in the order of time. If the week begins on 2026-01-05, the 14th is
  // greater and the second arrow goes forward. Only one step is made, so the day must lie in the
  // week shown or in one next to it.
  if (!await cell.count()) await page.locator('aside .arrow').nth(day > first ? 1 : 0).click()
  await cell.click()
}

async function save(page: Page, title?: string): Promise<void> {
  // Pressed twice on purpose: the tests compare the list of saved events, where a second store
  // would show.
  await editor(page, title).getByRole('button', { name: '确定' }).dblclick()
  await expect.poll(() => editor(page, title).count()).toBe(0)
}

const saved = async (board: Board) => (await board.requests('addSchedule')).map(({ body }) => body as Record<string, unknown>)

it.each(allKinds)('plans an event that repeats, and ends it in the middle: %s', async (kind) => {
  const board = await openBoard()
  // A plain browser has no host to ask for tokens, so it gets those of the Windows host in the
  // address.
  const { state } = await board.host('Windows')
  // Late in the evening the event would reach into the next day, and show on both.
  await board.context.clock.setSystemTime(new Date().setHours(10, 0))
  const page = await board.open('webmine', kind, `#/workbench/index${kind === 'Browser' ? `?token=${state.newToken}&oldSystemToken=${state.oldToken}` : ''}`)
  await event(page, '三年级语文备课组活动').waitFor()
  await page.getByRole('button', { name: '添加', exact: true }).click()
  await editor(page).getByPlaceholder('日程标题').fill('浇花')
  await editor(page).getByRole('button', { name: '重复: 不重复' }).click()
  const rules = page.getByRole('dialog', { name: '重复规则设置' })
  await rules.locator('.el-select').first().click()
  await page.getByRole('option', { name: '每天' }).click()
  // Confirmed without an end date on purpose: the dialog must stay and ask for one, which is then
  // picked.
  await rules.getByRole('button', { name: '确定' }).click()
  await rules.getByText('请选择').first().waitFor()
  await rules.getByPlaceholder('选择日期').click()
  await page.locator('.el-date-table td.available').last().click()
  await rules.getByRole('button', { name: '确定' }).click()
  await save(page)
  // `toMatchObject` compares the length of arrays, too, so exactly one event was stored in spite
  // of the double press.
  expect(await saved(board)).toMatchObject([{ title: '浇花', repetitionType: '2', repetitionTime: '1', selectAgenda: '2' }])

  await page.reload()
  // Chooses a later repetition, so that deleting it and those after it leaves tomorrow's in place.
  await pickDay(page, inDays(2))
  await event(page, '浇花').click()
  await page.getByRole('dialog', { name: '日程详情' }).getByText('每1 天').waitFor()
  await page.getByRole('button', { name: '编辑' }).click()
  await page.getByRole('menuitem', { name: '删除' }).click()
  await page.getByText('此日程及后续日程', { exact: true }).click()
  const deletion = page.getByRole('dialog', { name: '删除重复日程' }).getByRole('button', { name: '确定' })
  // The first deletion is refused. The dialog must stay open with its choice, since the same
  // button is pressed again.
  await board.fault({ path: 'delUserSchedule', status: 500, times: 1 })
  await deletion.click()
  await page.getByText('操作失败').waitFor()
  await deletion.click()
  await expect.poll(() => event(page, '浇花').count()).toBe(0)
  await pickDay(page, inDays(1))
  // Waits for the event to appear on the day before the cut: the earlier part of the series lives
  // on.
  await event(page, '浇花').waitFor()
})

it('shows the events of the chosen day, whatever answer comes last', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/workbench/index')
  await event(page, '三年级语文备课组活动').waitFor()
  await pickDay(page, inDays(6))
  await event(page, '期末复习会').waitFor()
  // Delays the answer for today, so that it comes in after the one for day 6, which is asked for
  // later. The late answer must not replace the later choice.
  await board.fault({ path: 'getScheduleListByTime', delayMs: 1500, times: 1 })
  await pickDay(page, inDays(0))
  await pickDay(page, inDays(6))
  await event(page, '期末复习会').waitFor()
  // Four requests: one at the opening and one for each of the three days picked since.
  await expect.poll(async () => (await board.requests('getScheduleListByTime')).length).toBe(4)
  expect(await event(page, '三年级语文备课组活动').count()).toBe(0)
  // Now the list for today fails, and the refresh button must load it again.
  await board.fault({ path: 'getScheduleListByTime', status: 500, times: 1 })
  await pickDay(page, inDays(0))
  await page.locator('aside').getByRole('button', { name: '刷新' }).click()
  await event(page, '三年级语文备课组活动').waitFor()
})

it('never saves or deletes what it could not load', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/workbench/index')
  await event(page, '三年级语文备课组活动').click()
  const detail = page.getByRole('dialog', { name: '日程详情' })
  await detail.getByText('地点：综合楼 302').waitFor()
  await page.keyboard.press('Escape')
  await expect.poll(() => detail.count()).toBe(0)
  // The details have been loaded once before, so the failed second try would reveal a page that
  // shows the old ones.
  await board.fault({ path: 'getScheduleInfo', status: 500, times: 1 })
  await event(page, '三年级语文备课组活动').click()
  await detail.getByRole('button', { name: '刷新' }).waitFor()
  expect(await detail.getByText('地点').count()).toBe(0)
  expect(await detail.getByRole('button', { name: '编辑' }).isDisabled()).toBe(true)
  await detail.getByRole('button', { name: '刷新' }).click()
  await detail.getByText('地点：综合楼 302').waitFor()
  // The details are there, but the editor loads the event again, and this time that fails. It must
  // offer a refresh and keep its confirm button disabled.
  await board.fault({ path: 'getScheduleInfo', status: 500, times: 1 })
  await detail.getByRole('button', { name: '编辑' }).click()
  await page.getByRole('menuitem', { name: '编辑' }).click()
  const change = editor(page, '编辑日程')
  await change.getByRole('button', { name: '刷新' }).waitFor()
  expect(await change.getByRole('button', { name: '确定' }).isDisabled()).toBe(true)
  await change.getByRole('button', { name: '刷新' }).click()
  await change.getByPlaceholder('日程标题').fill('备课')
  await change.getByRole('combobox', { name: '选择结束时间' }).click()
  // The time is typed without a colon and must be read as 09:05. The pause between the keys lets
  // the field keep up.
  await page.keyboard.type('2099-01-05 905', { delay: 30 })
  await page.keyboard.press('Tab')
  await save(page, '编辑日程')
  // The remark was never touched here, so it must go back just as it was loaded. A form filled
  // only in part would have emptied it.
  expect(await saved(board)).toMatchObject([{ title: '备课', warnTime: '2099-01-05 09:05:00', remark: '地点：综合楼 302。请带上第二单元的教案。', editScheduleType: '1', repetitionType: '1' }])
})

it('writes a to-do line by line with files, and moves it when its steps are done', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/workbench/index')
  await page.getByRole('tab', { name: '待办事项' }).click()
  await page.getByRole('button', { name: '添加', exact: true }).click()
  const dialog = page.getByRole('dialog', { name: '添加待办' })
  const entry = dialog.getByPlaceholder('按回车键继续添加')
  // Enter opens the next line after the first two. The third gets none, or an empty fourth line
  // would follow.
  for (const line of ['家访', '约时间', '写记录']) {
    await entry.fill(line)
    if (line !== '写记录') await entry.press('Enter')
  }
  // Who holds the key down to empty a line keeps the lines above.
  for (let count = 0; count < 9; count++) await page.keyboard.down('Backspace')
  // Downs without an up between them count as one held key. The line has three characters, so
  // three of the nine empty it and the other six must do nothing.
  await page.keyboard.up('Backspace')
  await entry.fill('写记录')
  // The group holds two fields: the first is the date, the last the time.
  const deadline = dialog.getByRole('group', { name: '截止时间' }).getByRole('combobox')
  await deadline.first().click()
  await page.keyboard.type('2099-01-05')
  await page.keyboard.press('Tab', { delay: 100 })
  await page.keyboard.type('9:05', { delay: 30 })
  await page.keyboard.press('Tab')
  await expect.poll(() => deadline.last().inputValue()).toBe('09:05')
  // A press that opens the panel keeps what is typed.
  await page.keyboard.press('Shift+Tab')
  await page.keyboard.type('9:06', { delay: 30 })
  await deadline.last().click()
  await page.keyboard.press('Tab')
  await expect.poll(() => deadline.last().inputValue()).toBe('09:06')
  await deadline.last().click({ delay: 80 })
  await page.keyboard.type('730', { delay: 120 })
  await page.keyboard.press('Enter')
  // Three digits are read as an hour and two of minutes: 730 becomes 07:30.
  await expect.poll(() => deadline.last().inputValue()).toBe('07:30')
  // What is picked and then cancelled gives way to what was typed.
  await deadline.last().click()
  const panel = page.locator('.el-time-panel').locator('visible=true')
  await panel.getByText('09', { exact: true }).first().click()
  // Picking an hour keeps the minutes: 07:30 becomes 09:30 until the panel is cancelled.
  await expect.poll(() => deadline.last().inputValue()).toBe('09:30')
  await panel.getByRole('button', { name: '取消' }).click()
  await expect.poll(() => deadline.last().inputValue()).toBe('07:30')
  await deadline.last().click()
  // The kit has written the present time there.
  await page.waitForFunction(() => getSelection()?.toString().length === 5)
  // The five selected characters are replaced by what is typed, which the request below carries as
  // 16:30:00.
  await page.keyboard.type('1630')
  await page.keyboard.press('Enter')
  await dialog.getByRole('button', { name: '添加附件' }).click()
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('menuitem', { name: '本地文件' }).click()])
  // Both uploads take a second and a half, so that confirming meets them unfinished and is held
  // back with a message.
  await board.fault({ path: '/todo/', delayMs: 1500, times: 2 })
  // One suffix in capitals and one name without any: the request must keep '.PDF' as it is and
  // send an empty suffix for the other.
  await chooser.setFiles([{ name: '名单.PDF', mimeType: '', buffer: Buffer.from('名单') }, { name: 'README', mimeType: '', buffer: Buffer.from('x') }])
  await dialog.getByRole('button', { name: '确定' }).click()
  await page.getByText('文件上传中').waitFor()
  // Waits until no file shows a state any more, as the to-do can't be confirmed before.
  await expect.poll(() => dialog.locator('.entry .state').count()).toBe(0)
  await dialog.getByRole('button', { name: '添加附件' }).click()
  await page.getByRole('menuitem', { name: '从我的资源添加' }).click()
  const picker = page.getByRole('dialog', { name: '我的资源' })
  // A double-click opens one folder, and none that comes to lie below the pointer.
  await picker.getByText('三年级语文').dblclick({ delay: 100 })
  await picker.getByText('期中复习提纲').click()
  await picker.getByRole('button', { name: '全部文件' }).click()
  await picker.getByText('科学课').click()
  await picker.getByText('种子发芽记').click()
  await picker.getByRole('button', { name: '添加' }).click()
  await dialog.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '家访' }).waitFor()
  const { body } = (await board.requests('addUserSchedule'))[0]!
  // The first line becomes the title and the others its steps. Two files were pressed in different
  // folders of the picker, but just one follows the two uploads in the list.
  expect(body).toMatchObject({
    title: '家访',
    warnTime: '',
    endTime: '2099-01-05 16:30:00',
    matterList: [{ matterName: '家访', matterState: '1', matterList: [{ matterName: '约时间' }, { matterName: '写记录' }] }],
    accessoryList: [{ resourceName: '名单', fileSuffix: '.PDF' }, { resourceName: 'README', fileSuffix: '' }, { bizType: 1 }],
  })

  const firstStep = page.getByRole('checkbox', { name: '约时间' })
  // The change is refused, so the tick must be taken back. The count of requests is awaited first,
  // or the box could still be unticked from before the press.
  await board.fault({ path: 'updateMatter', status: 500, times: 1 })
  await firstStep.click()
  await expect.poll(async () => (await board.requests('updateMatter')).length).toBe(1)
  await expect.poll(() => firstStep.isChecked()).toBe(false)
  await firstStep.click()
  await page.getByRole('checkbox', { name: '写记录' }).click()
  // With its last step done, the to-do leaves the list of those in progress.
  await expect.poll(() => page.getByRole('button', { name: '家访' }).count()).toBe(0)
  await page.getByRole('button', { name: '已完成' }).click()
  await page.getByRole('button', { name: '家访' }).click()
  await page.getByRole('button', { name: '标记为未完成' }).click()
  await page.getByRole('button', { name: '进行中' }).click()
  await page.getByRole('button', { name: '家访' }).click({ button: 'right' })
  await page.getByRole('menuitem', { name: '删除' }).click()
  await expect.poll(() => page.getByRole('button', { name: '家访' }).count()).toBe(0)
})

it('ticks off the to-dos that were pressed: twice, quickly one after another, and with the tab changed at once', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Android', '#/workbench/index')
  await page.getByRole('tab', { name: '待办事项' }).click()
  const rows = page.locator('.todo')
  await rows.nth(2).waitFor()
  // Read before anything is pressed, as the rows move once some are done.
  const names = await rows.locator('.line:first-child .name').allTextContents()
  // No number of times is given, so the delay isn't limited to the first change.
  await board.fault({ path: 'updateMatter', delayMs: 200 })
  // By their places: a row that leaves must not bring the next one under the pointer.
  const places = await Promise.all([0, 1].map((index) => rows.nth(index).getByRole('checkbox').first().boundingBox()))
  for (const [index, place] of places.entries()) {
    // Nine pixels from the corner of the box as it was at the start. The first row is pressed
    // twice, which must still leave it done and not undo it.
    await page.mouse.click(place!.x + 9, place!.y + 9, { clickCount: index === 0 ? 2 : 1, delay: 60 })
    // Longer than the delay of 200 ms, so the first change is answered before the second press. If
    // that row left at once, the press would hit the third to-do.
    await page.waitForTimeout(350)
  }
  await page.getByRole('button', { name: '已完成' }).click()
  // To-dos that were done before are filtered out, and sorting leaves the order open. Exactly the
  // first two must remain: a missing one was undone, another one was pressed by mistake.
  await expect.poll(async () => (await rows.locator('.line:first-child .name').allTextContents()).filter((name) => names.includes(name)).toSorted()).toEqual(names.slice(0, 2).toSorted())
})
