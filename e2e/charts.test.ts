/*
 * Drives the chart page in a browser as a teacher and a host would: cells are filled by labels
 * such as A4, an insert is asked for, and the result is read from the calls that the board
 * recorded for `setChartData`. Cases differ in who asks, the door page's button or a direct
 * `noticeInsert`. Pages and calls change at their own pace, so the tests poll for a state before
 * they type on or compare.
 */
import { expect, it } from 'vitest'
import { hostKinds, openBoard } from './support/Board.ts'
import { pictureSize } from './support/pictureSize.ts'

it('puts a chart onto the whiteboard and opens it again to change it', async () => {
  const board = await openBoard()
  const door = await board.context.newPage()
  await door.goto(board.door)
  await door.getByRole('button', { name: 'New pie chart' }).click()
  const frame = door.frameLocator('iframe')
  // The host's button takes the value though the teacher has not left the cell.
  await frame.getByLabel('A4').fill('42')
  await door.getByRole('button', { name: 'Insert', exact: true }).click()
  await door.getByRole('img', { name: 'setChartData' }).waitFor()
  await door.getByRole('button', { name: 'Close the window' }).click()

  await door.getByRole('button', { name: 'Change' }).click()
  await expect.poll(() => frame.getByLabel('A4').inputValue()).toBe('42')
  await frame.getByLabel('A2').fill('17')
  await door.getByRole('button', { name: 'Insert', exact: true }).click()
  // Two calls but one picture: the second insert changes the chart that is already there and adds
  // none.
  await expect.poll(() => board.calls('Windows', 'setChartData')).toHaveLength(2)
  expect(await door.getByRole('img', { name: 'setChartData' }).count()).toBe(1)
})

it.each(hostKinds)('keeps a chart with its transparency in %s', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 }, hasTouch: true })
  // B1 is the empty last entry of the first row here. Filling it lengthens each row from four
  // entries to five, so that an empty column is left at the end. The 3 is a number among strings
  // and must come back as one.
  const record = { chartType: 'bar', tableData: [['1', '', 'Boys', ''], ['2', 'Monday', '3', ''], [3, '', '', '']], opacityVal: '0.57' }
  await board.changeHost(kind, { charts: { 1: JSON.stringify(record) }, answerDelayMs: 200 })
  const page = await board.open('webtool', kind, '?chart=1#/chart')
  // The host answers 200 ms late, so typing waits for the pressed style.
  await page.getByRole('button', { name: '图表样式 1', pressed: true }).waitFor()
  await page.getByLabel('B1').fill('Girls')
  // The host reads the answer at once, so it may not be a promise.
  expect(await board.run(kind, 'webtool', 'noticeInsert')).toBe('1')
  await expect.poll(() => board.calls(kind, 'setChartData')).toHaveLength(1)
  const [picture, opacity, inserted] = (await board.calls(kind, 'setChartData'))[0] as [string, string, string]
  expect(opacity).toBe('0.57')
  expect(JSON.parse(inserted)).toEqual({ ...record, tableData: [['1', '', 'Boys', 'Girls', ''], ['2', 'Monday', '3', '', ''], [3, '', '', '', '']] })
  // The same in every window.
  expect(pictureSize(picture)).toEqual({ width: 2596, height: 1495 })
})

it('keeps what is typed while a new column comes', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Browser', '?chartType=bar#/chart')
  await page.getByLabel('C2').fill('7')
  // The wait for D2 falls between the two digits. A3 must then hold 12, which shows that the wider
  // sheet has neither replaced the cell's text nor moved the caret.
  await page.getByLabel('A3').pressSequentially('1')
  await page.getByLabel('D2').waitFor()
  await page.getByLabel('A3').pressSequentially('2')
  expect([await page.getByLabel('C2').inputValue(), await page.getByLabel('A3').inputValue()]).toEqual(['7', '12'])

  // A hand-made event needs no system clipboard. Tabs part columns and line ends part rows, so 85
  // and 90 go to A3 and B3, 92 and 88 to A4 and B4, and C2 keeps its 7.
  await page.getByLabel('A3').evaluate((cell) => {
    const clipboardData = new DataTransfer()
    clipboardData.setData('text/plain', '85\t90\n92\t88\n')
    cell.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  })
  const cells = ['A3', 'B3', 'A4', 'B4', 'C2'].map((cell) => page.getByLabel(cell).inputValue())
  expect(await Promise.all(cells)).toEqual(['85', '90', '92', '88', '7'])

  // A column of marks, typed as into any sheet; the last row makes room for more.
  await page.getByLabel('B3').click()
  // B3 still holds 90 from the paste. Typing after a single click replaces it, so 71 is expected
  // and not 9071.
  for (const [mark, key] of [['71', 'Enter'], ['72', 'ArrowDown'], ['73', 'Enter'], ['74', 'ArrowRight']] as const) {
    await page.keyboard.type(mark)
    await page.keyboard.press(key)
  }
  expect(await Promise.all(['B3', 'B4', 'B5', 'B6'].map((cell) => page.getByLabel(cell).inputValue()))).toEqual(['71', '72', '73', '74'])

  // A row of names, which goes on where the sheet has ended.
  await page.getByLabel('C1').dblclick()
  for (const name of ['Art', 'Music', 'Sports', 'Maths']) {
    await page.keyboard.type(name)
    await page.keyboard.press('Tab')
  }
  expect(await Promise.all(['C1', 'D1', 'E1', 'F1'].map((cell) => page.getByLabel(cell).inputValue()))).toEqual(['Art', 'Music', 'Sports', 'Maths'])
})

it('inserts a chart when the line was dead while the page loaded', async () => {
  const board = await openBoard()
  await board.fault({ path: '/chartRenderer', status: 503, times: 1 })
  const page = await board.context.newPage()
  // Listening starts before the page is opened, or the failed answer could pass unseen.
  const failure = page.waitForResponse(/chartRenderer/)
  await page.goto(board.address('webtool', 'Windows', '?chartType=bar#/chart'))
  await failure
  // The only fault is used up by now, so this insert succeeds if the page asks for the renderer
  // again.
  await board.run('Windows', 'webtool', 'noticeInsert')
  await expect.poll(() => board.calls('Windows', 'setChartData')).toHaveLength(1)
})
