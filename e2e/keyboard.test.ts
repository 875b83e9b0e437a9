/*
 * Drives the classroom pages in a browser, mostly by key presses, and checks where the focus
 * stands and what a press has set off. The tests open a board of their own, open its pages by app,
 * kind of host and route, and then press on found controls or type into whatever has the focus.
 * The name of the focused element is read repeatedly until it fits, so a check may follow a press
 * at once.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

/**
 * Gives back an open poll: the caller adds the matcher and must await it. An empty label falls
 * through to the text, and an empty text to the title. The body gets a word of its own, since its
 * text would be that of the whole page.
 */
const focused = (page: Page) => expect.poll(() => page.evaluate(() => {
  const { ariaLabel, textContent, title } = document.activeElement as HTMLElement
  return document.activeElement === document.body ? 'nowhere' : (ariaLabel || textContent || title)?.trim()
}))

/** Presses that follow at once on different controls count as one double press, unless another key stands between them. */
const pressAnew = (page: Page) => page.keyboard.press('Shift')

it('keeps the focus where pressed controls go away', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const classes = await board.open('webtoolclassmanagement', 'Windows')
  await classes.getByRole('button', { name: '群体点评' }).press('Enter')
  await focused(classes).not.toBe('nowhere')
  await pressAnew(classes)
  await classes.getByRole('button', { name: '取消' }).press('Enter')
  await focused(classes).toBe('群体点评')
  // What has taken the place is what comes next: nobody is marked absent, and the drum doesn't end without a name.
  for (const [tab, next] of [['击鼓传花', '停止'], ['学生点名', '已到']] as const) {
    // The tab is chosen by mouse and only the start button by Enter, so the focus found afterwards
    // comes from what replaced that button: 停止 in the first round, 已到 in the second.
    await classes.getByRole('button', { name: tab }).click()
    await classes.getByRole('button', { name: '开始', exact: true }).press('Enter')
    await focused(classes).toBe(next)
  }

  const timer = await board.open('webtool', 'Windows', '#/timer')
  await timer.getByRole('button', { name: '开始' }).press('Enter')
  await focused(timer).toBe('暂停')

  const signIn = await board.open('weblogin', 'Browser')
  // On a slow line a spinner comes before the form.
  await signIn.route(/PasswordForm/, async (route) => {
    await signIn.locator('.spinner').first().waitFor()
    await route.continue()
  })
  await signIn.getByRole('button', { name: '账号登录' }).press('Enter')
  // Compares the elements themselves, as a field need not have a name to read. The form comes
  // late, so the look is repeated.
  await expect.poll(() => signIn.getByRole('combobox').evaluate((field) => field === document.activeElement)).toBe(true)
})

it('leads through menus and tabs by arrows, and begins new pages at their start', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const books = await board.open('webtool', 'Windows', '#/exercise-book/mybank')
  await books.getByText('展开解析').first().waitFor()
  // A question goes away with the button that was pressed in it. The others stay, however late the list comes.
  await board.fault({ path: 'pageUserQuestion', delayMs: 500, times: 1 })
  // Escape refuses the first question and Enter confirms the second. Two rounds therefore make one
  // DELETE below; a second one would mean that the refusal or the extra Enter had deleted
  // something.
  for (const key of ['Escape', 'Enter']) {
    await books.getByRole('button', { name: '删除' }).first().press('Enter')
    await focused(books).toBe('确定')
    // The second half of a double press answers no question.
    await books.keyboard.press('Enter')
    await pressAnew(books)
    await books.keyboard.press(key)
    await books.getByRole('dialog').waitFor({ state: 'hidden' })
    await focused(books).toBe('删除')
  }
  const removals = (await board.requests()).filter(({ method }) => method === 'DELETE')
  expect(removals).toHaveLength(1)
  const opener = books.getByRole('button', { name: '创建习题' })
  await opener.press('ArrowDown')
  await books.keyboard.press('ArrowDown')
  await focused(books).not.toMatch(/创建习题|nowhere/)
  await books.keyboard.press('Escape')
  await focused(books).toBe('创建习题')
  await books.getByRole('button', { name: '编辑' }).first().press('Enter')
  // The editor takes the place of the list.
  await books.getByRole('button', { name: '保存' }).first().waitFor()
  // Focus on the main element itself, not on a control in it, lets the next Tab begin at the top
  // of the editor.
  await expect.poll(() => books.evaluate(() => document.activeElement!.matches('main'))).toBe(true)

  const timer = await board.open('webtool', 'Windows', '#/timer')
  await timer.getByRole('tab').first().focus()
  await timer.keyboard.press('ArrowRight')
  await expect.poll(() => timer.getByRole('tab').nth(1).getAttribute('aria-selected')).toBe('true')
})

it('passes through fields and texts, and changes nothing on the way', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const workbench = await board.open('webmine', 'Windows', '#/workbench/index')
  await workbench.getByRole('tab', { name: '待办事项' }).click()
  await workbench.getByRole('button', { name: '添加' }).press('Enter')
  const dialog = workbench.getByRole('dialog', { name: '添加待办' })
  // Waits for a textbox that is also the focused element. Without this the typed words could go to
  // the page behind the dialog.
  await dialog.getByRole('textbox').and(workbench.locator(':focus')).waitFor()
  await workbench.keyboard.type('买粉笔')
  const confirm = dialog.getByRole('button', { name: '确定' })
  while (!await confirm.evaluate((button) => button === document.activeElement)) await workbench.keyboard.press('Tab')
  await workbench.keyboard.press('Enter')
  await dialog.waitFor({ state: 'detached' })
  await workbench.getByRole('button', { name: '买粉笔' }).waitFor()

  // Between the texts stand buttons that a typed blank would press.
  const question = await board.open('webtool', 'Windows', '#/exercise-book/choice')
  await question.getByRole('textbox', { name: '选项A' }).click()
  // Each option holds a blank. If Tab stopped at a button between the two fields, the blank would
  // press it and the second field would lack its text.
  for (const option of ['an ant', 'a bee']) {
    await question.keyboard.type(option)
    await question.keyboard.press('Tab')
  }
  await expect.poll(() => question.getByRole('textbox', { name: /选项[AB]/ }).allInnerTexts()).toEqual(['an ant', 'a bee'])

  const plan = await board.open('webtool', 'Windows', '#/editor')
  const text = plan.getByRole('textbox', { name: '教案正文' })
  // Tab belongs to the editor while one writes, so the focus must not reach the AI button. Escape
  // releases it: the same key then moves on.
  await text.press('Tab')
  await focused(plan).not.toBe('AI创作')
  await text.press('Escape')
  await text.press('Tab')
  await focused(plan).toBe('AI创作')
})
