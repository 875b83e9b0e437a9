/*
 * Drives the `webmine` app through sign-in, language, expired sessions, sign-out and the ways that
 * lead out of it, in the hosts and in a plain browser. Each test opens its own board, so its host
 * changes, faults and switches are made under that board's name. Results are read on two sides:
 * from the texts on the page, and from the requests and host calls that the platform has recorded.
 * What may come later than the visible text is polled.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, hostKinds, openBoard } from './support/Board.ts'

const teacher = { account: '13800000001', password: 'lesson-2026' }

it.each(hostKinds)('takes over the session of a slow %s host', async (kind) => {
  const board = await openBoard()
  // Set before the page opens, so that its very first questions to the host are answered late.
  await board.changeHost(kind, { answerDelayMs: 800 })
  const page = await board.open('webmine', kind)
  await page.getByText('王晓雨').first().waitFor()
  await page.getByText('GB / 5GB').waitFor()

  const { state } = await board.host(kind)
  const [first, ...others] = await board.requests('/api/')
  // The first request must already carry the token. An app that didn't wait for the slow host
  // would fail here, even if later requests were right.
  expect(first!.headers.authorization).toBe(`Bearer ${state.newToken}`)
  expect([first, ...others].map((request) => request!.status)).not.toContain(424)
  expect((await board.requests('getSpaceSize'))[0]!.headers.token).toBe(state.oldToken)
  expect(await board.calls(kind, 'loginFailure')).toEqual([])
})

it.each(['Windows', 'Android'] as const)('speaks the language of the %s host', async (kind) => {
  const board = await openBoard()
  await board.changeHost(kind, { language: 'en' })
  const page = await board.open('webmine', kind)
  await page.getByRole('button', { name: 'Local Files' }).waitFor()
  // The host says `en`, the service must hear `en-US`. The request may not be there yet when the
  // button shows, hence the poll and the `?.`.
  await expect.poll(async () => (await board.requests('getSpaceSize'))[0]?.headers['accept-language']).toBe('en-US')
})

it('follows when the host changes its language and its teacher', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  await page.getByText('GB / 5GB').waitFor()

  await board.run('Windows', 'webmine', 'update_language', 'en')
  await page.getByRole('button', { name: 'My Cloud Drive' }).waitFor()
  await board.control('POST', 'host/Windows/sign-in', { account: 'emily@school.test' })
  // Read after the sign-in, so that the page is handed the tokens of the new teacher.
  const { state } = await board.host('Windows')
  await board.run('Windows', 'webmine', 'update_userInfo', state.userInfo, state.oldToken, state.newToken)
  await page.getByText('Emily Carter').first().waitFor()
  // Earlier requests rightly carry the former teacher's token, so only the latest one counts.
  await expect.poll(async () => (await board.requests('getSpaceSize')).at(-1)!.headers.token).toBe(state.oldToken)
})

it('signs in and out in a plain browser', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Browser')
  await signIn(board, page, 'wrong')
  await page.getByText('账号或密码错误').waitFor()
  // The page fetches one code when it opens and another after the failed attempt. Without this
  // wait `signIn` could fill in the code that is about to be replaced.
  await expect.poll(() => board.requests('getAccountLoginCode')).toHaveLength(2)
  await signIn(board, page, teacher.password)
  await page.getByText('登陆成功').waitFor()
  await page.getByText('GB / 5GB').waitFor()

  // The second tab shares the context's storage and so needs no sign-in of its own. Its address
  // also has to choose the menu entry: `type=ppt` marks "PPT" as current.
  const tab = await board.open('webmine', 'Browser', '#/cloudSpace/velmoCloudDrive?type=ppt')
  await tab.getByText('王晓雨').first().waitFor()
  expect(await tab.locator('[aria-current=page]').textContent()).toBe('PPT')

  await page.getByRole('button', { name: '退出' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '退出' }).click()
  await page.getByRole('tab', { name: '账号登录' }).waitFor()
  // The sign-out has to outlast the page, not just change what it shows.
  await page.reload()
  await page.getByRole('tab', { name: '账号登录' }).waitFor()
})

it('tells a teacher whose sign-in meets a dead network', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Browser')
  // The code must have been fetched before `signIn` reads it from the service.
  await expect.poll(() => board.requests('getAccountLoginCode')).toHaveLength(1)
  await board.fault({ path: 'doLogin', cut: 'before' })
  await signIn(board, page, teacher.password)
  await page.getByText('网络异常').waitFor()
  // The button must come back after the failure, or the teacher couldn't try again.
  await expect.poll(() => page.getByRole('button', { name: '登录', exact: true }).isEnabled()).toBe(true)
})

it('asks once when the session is over, and hands the teacher back to the host', async () => {
  const board = await openBoard()
  await board.host('Windows')
  await board.switch('expireTokens')
  const page = await board.open('webmine', 'Windows')
  await page.getByText('令牌状态已过期，请点击重新登录!').waitFor()
  expect(await page.getByRole('dialog').count()).toBe(1)
  await page.getByRole('button', { name: '确定' }).click()
  // Exactly one call, with the argument '1'. A sign-out by the teacher passes '0' instead, as the
  // next test shows.
  await expect.poll(() => board.calls('Windows', 'loginFailure')).toEqual([['1']])
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
})

it('signs out in a host', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  await page.getByRole('button', { name: '退出' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '退出' }).click()
  // Once the host has dropped its token its list of calls can be read without a poll.
  await expect.poll(async () => (await board.host('Windows')).state.newToken).toBe('')
  expect(await board.calls('Windows', 'loginFailure')).toEqual([['0']])
})

it('opens a local file in the host', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  // The wait for the chooser has to begin before the click, or its event could pass unheard.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '本地文件' }).click()])
  await chooser.setFiles({ name: '教案.txt', mimeType: 'text/plain', buffer: Buffer.from('课') })
  await expect.poll(async () => (await board.host('Windows')).handovers).toEqual([{ call: 'openLocalFile', text: '教案.txt' }])
  expect(await page.locator('[aria-current=page]').textContent()).toBe('全部')
})

/**
 * Fills in and sends the form but waits for no outcome, so that it also serves the attempts that
 * must fail. The code is read from the service just before it is needed.
 */
async function signIn(board: Board, page: Page, password: string): Promise<void> {
  await page.getByRole('tab', { name: '账号登录' }).click()
  await page.getByPlaceholder('手机号码 / 邮箱').fill(teacher.account)
  await page.getByPlaceholder('密码').fill(password)
  await page.getByPlaceholder('验证码').first().fill(String(await board.switch('loginCode')))
  await page.getByRole('button', { name: '登录', exact: true }).click()
}

it.each(['Windows', 'QT'] as const)('leads from the school space to the school’s own systems, once for a double click: %s', async (kind) => {
  const board = await openBoard()
  const page = await board.open('webmine', kind, '#/school-space')
  await page.getByRole('button', { name: '校本资源' }).dblclick()
  await page.getByRole('button', { name: /学校综合管理后台/ }).click()
  // Only the Windows host leads to the device's own browser.
  const openAddresses = async () => (kind === 'Windows' ? (await board.host(kind)).opened : board.context.pages().slice(1).map((tab) => tab.url()))
  // Two entries for three clicks: the double click may open the resources only once. Outside
  // Windows the addresses are those of the context's further tabs, without the first, which is the
  // app itself.
  await expect.poll(openAddresses).toEqual([expect.stringContaining('//school-resources.'), expect.stringMatching(/\/Home$/)])

  await page.getByRole('link', { name: '集体备课' }).click()
  await page.getByText('你暂未加入集体备课，请联系管理员添加。').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('link', { name: '教师空间' }).click()
  await page.getByText('你暂未加入教师空间，请联系管理员添加。').waitFor()
})
