/*
 * Goes through the remaining ways to sign in on the page itself: a scanned code, a reset password,
 * a new account and a USB drive. Here the board reports the state of a code directly, with no
 * second window for the phone. The tests run the forms step by step, with a captcha before a code
 * is sent, and finish by comparing the names handed to the host. That list grows over a test, so
 * it shows repeated sign-ins as well as missing ones.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, hostKinds, openBoard } from './support/Board.ts'
import { passCaptcha } from './support/passCaptcha.ts'

const phone = '13800000001'

async function openSignIn(board: Board, kind: (typeof hostKinds)[number]): Promise<Page> {
  await board.signOut(kind)
  return board.open('weblogin', kind)
}

async function signedIn(board: Board, kind: (typeof hostKinds)[number]): Promise<string[]> {
  // Reads the calls recorded so far without waiting. A test that can't rely on a message on the
  // page has to poll it.
  const handedOver = await board.calls(kind, 'loginSuccess') as string[][]
  return handedOver.map(([record]) => JSON.parse(record!).userName as string)
}

it.each(hostKinds)('signs in with a phone that scans the code, and the %s host gets the session', async (kind) => {
  const board = await openBoard()
  const page = await openSignIn(board, kind)
  const refresh = page.getByRole('button', { name: '刷新二维码' })
  await refresh.waitFor()
  // This report ends the code on show: the page lays a cover over it, and a click on the cover has
  // to bring a new one. The reports that follow are sent once the refresh button is back, so they
  // meet the new code.
  await board.switch('reportQrCode', '2004')
  await page.locator('.cover').click()
  await refresh.waitFor()

  // The first report stands for a scan and leaves the page waiting; the second one completes the
  // sign-in and hands over the session.
  await board.switch('reportQrCode', '2002')
  await page.getByText('扫码成功').waitFor()
  await board.switch('reportQrCode', '2008')
  await page.getByText('登录成功').waitFor()
  expect(await signedIn(board, kind)).toEqual(['王晓雨'])
})

it('shows the code that fits the language', async () => {
  const board = await openBoard()
  const page = await openSignIn(board, 'Windows')
  await page.getByText('请用微信扫码登录').waitFor()
  await board.run('Windows', 'weblogin', 'update_language', 'en')
  await page.getByText('Log in using QR code').waitFor()
  // The change of language has to fetch one code from the international service, not one for each
  // redraw. The sign-in must then go to that service too, as the last check shows.
  await expect.poll(() => board.requests('international/getQrCodePath')).toHaveLength(1)
  await board.switch('reportQrCode', '2008')
  await page.getByText('Login successful').waitFor()
  expect(await board.requests('international/login')).toHaveLength(1)
})

it('sets a new password for a forgotten one, and signs in with it once', async () => {
  const board = await openBoard()
  const page = await openSignIn(board, 'Android')
  await page.getByRole('button', { name: '账号登录' }).click()
  await page.getByRole('button', { name: '忘记密码' }).click()
  const form = page.getByRole('dialog').first()
  await form.getByLabel('请输入手机号/邮箱').fill(phone)
  await form.getByRole('button', { name: '获取验证码' }).click()
  // The captcha stands between the request for a code and the code itself, so passCaptcha needs
  // the page as well as the account the code was sent to.
  await form.getByLabel('请输入验证码').fill(await passCaptcha(board, page, phone))
  await page.keyboard.press('Enter')

  // The next step begins at its first field.
  await form.getByLabel('请输入密码').and(page.locator(':focus')).fill('chalk-2027')
  await form.getByLabel('请输入确认密码').first().fill('chalk-2027')
  await page.keyboard.press('Enter')
  // This password has digits, small letters and a special character but no capital. The next one
  // differs by its capital letter and is accepted.
  await form.getByText('密码要包含数字、字母大小写、特殊符号').waitFor()
  await form.getByLabel('请输入密码').first().fill('Chalk-2027')
  await form.getByLabel('请输入确认密码').first().fill('Chalk-2027')
  // Both double clicks must have the effect of one: the second click may neither submit the step
  // again nor sign in twice. The single name at the end proves the latter.
  await form.getByRole('button', { name: '下一步' }).dblclick()
  await form.getByRole('button', { name: '直接登录' }).dblclick()
  await page.getByText('登录成功').waitFor()
  await form.waitFor({ state: 'detached' })
  expect(await signedIn(board, 'Android')).toEqual(['王晓雨'])
})

it('registers a teacher, who is signed in at once', async () => {
  const board = await openBoard()
  const page = await openSignIn(board, 'Windows')
  await page.getByRole('button', { name: '去注册' }).click()
  const form = page.getByRole('dialog').first()
  // The number has the full eleven digits and is refused all the same, so the form checks more
  // than the length.
  await form.getByLabel('请输入手机号').fill('12900000000')
  await form.getByText('请输入正确的手机号码').waitFor()
  await form.getByRole('button', { name: '邮箱注册' }).click()
  const account = 'new.teacher@school.example'
  await form.getByLabel('请输入邮箱').fill(account)
  await form.getByRole('button', { name: '获取验证码' }).click()
  await form.getByLabel('请输入验证码').fill(await passCaptcha(board, page, account))
  const register = form.getByRole('button', { name: '注册', exact: true })
  // Account and code are filled in by now, so the unticked box is what keeps the button off.
  expect(await register.isDisabled()).toBe(true)
  await form.getByRole('checkbox').check()
  await register.click()

  await form.locator('input[type=password]').nth(0).fill('Chalk-2027')
  await form.locator('input[type=password]').nth(1).fill('Chalk-2027')
  // The button has the same name in both steps, so one locator serves for the first form and for
  // the password form after it.
  await register.click()
  await form.getByRole('button', { name: '直接登录' }).dblclick()
  await expect.poll(() => board.calls('Windows', 'loginSuccess')).toHaveLength(1)
  await form.waitFor({ state: 'detached' })
})

it('binds a USB drive to an account, signs in with it, and frees it again', async () => {
  const board = await openBoard()
  // Both drives are plugged in before the page opens, so it finds them from the start.
  await board.changeHost('QT', { pluggedDrives: ['USB-4F21', 'USB-7C03'] })
  const page = await openSignIn(board, 'QT')
  const udisk = page.getByRole('button', { name: 'U盘登录' })
  await udisk.click()
  // Its key is of the older form, which the first sign-in replaces.
  await page.getByRole('button', { name: '教案U盘' }).click()
  // Choosing the drive is enough to sign in; no password is typed. The later checks add to this
  // list.
  await expect.poll(() => signedIn(board, 'QT')).toEqual(['王晓雨'])

  await page.getByRole('button', { name: '绑定U盘' }).click()
  await page.getByRole('button', { name: '期末试卷' }).click()
  await page.getByRole('button', { name: '下一步' }).click()
  const form = page.locator('form')
  await form.getByLabel('请输入手机号码或邮箱').fill('13800000002')
  await form.getByLabel('请输入密码').first().fill('chalk-2026')
  await form.getByRole('button', { name: '获取验证码' }).click()
  await form.getByLabel('请输入验证码').fill(await passCaptcha(board, page, '13800000002'))
  // Binding takes account, password and code, and signs the teacher in as well, which adds the
  // second name.
  await page.keyboard.press('Enter')
  await expect.poll(() => signedIn(board, 'QT')).toEqual(['王晓雨', 'Emily Carter'])

  // The keys are on the drives: the next start of the page finds them there.
  await page.reload()
  await udisk.click()
  await page.getByText('发现2个U盘').waitFor()
  await page.getByRole('button', { name: '期末试卷' }).click()
  // The drive bound a moment ago now signs its teacher in by itself, after a reload and without a
  // password.
  await expect.poll(() => signedIn(board, 'QT')).toEqual(['王晓雨', 'Emily Carter', 'Emily Carter'])
  await page.getByRole('button', { name: '绑定U盘' }).click()
  await page.getByRole('button', { name: '解绑' }).first().click()
  await page.getByText('解绑成功~').waitFor()
  // Two drives were bound, so one button has to remain after the first is freed.
  await expect.poll(() => page.getByRole('button', { name: '解绑' }).count()).toBe(1)

  // A drive whose key nobody can read stays in the list.
  await board.changeHost('QT', { driveContents: { 'USB-4F21': { key: 'scratched', isNewLogin: true } } })
  await page.reload()
  await udisk.click()
  await page.getByRole('button', { name: '教案U盘' }).click()
  await page.getByText('登录失败').waitFor()
  await page.getByRole('button', { name: '教案U盘' }).waitFor()
})
