/*
 * Plays both sides of a sign-in by phone: one page waits with a QR code while a second window
 * confirms, binds an account, resets a password or registers. Control goes from the waiting page
 * to the phone and back, and the result is read from the host's loginSuccess calls rather than
 * from the phone. The last test takes the further window that Microsoft needs instead of a code. A
 * code has to be on show before it can be scanned, and the host's language is set before its page
 * opens.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, hostKinds, openBoard } from './support/Board.ts'
import { passCaptcha } from './support/passCaptcha.ts'
import { pressTwice } from './support/pressTwice.ts'

type HostKind = (typeof hostKinds)[number]

async function openSignIn(board: Board, kind: HostKind, language = 'zh', route = ''): Promise<Page> {
  // The page gets session and language from the host when it starts, so both are settled before it
  // is opened.
  await board.signOut(kind)
  await board.changeHost(kind, { language })
  return board.open('weblogin', kind, route)
}

/** A second window plays the phone that scans the code on show. */
async function scan(board: Board, page: Page, wechat?: string): Promise<Page> {
  // The refresh button tells that a code has arrived; scanning earlier would find none to read.
  // The board then returns the address inside the code, which the phone opens. With an identity in
  // wechat the phone plays that WeChat user.
  await page.getByRole('button', { name: /刷新二维码|Refresh QR code/ }).waitFor()
  const phone = await board.context.newPage()
  await phone.setViewportSize({ width: 360, height: 740 })
  await phone.goto(String(await board.switch('scanQrCode', wechat)))
  return phone
}

async function expectSignedIn(board: Board, kind: HostKind, ...names: string[]): Promise<void> {
  // The list holds the sign-ins of this host since the board was opened, in order. After a second
  // sign-in both names have to be passed. It is polled because the phone may report success before
  // the waiting page has handed over its session.
  await expect.poll(async () => (await board.calls(kind, 'loginSuccess')).map(([record]) => JSON.parse(String(record)).userName)).toEqual(names)
  // The phone lets the other page in, and gets no session itself.
  const onPhone = (await board.requests('/jwt/getToken')).filter(({ origin }) => origin.includes('weblogin.browser'))
  expect(onPhone).toEqual([])
}

it('lets a teacher in who confirms in WeChat', async () => {
  const board = await openBoard()
  const page = await openSignIn(board, 'Windows')
  const phone = await scan(board, page)
  await page.getByText('扫码成功').waitFor()
  // Two quick taps must count as one confirmation; a second handover would add a name to the list.
  await phone.getByRole('button', { name: '授权登录' }).dblclick()
  await phone.getByText('您可以在电脑上操作啦').waitFor()
  await page.getByText('登录成功').waitFor()
  await expectSignedIn(board, 'Windows', '王晓雨')
})

it('binds a new WeChat account to a phone number once, and knows it from then on', async () => {
  const board = await openBoard()
  const page = await openSignIn(board, 'Windows')
  const number = '13800000002'
  const phone = await scan(board, page, 'wechat-emily')
  await phone.getByRole('button', { name: '授权登录' }).click()
  await phone.getByText('您还没绑定微信').waitFor()
  await phone.getByLabel('输入手机号').fill(number)
  await phone.getByRole('button', { name: '获取验证码' }).click()
  await passCaptcha(board, phone, number)
  // The letter makes the code invalid, and moving the focus to another field is what brings up the
  // message. No request is needed to refuse it.
  await phone.getByLabel('输入验证码').fill('12a')
  await phone.getByLabel('输入手机号').focus()
  await phone.getByText('验证码格式不正确').waitFor()
  // The code exists once the captcha is passed, so it is fetched from the board after that step.
  await phone.getByLabel('输入验证码').fill(String(await board.switch('sentCode', number)))
  await phone.getByRole('button', { name: '绑定并登录' }).click()
  await phone.getByText('授权成功').waitFor()
  await expectSignedIn(board, 'Windows', 'Emily Carter')

  await page.reload()
  // The same identity scans again. This time the confirmation has to lead straight to success,
  // with no number asked for.
  const again = await scan(board, page, 'wechat-emily')
  await again.getByRole('button', { name: '授权登录' }).click()
  await again.getByText('授权成功').waitFor()
  await expectSignedIn(board, 'Windows', 'Emily Carter', 'Emily Carter')
})

it('sets a forgotten password on the phone, and signs in with it there', async () => {
  const board = await openBoard()
  const page = await openSignIn(board, 'QT')
  const phone = await scan(board, page)
  await phone.getByRole('button', { name: '密码登录' }).click()
  const account = 'xiaoyu@school.test'
  await phone.getByLabel('输入手机号/邮箱').fill(account)
  await phone.getByLabel('输入密码').first().fill('forgotten')
  await phone.getByRole('button', { name: '绑定并登录' }).click()
  await phone.getByText('账号或密码错误').waitFor()
  await phone.getByRole('button', { name: '忘记密码' }).click()
  // The locator finds whichever dialog comes first at the moment of use, so it serves for the
  // dialog closed below and for the one opened after it.
  const dialog = phone.getByRole('dialog').first()
  await dialog.getByLabel('请输入手机号/邮箱').fill(account)
  await dialog.getByRole('button', { name: '获取验证码' }).click()
  // The argument is worked out first: the captcha is passed, the code comes back, and then the
  // field is filled.
  await dialog.getByLabel('请输入验证码').fill(await passCaptcha(board, phone, account))
  await dialog.getByRole('button', { name: '下一步' }).click()

  // Who goes back from here is asked for the new password again.
  await dialog.getByText('设置新密码').waitFor()
  await dialog.getByRole('button', { name: '返回登录' }).click()
  // Without this wait the next steps could still find the dialog that is going away.
  await dialog.waitFor({ state: 'detached' })
  await phone.getByRole('button', { name: '忘记密码' }).click()
  // Account and code are not entered again, so the reopened dialog has to stand at the step where
  // it was left.
  await dialog.getByLabel('请输入密码').first().fill('Chalk-2027')
  await dialog.getByLabel('请输入确认密码').first().fill('Chalk-2027')
  await dialog.getByRole('button', { name: '下一步' }).click()
  await dialog.getByText('密码修改成功').waitFor()
  await dialog.getByRole('button', { name: '返回登录' }).click()
  await dialog.waitFor({ state: 'detached' })

  // Just the password is replaced. The account typed before the dialog was opened has to be there
  // still.
  await phone.getByLabel('输入密码').first().fill('Chalk-2027')
  await phone.getByRole('button', { name: '绑定并登录' }).click()
  await phone.getByText('授权成功').waitFor()
  await expectSignedIn(board, 'QT', '王晓雨')
})

it('registers a teacher on the phone, and signs the waiting page in', async () => {
  const board = await openBoard({ locale: 'en-US' })
  const page = await openSignIn(board, 'Android', 'en')
  const phone = await scan(board, page)
  await phone.getByRole('button', { name: 'Registered Account' }).click()
  const dialog = phone.getByRole('dialog').first()
  // The labels are in English here, so the form is worked by position and class. The second type
  // is the one that takes an e-mail address.
  await dialog.locator('.types button').nth(1).click()
  const account = 'nora@mail.test'
  await dialog.locator('input').nth(0).fill(account)
  await dialog.locator('.ask').click()
  await dialog.locator('input').nth(1).fill(await passCaptcha(board, phone, account))
  await dialog.getByRole('checkbox').check()
  await dialog.locator('button[type=submit]').click()
  // The account on show marks the change to the next step. Without this wait the same two
  // positions could still mean the account and code fields.
  await dialog.getByText(account).waitFor()
  await dialog.locator('input').nth(0).fill('Chalk-2027')
  await dialog.locator('input').nth(1).fill('Chalk-2027')
  // The form must send one registration for two presses, as the count of requests below proves.
  await pressTwice(dialog.locator('button[type=submit]'))
  await dialog.getByRole('status').waitFor()
  expect(await board.requests('/qrcode/registerAndLogin')).toHaveLength(1)
  // The new teacher goes by the part of the address before the @.
  await expectSignedIn(board, 'Android', 'nora')
})

it('signs the waiting page in when a phone comes back from Google with a new identity', async () => {
  const board = await openBoard({ locale: 'en-US' })
  const page = await openSignIn(board, 'Windows', 'en')
  const phone = await scan(board, page)
  await phone.getByRole('button', { name: 'Login with Google' }).click()
  // An address entered here stands for an identity without an account, so the way back leads to a
  // form for a new password instead of straight to success.
  await phone.getByLabel('Or sign in as somebody new').fill('nora@mail.test')
  await phone.getByRole('button', { name: 'Continue' }).click()
  await phone.getByText('新用户, 请设置密码').waitFor()
  await phone.locator('form input').nth(0).fill('Chalk-2027')
  await phone.locator('form input').nth(1).fill('Chalk-2027')
  await phone.locator('form button[type=submit]').click()
  await phone.getByText('Login successful~').waitFor()
  await expectSignedIn(board, 'Windows', 'nora')
})

it.each(hostKinds)('signs in with Microsoft from the page that opens files, and the %s host closes the further window', async (kind) => {
  const board = await openBoard({ locale: 'en-US' })
  const page = await openSignIn(board, kind, 'en', '#/auth/notInterLogin')
  await page.getByRole('button', { name: /Microsoft/ }).click()
  // The host records the address it is asked to open, and the test opens it in a window of its
  // own. Polling is needed because the request to the host follows the click with some delay.
  await expect.poll(async () => (await board.host(kind)).opened).toHaveLength(1)
  const further = await board.context.newPage()
  await further.goto((await board.host(kind)).opened[0]!)
  await further.getByRole('button', { name: 'Emily Carter' }).click()
  await further.getByText('Login successful~').waitFor()
  await expectSignedIn(board, kind, 'Emily Carter')
  // The host has to be told to close the further window once, and this may come later than the
  // session.
  await expect.poll(() => board.calls(kind, 'closePop')).toHaveLength(1)
})
