/*
 * Checks the periodic table in different hosts: what reaches the whiteboard, where inserting is
 * offered, and whether long names fit. The host's state is set before the page opens, and the
 * results are read from the calls that the host has received or measured in the page.
 */
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'
import { pictureSize } from './support/pictureSize.ts'
import { pressTwice } from './support/pressTwice.ts'

it.each([
  ['Windows', { width: 1920, height: 1080 }],
  ['QT', { width: 1280, height: 720 }],
] as const)('puts the table and marked elements onto the whiteboard in %s', async (kind, viewport) => {
  const board = await openBoard({ viewport, hasTouch: true })
  const page = await board.open('webtool', kind, '#/periodicTable')
  const insert = page.getByRole('button', { name: '插入画板' })
  expect(await insert.isDisabled()).toBe(true)
  // Iron is pressed twice in quick succession and still has to be marked afterwards; if the second
  // press took the mark away, the count below would be one.
  await pressTwice(page.locator('[data-meta-id="26"]'))
  await page.locator('[data-meta-id="1"]').tap()
  await page.getByRole('button', { name: '默认样式' }).tap()
  await page.getByRole('button', { name: '原子序数' }).tap()
  await page.getByText('已选择 2 个元素').waitFor()
  await insert.dblclick()
  await expect.poll(() => board.calls(kind, 'InsertBroad')).toHaveLength(1)
  const records = JSON.parse((await board.calls(kind, 'InsertBroad'))[0]![0] as string) as { data: { symbol: string }[]; style: number }
  // Iron was marked before hydrogen, yet hydrogen comes first: the order is that of the table, not
  // of the presses.
  expect([records.data.map(({ symbol }) => symbol), records.style]).toEqual([['H', 'Fe'], 2])

  // The picture has twice the laid-out size: a table of 900 by 500 has to give 1800 by 1000.
  const size = await page.locator('.table').evaluate((table: HTMLElement) => ({ width: table.offsetWidth * 2, height: table.offsetHeight * 2 }))
  await page.getByRole('button', { name: '插入整张元素周期表' }).tap()
  await expect.poll(() => board.calls(kind, 'InsertTable')).toHaveLength(1)
  expect(pictureSize((await board.calls(kind, 'InsertTable'))[0]![0] as string)).toEqual(size)
  // Checked again at the end, since the double click on the button must not have sent a second
  // call in the meantime.
  expect(await board.calls(kind, 'InsertBroad')).toHaveLength(1)
})

// The state may be a boolean or a string, so 'false' has to be read as false although a string
// with characters in it is truthy. IsTeaching=1 in the address hides the buttons even where the
// state says false.
it.each([
  ['Windows', { isTeaching: 'true' }, '', false],
  ['Windows', { isTeaching: 'false' }, '', true],
  ['Windows', { isTeaching: false }, '?IsTeaching=1', false],
  ['QT', { isTeaching: true }, '', false],
  ['Android', {}, '', false],
  ['Browser', {}, '', false],
] as const)('shows what can be inserted in %s with %o%s: %s', async (kind, state, query, isShown) => {
  const board = await openBoard()
  // The host answers 200 ms late, so the page has to cope with not knowing its state at first.
  await board.changeHost(kind, { ...state, answerDelayMs: 200 })
  const page = await board.open('webtool', kind, `#/periodicTable${query}`)
  await page.locator('[data-meta-id="la~lu"]').click()
  await page.locator('[data-meta-id="57"].active').waitFor()
  await page.getByRole('button', { name: '默认样式' }).waitFor()
  // The name matches in part and so covers both insert buttons, for the marked elements and for
  // the whole table.
  expect(await page.getByRole('button', { name: '插入' }).count() > 0).toBe(isShown)
})

it('keeps long names inside their cells, also where the browser speaks Chinese and the app English', async () => {
  const board = await openBoard()
  await board.changeHost('Windows', { language: 'en' })
  const page = await board.open('webtool', 'Windows', '#/periodicTable')
  await page.getByRole('button', { name: 'Praseodymium' }).waitFor()
  // Collects the text of cells whose name sticks out to the left or right, so a failure shows
  // which elements are concerned.
  const cut = await page.locator('.cell').evaluateAll((cells) => cells.filter((cell) => {
    const [room, name] = [cell, cell.querySelector('.txt-main')!].map((element) => element.getBoundingClientRect())
    return name!.left < room!.left || name!.right > room!.right
  }).map((cell) => cell.textContent))
  expect(cut).toEqual([])
})
