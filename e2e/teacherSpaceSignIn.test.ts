/*
 * Signs teachers in by scanned code, text message, USB drive, Microsoft account and e-mail
 * address, on a board where host state, server events and faults can be set. Each test opens a
 * board of its own, goes to a sign-in route and works the page as a teacher would. The outcome
 * shows in one of two places: a host is asked which loginSuccess calls it got, while a plain
 * browser is judged by what its page says. Codes come from board.switch once the page has asked
 * for them, and a fault must be set before the click that is to run into it.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, type Board, hostKinds, openBoard } from './support/Board.ts'

/**
 * Taken from the list itself, so a kind added to allKinds is at once a valid argument for the
 * helpers.
 */
type Kind = (typeof allKinds)[number]

/**
 * The account whose loginSuccess record must carry the user name that the Windows and USB tests
 * compare with.
 */
const phone = '13800000001'

async function openSignIn(board: Board, kind: Kind, page = 'login'): Promise<Page> {
  // A plain browser has no host session to end. The hosts are signed out before the page opens, so
  // that it starts without a session.
  if (kind !== 'Browser') await board.signOut(kind)
  return board.open('webmine', kind, `#/auth/${page}`)
}

/** The names of those whose session the host has got. */
async function signedIn(board: Board, kind: Kind): Promise<string[]> {
  // One entry per call, in the order of the calls, so two sign-ins give two names and none gives
  // an empty list. The first argument of a call is the user record as JSON text.
  const handedOver = await board.calls(kind, 'loginSuccess') as string[][]
  return handedOver.map(([record]) => JSON.parse(record!).userName as string)
}

/** Drags the piece into the picture, as unsteadily as a hand does, and gives the code that comes by text message. */
async function solvePuzzle(board: Board, page: Page, account: string): Promise<string> {
  await page.getByRole('button', { name: '获取验证码' }).click()
  const slider = page.locator('.slider')
  // The piece must be there before anything is measured: boundingBox gives null for an element
  // that is not visible.
  await page.locator('.piece').waitFor()
  const { x, y } = (await slider.boundingBox())!
  const distance = await board.switch('sliderDistance') as number
  // Takes hold 20 pixels inside the corner of the slider. With a distance of 100 the pointer goes
  // from x + 20 over x + 70 to x + 120, so it travels exactly the distance, while its height
  // strays by +3 and -1.
  await page.mouse.move(x + 20, y + 20)
  await page.mouse.down()
  await page.mouse.move(x + 20 + distance / 2, y + 23, { steps: 3 })
  await page.mouse.move(x + 20 + distance, y + 19, { steps: 3 })
  await page.mouse.up()
  // The message and the running timer show that the code is out. Reading it earlier could find
  // nothing, or the code of an earlier request.
  await page.getByText('验证码发送成功').waitFor()
  await page.getByRole('timer').waitFor()
  return String(await board.switch('sentCode', account))
}

it.each(allKinds)('signs in with a phone that scans the code in %s', async (kind) => {
  const board = await openBoard()
  // Who signs in needs nothing of a host that never answers.
  if (kind === 'Windows') await board.changeHost(kind, { answerDelayMs: 60_000 })
  const page = await openSignIn(board, kind)
  await page.getByText('扫一扫').waitFor()
  // The board reports the states that a phone would cause. After this one the page calls the code
  // expired, so a new code has to be fetched before the next state can count.
  await board.switch('reportQrCode', '2004')
  await page.getByText('二维码已失效').waitFor()
  await page.getByRole('button', { name: '刷新二维码' }).click()
  await page.getByText('扫一扫').waitFor()

  // A refused exchange ends in words, and leaves nothing of a session behind.
  await board.fault({ path: 'getCurrentUserSchoolInfo', status: 500, times: 1 })
  await board.switch('reportQrCode', '2002')
  await page.getByText('扫码成功').waitFor()
  // Starts the exchange, which now runs into the fault set above.
  await board.switch('reportQrCode', '2008')
  await page.getByText('登录失败').waitFor()
  // A missing entry and an empty one both count as no token.
  expect(await page.evaluate(() => sessionStorage.getItem('ZMB_TOKEN') || '')).toBe('')
  await page.getByRole('button', { name: '刷新二维码' }).click()
  await page.getByText('扫一扫').waitFor()

  // The fault was good for one request, so the same report now leads to a session.
  await board.switch('reportQrCode', '2008')
  await page.getByText('登陆成功').waitFor()
  // Without a host there is no loginSuccess call to look at. The storage quota on the page shows
  // that the teacher is in.
  if (kind === 'Browser') await page.getByText('GB / 5GB').waitFor()
  else expect(await signedIn(board, kind)).toEqual(['王晓雨'])
})

it('signs in by text message, sets a forgotten password anew, and registers a teacher', async () => {
  const board = await openBoard()
  const page = await openSignIn(board, 'Windows')
  // Reaches the account tab from the keyboard, which also proves that the arrow keys move between
  // tabs.
  await page.getByRole('tab', { name: '扫码登录' }).press('ArrowLeft')
  await page.getByRole('button', { name: '验证码快捷登录' }).click()
  // Another press on the tab on show empties its form.
  await page.getByLabel('请输入手机号').fill('13900000000')
  await page.getByRole('tab', { name: '账号登录' }).click()
  expect(await page.getByLabel('请输入手机号').inputValue()).toBe('')
  await page.getByLabel('请输入手机号').fill(phone)
  // The argument is worked out first: the puzzle is solved and the code sent before the field is
  // filled. The label matches more than one element, hence the last.
  await page.getByLabel('验证码').last().fill(await solvePuzzle(board, page, phone))
  await page.keyboard.press('Enter')
  await expect.poll(() => signedIn(board, 'Windows')).toEqual(['王晓雨'])

  await page.getByRole('button', { name: '忘记密码？' }).click()
  await setPassword(board, page, phone)
  // Two quick clicks must change the password once, which the count of requests below confirms.
  await page.getByRole('button', { name: '确定修改' }).dblclick()
  await page.getByText('重置密码成功, 请重新登录~').waitFor()
  expect(await board.requests('changePassword')).toHaveLength(1)

  const newcomer = '13900001234'
  await page.getByRole('button', { name: '立即注册' }).click()
  await setPassword(board, page, newcomer)
  const submit = page.getByRole('button', { name: '注册并登录' })
  // A complete form is not enough: the button stays disabled until the agreement is ticked.
  // Opening the agreement to read it does not tick it, as the second check shows.
  expect(await submit.isDisabled()).toBe(true)
  await page.getByRole('button', { name: '《服务协议》' }).click()
  await expect.poll(async () => (await board.host('Windows')).opened).toHaveLength(1)
  expect(await submit.isDisabled()).toBe(true)
  await page.getByRole('checkbox').check()
  await submit.click()
  await page.getByText('注册成功~').waitFor()
  // One call from the text message and one from the registration make two. The new password in
  // between signs nobody in.
  await expect.poll(() => board.calls('Windows', 'loginSuccess')).toHaveLength(2)
})

/**
 * Fills the form on show, for a forgotten password as well as for a registration. Both must keep
 * their inputs in the order account, code, password, repetition, since the fields are found by
 * position. It leaves two equal passwords and does not submit.
 */
async function setPassword(board: Board, page: Page, account: string): Promise<void> {
  const form = page.locator('form:visible')
  await form.locator('input').nth(0).fill(account)
  await form.locator('input').nth(1).fill(await solvePuzzle(board, page, account))
  await form.locator('input').nth(2).fill('Chalk-2027')
  await form.locator('input').nth(3).fill('Chalk-2026')
  // Takes the focus off the repetition, so that the page has reason to compare 2027 with 2026 and
  // tell the difference.
  await form.locator('input').nth(2).focus()
  await form.getByText('两次密码不一致').waitFor()
  await form.locator('input').nth(3).fill('Chalk-2027')
}

it.each(hostKinds)('binds a USB drive and signs in with it in the %s host', async (kind) => {
  const board = await openBoard()
  const page = await openSignIn(board, kind)
  await page.getByRole('tab', { name: 'U盘登录' }).click()
  await page.getByText('插入已绑定账号的U盘').waitFor()
  await page.getByRole('button', { name: '绑定U盘' }).click()
  await page.getByText('未检测到U盘').waitFor()
  // The drive is plugged in while the page is already waiting for one. It has to appear without a
  // reload.
  await board.changeHost(kind, { pluggedDrives: ['USB-7C03'] })
  await page.getByRole('button', { name: '期末试卷' }).click()
  await page.getByRole('button', { name: '下一步' }).click()
  const form = page.locator('form:visible')
  await form.getByLabel('手机号').fill(phone)
  await form.locator('input').nth(1).fill('lesson-2026')
  // Without the exact match the label would also fit longer ones that contain the same word.
  await form.getByLabel('验证码', { exact: true }).fill(String(await board.switch('loginCode')))

  // The key that the drive gets is refused once: the teacher tries again with a click.
  await board.fault({ path: 'doLogin', status: 500, times: 1 })
  await page.getByRole('button', { name: '完成' }).click()
  await page.getByText('绑定成功~').waitFor()
  await page.getByText('发现1个U盘，请点击U盘进行登录').waitFor()
  await page.getByRole('button', { name: '期末试卷' }).click()
  await page.getByText('登陆成功~').waitFor()
  // A single name: the refused attempt has told the host nothing.
  expect(await signedIn(board, kind)).toEqual(['王晓雨'])
  // The identifier of the drive must not stay behind in the stored user record.
  expect(await page.evaluate(() => localStorage.getItem('userInfo'))).not.toContain('USB-7C03')

  // From now on it is enough to plug the drive in.
  await board.changeHost(kind, { pluggedDrives: [] })
  await page.reload()
  await page.getByRole('tab', { name: 'U盘登录' }).click()
  await page.getByText('插入已绑定账号的U盘').waitFor()
  await board.changeHost(kind, { pluggedDrives: ['USB-7C03'] })
  // The second name comes without a click on the drive, from the plugging in alone.
  await expect.poll(() => signedIn(board, kind)).toEqual(['王晓雨', '王晓雨'])
})

it('signs in with a USB drive that the sign-in app has used before', async () => {
  const board = await openBoard()
  await board.signOut('Windows')
  await board.changeHost('Windows', { pluggedDrives: ['USB-4F21'] })
  const page = await board.open('weblogin', 'Windows')
  await page.getByRole('button', { name: 'U盘登录' }).click()
  await page.getByRole('button', { name: '教案U盘' }).click()
  await expect.poll(() => signedIn(board, 'Windows')).toEqual(['王晓雨'])
  // Signs the host out again but leaves the drive plugged in, so the page can sign in from the
  // drive without asking. The first call stays on record, hence two names.
  const space = await openSignIn(board, 'Windows')
  await space.getByRole('tab', { name: 'U盘登录' }).click()
  await expect.poll(() => signedIn(board, 'Windows')).toEqual(['王晓雨', '王晓雨'])
})

it.each(['Windows', 'Browser'] as const)('signs in with a Microsoft account in %s', async (kind) => {
  const board = await openBoard({ locale: 'en-US' })
  await board.changeHost(kind, { language: 'en' })
  const page = await openSignIn(board, kind, 'notInterLogin')

  // The payload holds signs that addresses change on their way.
  const refused = await openProvider(board, page, kind, 0)
  await board.fault({ path: 'getMailAuthorization', status: 500, times: 1 })
  await refused.getByText('Emily Carter').click()
  await refused.getByText('Login failed~').waitFor()

  if (kind === 'Windows') {
    // Here the provider agrees but the host refuses the session. The page must report failure and
    // must not claim success as well.
    await board.changeHost(kind, { failingCalls: ['loginSuccess'] })
    const unheard = await openProvider(board, page, kind, 2)
    await unheard.getByText('Emily Carter').click()
    await unheard.getByText('Login failed~').waitFor()
    expect(await unheard.getByText('Login successful~').count()).toBe(0)
    await board.changeHost(kind, { failingCalls: [] })
  }
  const site = await openProvider(board, page, kind, 2)
  await site.getByText('Emily Carter').click()
  await site.getByText('Login successful~').waitFor()
  // The host also records calls that it fails, so earlier entries may stand in the list and the
  // last name is the one that counts.
  if (kind === 'Browser') await site.getByText('GB / 5GB').waitFor()
  else expect((await signedIn(board, kind)).at(-1)).toBe('Emily Carter')
})

/** In a plain browser the provider's site comes in a tab, otherwise in a window of the host. */
async function openProvider(board: Board, page: Page, kind: Kind, escapes: number): Promise<Page> {
  const button = page.getByRole('button', { name: 'Sign in With Microsoft' })
  let site: Page
  if (kind === 'Browser') {
    // The wait begins before the click, since a tab that opens at once would otherwise be missed.
    [site] = await Promise.all([board.context.waitForEvent('page'), button.dblclick()])
  } else {
    // The host keeps the windows of earlier attempts, so the count before the click is the base:
    // with one already open, the poll waits for two.
    const { opened } = await board.host(kind)
    await button.dblclick()
    await expect.poll(async () => (await board.host(kind)).opened.length).toBe(opened.length + 1)
    site = await board.context.newPage()
    // The host merely notes the address, and the test opens it in a page of the same context.
    await site.goto((await board.host(kind)).opened.at(-1)!)
  }
  await site.getByLabel('The payload goes back').selectOption(String(escapes))
  return site
}

it('registers a teacher by e-mail address, who later sets a new password', async () => {
  const board = await openBoard({ locale: 'en-US' })
  const page = await openSignIn(board, 'Browser', 'interLogin')
  const email = 'new.teacher@school.test'
  await page.getByRole('button', { name: 'Sign Up' }).click()
  await page.getByRole('heading', { name: 'Please sign up.' }).waitFor()
  await page.getByLabel('Email Address').fill(email)
  await page.getByLabel('Password').first().fill('chalk')
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: 'SIGN UP', exact: true }).click()
  await page.getByLabel('Confirmation Code').fill(await sentCode(board, email))
  await page.keyboard.press('Enter')
  await page.getByText('GB / 5GB').waitFor()

  const other = await board.open('webmine', 'Browser', '#/auth/interModifyPassword')
  await other.getByLabel('Email Address').fill(email)
  // An answer that arrives but refuses. Its text must reach the teacher, and in one message, not
  // two.
  await board.fault({ path: 'emailCode', times: 1, body: { state: '2', code: 'Too many codes' } })
  await other.getByRole('button', { name: 'Send' }).click()
  await other.getByText('Too many codes').waitFor()
  expect(await other.locator('.el-message').count()).toBe(1)
  await other.getByRole('button', { name: 'Send' }).click()
  // The timer marks the second code as sent. Without this wait the code from the registration
  // could be read instead.
  await other.getByRole('timer').waitFor()
  await other.getByLabel('Code').fill(await sentCode(board, email))
  await other.getByLabel('Password', { exact: true }).first().fill('Chalk-2027')
  await other.getByLabel('Retype Password').first().fill('Chalk-2027')
  await other.keyboard.press('Enter')
  await other.getByText('Change password successful').waitFor()
  await other.getByRole('heading', { name: 'Sign in' }).waitFor()

  // Signing in with the new password proves that it was really saved.
  await other.getByLabel('Email Address').fill(email)
  await other.getByLabel('Password').first().fill('Chalk-2027')
  await other.getByRole('checkbox').check()
  await other.getByRole('button', { name: 'SIGN IN', exact: true }).click()
  await other.getByText('Login successful~').waitFor()
})

/**
 * Waits until the board knows a code for the account, because the request may still be under way
 * after the click. An empty answer keeps the poll going until it times out.
 */
async function sentCode(board: Board, account: string): Promise<string> {
  await expect.poll(() => board.switch('sentCode', account)).toBeTruthy()
  return String(await board.switch('sentCode', account))
}
