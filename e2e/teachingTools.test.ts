/*
 * Opens the calculator, the periodic table and the chart of webtool and checks what depends on the
 * host: the language, the input by touch or keyboard, and the word about a refused insertion. Host
 * behaviour is set with changeHost before the page opens, so that the page meets it from the
 * start.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, type Board, openBoard } from './support/Board.ts'

it.each([
  ['Windows', 'en', 'Professional'],
  ['Android', 'en', 'Professional'],
  // The Qt host gives no answer, and a browser has no host.
  ['QT', 'en', '专业'],
  ['Browser', 'en', '专业'],
] as const)('opens the calculator in the language of the %s host', async (kind, language, tab) => {
  const board = await openBoard()
  // All four are set to English, but the answer comes 300 ms late, so the page must still take it
  // up after it has started.
  await board.changeHost(kind, { language, answerDelayMs: 300 })
  const page = await board.open('webtool', kind, '#/calculator')
  await page.getByRole('tab', { name: tab }).waitFor()
})

it.each(allKinds)('reckons on the keys in %s', async (kind) => {
  const board = await openBoard({ viewport: { width: 420, height: 640 }, hasTouch: true })
  const page = await board.open('webtool', kind, '#/calculator')
  for (const key of ['1', '2', '×', '3']) await page.getByRole('button', { name: key, exact: true }).tap()
  // The keyboard enters no second 3.
  await page.keyboard.press('Enter')
  // 12 × 3 gives 36. A second 3 from the Enter key would give 12 × 33 = 396.
  await page.getByRole('button', { name: '=', exact: true }).tap()
  expect(await page.locator('output').textContent()).toBe('36')
  await page.getByRole('tab').nth(1).tap()
  // The root applies to the 9 at once: 3 + 1 = 4.
  for (const key of ['9', '√x', '+', '1', '=']) await page.getByRole('button', { name: key, exact: true }).tap()
  expect(await page.locator('output').textContent()).toBe('4')
})

it('takes each key of somebody who types so fast that the fingers overlap, or slip', async () => {
  const board = await openBoard({ viewport: { width: 420, height: 640 }, hasTouch: true })
  const page = await board.open('webtool', 'Windows', '#/calculator')
  const fingers = await board.context.newCDPSession(page)
  // The middle of a key, with its digit as the touch id, so that overlapping fingers stay
  // distinct.
  const on = async (name: string) => {
    const { x, y, width, height } = (await page.getByRole('button', { name, exact: true }).boundingBox())!
    return { x: x + width / 2, y: y + height / 2, id: Number(name) }
  }
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Awaited<ReturnType<typeof on>>[]) =>
    fingers.send('Input.dispatchTouchEvent', { type, touchPoints })
  const [one, two, five] = [await on('1'), await on('2'), await on('5')]
  await page.getByRole('button', { name: '7', exact: true }).tap()
  await touch('touchStart', one)
  // The first finger is still down when the second lands, so both are listed.
  await touch('touchStart', one, two)
  await touch('touchEnd', two)
  await touch('touchEnd')
  await touch('touchStart', five)
  // The finger slides 18 pixels down before it lifts, and the 5 must still count.
  await touch('touchMove', { ...five, y: five.y + 18 })
  await touch('touchEnd')
  // The keys 7, 1, 2 and 5 in order; a lost one would leave a shorter number.
  expect(await page.locator('output').textContent()).toBe('7,125')
})

it.each([
  ['Windows', '#/periodicTable', 'InsertTable', (page: Page) => page.getByRole('button', { name: '插入整张元素周期表' }).click()],
  ['Android', '#/chart', 'setChartData', (_page: Page, board: Board) => board.run('Android', 'webtool', 'noticeInsert')],
] as const)('says when the %s host does not take what is inserted', async (kind, route, call, insert) => {
  const board = await openBoard()
  await board.changeHost(kind, { failingCalls: [call] })
  const page = await board.open('webtool', kind, route)
  // The chart insertion is called from the host side, so the page has to be up first.
  await page.locator('main').waitFor()
  await insert(page, board)
  await page.getByText('操作失败!').waitFor()
  // The failed call is on record once: the page does not try again by itself.
  await expect.poll(() => board.calls(kind, call)).toHaveLength(1)
})
