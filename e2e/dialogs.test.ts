/*
 * Works the dialogs of the resource center by keyboard and checks where the focus goes. One test
 * holds a request open to see what keys do meanwhile; the other closes nested parts one Escape at
 * a time.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

/**
 * Prefers the label and falls back to the visible text. With nothing focused the active element is
 * the body, so the whole text of the page comes back and the comparison fails.
 */
const focusedName = (page: Page) => page.evaluate(() => document.activeElement!.getAttribute('aria-label') ?? document.activeElement!.textContent!.trim())

it('keeps the focus while it works, waits for an answer, and gives the focus back', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/resource-center/personal')
  const dialog = page.getByRole('dialog')
  await page.getByRole('listitem').filter({ hasText: '春天的校园' }).getByRole('button', { name: '操作' }).click()
  await page.getByRole('menuitem', { name: '移动到' }).click()
  await dialog.getByRole('button', { name: '科学课' }).click()

  // The second of delay is the time in which Escape and Enter are pressed below; the 500 then
  // hands the dialog back.
  await board.fault({ path: 'zumbraMoveResource', status: 500, delayMs: 1000, times: 1 })
  await dialog.getByRole('button', { name: '确定' }).press('Enter')
  await dialog.getByRole('button', { name: '确定', disabled: true }).waitFor()
  await page.keyboard.press('Escape')
  await page.keyboard.press('Enter')
  await page.getByText('操作失败').waitFor()
  await dialog.getByRole('button', { name: '确定', disabled: false }).waitFor()
  // One request shows that the second Enter did nothing, and the focus has outlived the time in
  // which its button was disabled.
  expect([await focusedName(page), (await board.requests('zumbraMoveResource')).length]).toEqual(['确定', 1])

  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  expect(await focusedName(page)).toBe('取消')
  // A press beside the dialog takes the focus away first.
  await page.mouse.click(5, 300)
  await dialog.waitFor({ state: 'hidden' })
  // The menu entry that opened the dialog is gone, so the focus returns to the button of the menu.
  expect(await focusedName(page)).toBe('操作')
})

it('leaves Escape to the input method and to what is open inside', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/resource-center/personal')
  const dialog = page.getByRole('dialog')
  await page.getByRole('listitem').filter({ hasText: '春天的校园' }).getByRole('button', { name: '分享' }).click()
  const phone = dialog.getByPlaceholder('请输入手机号')
  await phone.focus()
  // An Escape that belongs to the input method carries isComposing. Had it closed the dialog, the
  // next press would find no button.
  await phone.evaluate((field) => field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Process', code: 'Escape', isComposing: true, bubbles: true })))
  await dialog.getByRole('button', { name: '链接分享' }).press('Enter')
  await page.keyboard.press('Tab')
  expect(await focusedName(page)).toBe('链接有效期')
  // The first Escape closes the link part alone and puts the focus on its button; the next one
  // closes the dialog.
  await page.keyboard.press('Escape')
  await dialog.getByRole('button', { name: '复制' }).waitFor({ state: 'hidden' })
  await dialog.getByRole('button', { name: '链接分享' }).and(page.locator(':focus')).waitFor()
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'hidden' })
})
