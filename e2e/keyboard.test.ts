import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

const focused = (page: Page) => expect.poll(() => page.evaluate(() => {
  const { ariaLabel, textContent, title } = document.activeElement as HTMLElement
  return document.activeElement === document.body ? 'nowhere' : (ariaLabel || textContent || title)?.trim()
}))

it('keeps the focus where pressed controls go away', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const classes = await board.open('webtoolclassmanagement', 'Windows')
  await classes.getByRole('button', { name: '群体点评' }).press('Enter')
  await focused(classes).not.toBe('nowhere')
  await classes.getByRole('button', { name: '取消' }).press('Enter')
  await focused(classes).toBe('群体点评')

  const timer = await board.open('webtool', 'Windows', '#/timer')
  await timer.getByRole('button', { name: '开始' }).press('Enter')
  await focused(timer).toBe('暂停')

  const signIn = await board.open('weblogin', 'Browser')
  await signIn.getByRole('button', { name: '账号登录' }).press('Enter')
  await expect.poll(() => signIn.getByRole('combobox').evaluate((field) => field === document.activeElement)).toBe(true)
})

it('leads through menus and tabs by arrows, and begins new pages at their start', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const books = await board.open('webtool', 'Windows', '#/exercise-book/mybank')
  const opener = books.getByRole('button', { name: '创建习题' })
  await opener.press('ArrowDown')
  await books.keyboard.press('ArrowDown')
  await focused(books).not.toMatch(/创建习题|nowhere/)
  await books.keyboard.press('Escape')
  await focused(books).toBe('创建习题')
  await books.getByRole('button', { name: '编辑' }).first().press('Enter')
  // The editor takes the place of the list.
  await books.getByRole('button', { name: '保存' }).first().waitFor()
  await expect.poll(() => books.evaluate(() => document.activeElement!.matches('main'))).toBe(true)

  const timer = await board.open('webtool', 'Windows', '#/timer')
  await timer.getByRole('tab').first().focus()
  await timer.keyboard.press('ArrowRight')
  await expect.poll(() => timer.getByRole('tab').nth(1).getAttribute('aria-selected')).toBe('true')
})
