/*
 * Follows teachers through several tabs of one browser in which the apps share an origin. Such
 * tabs share localStorage, while each has a sessionStorage of its own, and that is where `tokenOf`
 * finds a tab's teacher. The tests sign in, let tokens expire or bring in a second teacher, and
 * then compare the tokens that requests carried with those of the tabs. Unsaved work must survive
 * all this, also when the teacher steps back in the history.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, openBoard } from './support/Board.ts'
import { clickText } from './support/clickText.ts'
import { signInHere } from './support/signInHere.ts'

/** A plain browser in which all apps share one origin, as at home. */
async function openBrowser(): Promise<Board> {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  // Set before any page is opened, so that the first address already has the shared origin.
  board.isDeployed = true
  return board
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * Finds the dialog by its question, since the same button names occur in other dialogs, too.
 */
const answer = (page: Page, question: string, name: string) => page.getByRole('dialog').filter({ hasText: question }).getByRole('button', { name }).click()
/**
 * This and the next are locators, not checks: a caller waits for them or counts them.
 */
const ended = (page: Page) => page.getByText('令牌状态已过期')
const teacher = (page: Page, name: string) => page.getByText(name, { exact: true })

/** The tokens of a teacher who has just signed in, as the services get them. */
const tokenOf = (page: Page) => page.evaluate(() => JSON.parse(sessionStorage.getItem('userInfo')!).oldSystemToken as string)

/** Opens the question bank by its address, as from a bookmark. */
async function writeQuestion(board: Board): Promise<Page> {
  // The tab doesn't sign in by itself, so a teacher must have signed in elsewhere in this browser
  // before.
  const page = await board.open('webtool', 'Browser', '#/exercise-book')
  await page.getByRole('treeitem', { name: '2 金木水火土' }).click()
  await press(page, '创建习题')
  await page.getByRole('menuitem', { name: '解答题' }).click()
  // Both fields are filled but nothing is saved: the callers need a question that is still open.
  for (const name of ['题目', '答案']) {
    await clickText(page.getByRole('textbox', { name, exact: true }))
    await page.keyboard.type('种子发芽')
  }
  return page
}

it('goes on after F5 in every tab once the teacher has signed in again in one, and keeps a question', async () => {
  const board = await openBrowser()
  const first = await board.open('webmine', 'Browser')
  await signInHere(board, first)
  const second = await board.open('webmine', 'Browser')
  await teacher(second, '王晓雨').waitFor()
  const question = await writeQuestion(board)

  // All three tabs now hold expired tokens, but only the one reloaded next is asked to sign in.
  await board.switch('expireTokens')
  await first.reload()
  await ended(first).waitFor()
  await press(first, '确定')
  await signInHere(board, first)
  // The reload must find the new sign-in of the first tab. The expired message may not appear,
  // which is checked once the teacher's name is there.
  await second.reload()
  await second.getByText('科学课').waitFor()
  await teacher(second, '王晓雨').waitFor()
  expect(await ended(second).count()).toBe(0)
  const third = await board.open('webmine', 'Browser')
  await teacher(third, '王晓雨').waitFor()

  await press(question, '保存')
  // The question's tab was never reloaded, so its text is still in the page. Only the last request
  // counts, as an earlier try may have gone out with the old token.
  await expect.poll(async () => (await board.requests('addtextBookList')).at(-1)?.headers.token).toBe(await tokenOf(first))
})

it('keeps what two teachers write in one browser with each of them', async () => {
  const board = await openBrowser()
  const wang = await board.open('webmine', 'Browser')
  await signInHere(board, wang)
  const question = await writeQuestion(board)
  // Opens the sign-in page directly, since the first teacher is still signed in in this browser.
  const emily = await board.open('webmine', 'Browser', '#/auth/login')
  await signInHere(board, emily, '13800000002', 'chalk-2026')
  await teacher(emily, 'Emily Carter').waitFor()
  expect(await tokenOf(emily)).not.toBe(await tokenOf(wang))

  // New plans begin in a tab of their own.
  await wang.goto(board.address('webmine', 'Browser', '#/creation/home'))
  const choose = wang.locator('section').filter({ hasText: '教学设计' }).getByRole('button', { name: '选择模板' })
  // The wait for the new tab starts together with the click, or its event could be missed.
  const [plan] = await Promise.all([wang.waitForEvent('popup'), choose.click()])
  await press(plan, '新建空白教案')
  // A set of the tokens used: being equal to a set of one means that something was sent and
  // nothing went out under the other teacher's token.
  const tokensOf = async (path: string) => new Set((await board.requests(path)).map(({ headers }) => headers.token))
  await expect.poll(() => tokensOf('addOrEditTeachingPlan')).toEqual(new Set([await tokenOf(wang)]))
  await press(question, '保存')
  await expect.poll(() => tokensOf('addtextBookList')).toEqual(new Set([await tokenOf(wang)]))
  // The other teacher signed in last, yet the reload must bring back the one this tab belongs to.
  await wang.reload()
  await wang.getByText('科学课').first().waitFor()
  expect(await tokenOf(wang)).not.toBe(await tokenOf(emily))

  // The workbench opens its apps for its own teacher.
  await wang.goto(board.address('webmine', 'Browser', '#/workbench/index'))
  const [books] = await Promise.all([wang.waitForEvent('popup'), wang.getByRole('button', { name: '习题册' }).click()])
  await books.getByRole('treeitem').first().waitFor()
  // The app in the new tab takes over the teacher of the workbench that opened it, not the latest
  // to sign in.
  expect(await tokenOf(books)).toBe(await tokenOf(wang))
})

it('saves a plan whose teacher has agreed to sign in again, but stayed with it', async () => {
  const board = await openBrowser()
  const drive = await board.open('webmine', 'Browser')
  await signInHere(board, drive)
  const { id } = await board.switch('writePlan', { name: '荷花', content: '<p>又名莲花</p>' }) as { id: number }
  const plan = await board.open('webmine', 'Browser', `#/teach-plan/edit?id=${id}&userId=1001`)
  await clickText(plan.getByText('又名莲花'))
  // Moves to the end of the line, so that the typed words follow the stored ones as the stored
  // content expects below.
  await plan.keyboard.press('End')
  await plan.keyboard.type('，夏天开花')
  await board.switch('expireTokens')
  // The page may have noticed by itself, and asks already.
  await plan.locator('.sync').dispatchEvent('click')
  await ended(plan).waitFor()
  await press(plan, '确定')
  // Signing in again would leave the plan, so the page asks first. Cancelling stays with it, and
  // the sign-in opens in a tab beside it.
  const [beside] = await Promise.all([plan.waitForEvent('popup'), answer(plan, '教案还没有保存', '取消')])
  await signInHere(board, beside)
  // Sent by hand, as if the teacher had come back to this tab after signing in beside it.
  await plan.evaluate(() => window.dispatchEvent(new Event('focus')))
  // Requests without a token are left out, and the latest of the rest is compared. While there is
  // none, the result is undefined and the poll goes on.
  const stored = async () => (await board.requests('addOrEditTeachingPlan')).filter(({ headers }) => headers.token !== undefined).at(-1)
  // Clicks again in each round, because an early click may come before the tab has the new token.
  // It must match the token of the tab beside, and the text must be whole.
  await expect.poll(async () => {
    await plan.locator('.sync').click()
    return await stored()
  }).toMatchObject({ headers: { token: await tokenOf(beside) }, body: { parsingContent: '<p>又名莲花，夏天开花</p>' } })
})

/** Twice: a step that is taken back must leave the history as it was. */
async function stay(page: Page, question: string, work: string): Promise<void> {
  for (let time = 0; time < 2; time++) {
    await page.evaluate(() => history.back())
    await answer(page, question, '取消')
    // The dialog must be gone before the second round, or that round could answer the old one.
    await page.getByText(question).waitFor({ state: 'hidden' })
    await page.getByText(work).first().waitFor()
  }
}

it('stays with unsaved work that was opened by its address', async () => {
  const board = await openBrowser()
  const page = await board.open('webmine', 'Browser')
  await signInHere(board, page)
  const { id } = await board.switch('writePlan', { content: '<p>又名莲花</p>' }) as { id: number }
  // Gives the history a page to go back to. The next address differs only after the `#`, so the
  // browser stays in the same document and `history.back` remains a step within it.
  await page.goto(board.address('webmine', 'Browser', '#/creation/home'))
  await page.goto(board.address('webmine', 'Browser', `#/teach-plan/edit?id=${id}&userId=1001`))
  await clickText(page.getByText('又名莲花'))
  await page.keyboard.type('花')
  // Otherwise it is stored on the way.
  await board.fault({ path: 'addOrEditTeachingPlan', status: 500 })
  await stay(page, '教案还没有保存', '又名')
  expect(page.url()).toContain('teach-plan/edit')

  const question = await board.open('webtool', 'Browser', '#/exercise-book/bank')
  // The list must have appeared first, so that the bank is a finished page of the history before
  // the address changes.
  await question.getByRole('treeitem').first().waitFor()
  await question.goto(board.address('webtool', 'Browser', '#/exercise-book/answer'))
  await clickText(question.getByRole('textbox', { name: '题目', exact: true }))
  await question.keyboard.type('种子发芽')
  await stay(question, '习题还没有保存', '种子发芽')
  expect(question.url()).toContain('answer')
})

it('lets a teacher sign in and write where the browser keeps no site data', async () => {
  const board = await openBrowser()
  // Runs before the page's own scripts. The getter throws as soon as the property is read, as
  // browsers do when site data is blocked, so guarding `getItem` alone wouldn't be enough.
  await board.context.addInitScript(() => {
    for (const name of ['localStorage', 'sessionStorage']) {
      Object.defineProperty(window, name, { get() { throw new DOMException('Access is denied', 'SecurityError') }, configurable: true })
    }
  })
  const page = await board.open('webmine', 'Browser')
  await signInHere(board, page)
  const { id } = await board.switch('writePlan', { content: '<p>又名莲花</p>' }) as { id: number }
  await page.goto(board.address('webmine', 'Browser', `#/teach-plan/edit?id=${id}&userId=1001`))
  await page.getByText('又名莲花').waitFor()
})
