/*
 * Signs in with account and password and follows the session from the form to the host. The tests
 * open the sign-in page for a kind of host, switch from the QR code to the password form, and then
 * compare the messages on the page with the calls and state the board recorded for that host.
 * Around this they cover slow, refusing and unreachable partners, remembered accounts and the
 * choice of language. A host is signed out or changed before the page opens or reloads when the
 * page should start with that state.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, type Board, openBoard } from './support/Board.ts'
import { compose } from './support/compose.ts'
import { pressTwice } from './support/pressTwice.ts'

const phone = '13800000001'
const password = 'lesson-2026'

async function openSignIn(board: Board, kind: (typeof allKinds)[number], route = '') {
  // A plain browser has no host to sign out of. For the others this comes before the page opens,
  // so that it starts without a session.
  if (kind !== 'Browser') await board.signOut(kind)
  const page = await board.open('weblogin', kind, route)
  const log: string[] = []
  // The listener goes on filling the same array after the function returns, so a test reads it at
  // its end to see what was logged during the sign-in.
  page.on('console', (message) => log.push(message.text()))
  await choosePassword(page)
  return { page, log }
}

/** The screen opens on a QR code. */
async function choosePassword(page: Page): Promise<void> {
  await page.getByRole('button', { name: /账号登录|Account Login/ }).click()
  await page.locator('form').waitFor()
}

async function signIn(page: Page, account: string, typed: string): Promise<void> {
  // The fields are found by position, so the helper works in whichever language the page speaks.
  await page.locator('form input').nth(0).fill(account)
  await page.locator('form input').nth(1).fill(typed)
  await page.locator('form button[type=submit]').click()
}

it.each(allKinds)('signs in by password, and the %s host gets the session', async (kind) => {
  const board = await openBoard()
  const { page, log } = await openSignIn(board, kind)

  await page.locator('form input').nth(0).fill(phone)
  await page.locator('form input').nth(1).fill('wrong')
  // The key is not released here, so the next down on Enter reaches the page as a repeat of a held
  // key. That repeat must not send the wrong password again.
  await page.keyboard.down('Enter')
  await page.getByText('账号或密码错误').waitFor()
  // Who holds the key down tries a wrong password once.
  await page.locator('form button[type=submit]:enabled').waitFor()
  await page.keyboard.down('Enter')
  await page.keyboard.up('Enter')

  await page.locator('form input').nth(1).fill(password)
  // Two quick presses have to end in one request and one handover.
  await pressTwice(page.locator('form button[type=submit]'))
  await page.getByText('登录成功').waitFor()
  if (kind !== 'Browser') {
    const handedOver = await board.calls(kind, 'loginSuccess') as string[][]
    expect(handedOver).toHaveLength(1)
    // The host is given three texts: the teacher's record as JSON, the new token and the old one.
    // It must hold the very same texts afterwards, and the new token must not appear in the
    // console.
    const [record, accessToken, oldToken] = handedOver[0]!
    expect(JSON.parse(record!)).toMatchObject({ userName: '王晓雨', telephone: phone })
    expect((await board.host(kind)).state).toMatchObject({ newToken: accessToken, oldToken, userInfo: record })
    expect(log.join()).not.toContain(accessToken)
  }
  expect(log.join()).not.toContain(password)
  // One request for the wrong password and one for the right one; the repeated Enter and the
  // second press add none.
  expect(await board.requests('/passwordLogin')).toHaveLength(2)
})

it('shows the button in a small window, takes the e-mail address for an account, and tells of a host that refuses', async () => {
  const board = await openBoard({ viewport: { width: 800, height: 560 } })
  const { page } = await openSignIn(board, 'Windows')
  // The window is 560 high, and the button's upper edge has to lie above 500 to be in view without
  // scrolling.
  expect((await page.locator('form button[type=submit]').boundingBox())!.y).toBeLessThan(500)
  const account = page.locator('form input').first()
  await account.click()
  // While the syllables are being composed the text holds an apostrophe. The field must neither
  // lose the composition nor keep that mark in the finished account.
  await compose(page, 'xiao', "xiao'yu", 'xiaoyu')
  expect(await account.inputValue()).toBe('xiaoyu')
  await signIn(page, 'xiaoyu@school.test', password)
  await page.getByText('登录成功').waitFor()

  // The form still holds a valid account, so the service accepts the second attempt and just the
  // handover fails. The page must then report a failure.
  await board.changeHost('Windows', { failingCalls: ['loginSuccess'] })
  await page.locator('form button[type=submit]').click()
  await page.getByText('登录失败').waitFor()
})

it('tells of a dead network, and lets the teacher try again', async () => {
  const board = await openBoard({ locale: 'en-US' })
  const { page } = await openSignIn(board, 'Browser')
  // The fault has no limit and lasts until it is cleared. The second attempt fills in nothing, so
  // the form has to keep what was typed.
  await board.fault({ path: '/passwordLogin', cut: 'before' })
  await signIn(page, phone, password)
  await page.getByText('network', { exact: false }).waitFor()
  await board.clearFaults()
  await page.locator('form button[type=submit]').click()
  await page.getByText('Login successful').waitFor()
})

it('remembers an account on every start of the host, and forgets it for good', async () => {
  const board = await openBoard()
  const { page } = await openSignIn(board, 'Windows')
  await page.getByLabel('记住密码').check()
  await signIn(page, phone, password)
  await page.getByText('登录成功').waitFor()

  // The host's copy counts, whatever the page's own storage holds, and however late it comes.
  await page.evaluate(() => localStorage.clear())
  await board.changeHost('Windows', { answerDelayMs: 300 })
  await page.reload()
  await choosePassword(page)
  const account = page.locator('form input').first()
  await account.click()
  await page.getByRole('option', { name: phone }).click()
  const field = page.locator('form input').nth(1)
  expect(await field.inputValue()).toBe(password)
  // Whoever chooses the account can't read it, nor by writing over it and taking that back. What is typed may be shown.
  const eye = page.getByRole('button', { name: '显示密码' })
  expect(await eye.count()).toBe(0)
  // Typing over the selected password makes the field ordinary text with an eye button. Undo
  // brings the remembered password back, and the button has to disappear with it.
  await field.press('Control+A')
  await page.keyboard.type('n')
  await eye.waitFor()
  await field.press('Control+Z')
  expect([await field.inputValue(), await eye.count()]).toEqual([password, 0])

  await account.fill('')
  await page.getByRole('button', { name: '上次登录时间', exact: true }).click()
  await page.getByRole('button', { name: `✕ ${phone}` }).click()
  // One save comes from the sign-in and one from the removal. The reload waits for the second, or
  // the host could still hand back the removed account.
  await expect.poll(() => board.calls('Windows', 'saveAccountHistory')).toHaveLength(2)
  await page.reload()
  await choosePassword(page)
  await account.click()
  expect(await page.getByText(phone).count()).toBe(0)
})

it('speaks the language of the address, the host and then the browser, and follows the host while it runs', async () => {
  const board = await openBoard({ locale: 'en-US' })
  const { page: inBrowser } = await openSignIn(board, 'Browser')
  await inBrowser.getByText('Account Login').waitFor()
  // The browser is set to English, so Chinese can come from the address alone here. In the Windows
  // page further down it comes from the host, against the same browser setting.
  const { page: chosen } = await openSignIn(board, 'Browser', '#/auth/login?lang=zh')
  await chosen.getByText('账号登录').waitFor()

  const { page } = await openSignIn(board, 'Windows')
  await page.getByText('账号登录').waitFor()
  await board.run('Windows', 'weblogin', 'update_language', 'en')
  await page.getByText('Account Login').waitFor()
  // A message that arises after the change has to come in the new language too, not just the
  // labels already on show.
  await signIn(page, phone, 'wrong')
  await page.getByText('Wrong account or password').waitFor()
})

it('keeps a sign-in that a slow host answers too late', async () => {
  const board = await openBoard()
  // The host is not signed out here, so its late answer may tell of the session it had before.
  // That answer must not replace the account signed in with in the meantime.
  await board.changeHost('Windows', { answerDelayMs: 1200 })
  const page = await board.open('weblogin', 'Windows')
  await choosePassword(page)
  await signIn(page, '13800000002', 'chalk-2026')
  await page.getByText('登录成功').waitFor()
  await expect.poll(async () => (await board.calls('Windows', 'getUserInfo')).length).toBe(1)
  expect(JSON.parse((await board.host('Windows')).state.userInfo).userName).toBe('Emily Carter')
})
