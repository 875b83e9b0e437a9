import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

const focused = (page: Page) => expect.poll(() => page.evaluate(() => {
  const { ariaLabel, textContent, title } = document.activeElement!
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
