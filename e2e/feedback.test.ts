/*
 * Tests the feedback form of the webtool, once for a teacher whose details come with the address
 * and once for somebody who is signed out. The address carries an encrypted record, the files go
 * through the page's own file chooser, and the report is read back from the requests that the
 * board has recorded. Refused and slow answers are set just before the step that shall meet them.
 */
import { encryptEcb } from '@teaching/ciphers'
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { appSettings } from '../platform/server/appSettings.ts'
import { allKinds, openBoard } from './support/Board.ts'

/**
 * Builds the address as the form expects it: the record as JSON, encrypted with the key from the
 * app's own settings, then percent-encoded twice, so that it is still encoded after one decoding.
 */
function address(record: object): string {
  const data = encryptEcb(JSON.stringify(record), appSettings('webtool').VITE_CREDENTIAL_KEY!)
  return `#/feedback?data=${encodeURIComponent(encodeURIComponent(data))}`
}

async function attach(page: Page, name: string): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '添加图片、视频或文件' }).click()])
  // The type and the content say nothing about the file, so the page has just the name to go by.
  await chooser.setFiles({ name, mimeType: 'application/octet-stream', buffer: Buffer.from('no video at all') })
}

const submit = (page: Page) => page.getByRole('button', { name: '提交' }).click()

it.each(allKinds)('reports a problem with attachments for a known teacher in %s', async (kind) => {
  const board = await openBoard({ viewport: { width: 640, height: 720 } })
  const page = await board.open('webtool', kind, address({ userId: 1001, versionNumber: '5.2.1' }))
  await page.getByText('王晓雨').waitFor()
  expect(await page.title()).toBe('问题反馈')
  expect(await page.getByLabel('联系人').count()).toBe(0)
  await submit(page)
  await page.getByText('请输入问题描述').waitFor()
  await page.getByLabel('问题描述').fill('没声')
  await submit(page)
  await page.getByText('长度在 3 到 200 个字符').waitFor()
  await page.getByLabel('问题描述').fill('投屏后没有声音')

  // An ending in capitals, no ending at all, and signs that have a meaning in an address or in a
  // list. Three files are the limit, after which the button for adding is gone.
  for (const name of ['a.AVI', 'README', '截图 #3, 100%.txt']) {
    await attach(page, name)
    await page.getByRole('button', { name: `查看 ${name}` }).waitFor()
  }
  expect(await page.getByRole('button', { name: '添加图片、视频或文件' }).count()).toBe(0)
  await page.getByRole('button', { name: '删除 README' }).click()

  await board.fault({ path: '/addFeedback', body: { code: 1, msg: '今天的反馈次数已用完' }, times: 1 })
  await submit(page)
  await page.getByText('今天的反馈次数已用完').waitFor()
  // The refusal must leave the form filled, as it is sent again without any change.
  await submit(page)
  await page.getByText('您的反馈已提交，感谢您的参与！').waitFor()
  // The refused report was recorded too, so the last one is read.
  const report = (await board.requests('/addFeedback')).at(-1)!.body as Record<string, string>
  expect(report).toMatchObject({ feedbackContent: '投屏后没有声音', userId: 1001, contacts: '王晓雨', contactWay: '13800000001', versionNumber: '5.2.1', firmware: '' })
  // The paths are joined by commas, so a comma within a name has to be encoded: 截图 #3, 100%.txt
  // ends as 截图 %233%2C 100%25.txt. The split then gives two parts. The thirteen digits before each
  // name differ from run to run and are replaced by T.
  const files = report.filePaths!.split(',')
  expect(files.map((file) => file.replace(/\d{13}/, 'T').split('/').pop())).toEqual(['T_a.AVI', 'T_截图 %233%2C 100%25.txt'])
  expect(await page.evaluate((all) => Promise.all(all.map(async (file) => (await fetch(file)).text())), files)).toEqual(['no video at all', 'no video at all'])
})

it('takes a report from somebody who is not signed in, and tells of a file that could not be sent', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  await board.signOut('Windows')
  await board.switch('useUploadGateway', true)
  const page = await board.open('webtool', 'Windows', '#/feedback')
  await page.getByLabel('问题描述').fill('无法登录')
  await page.getByLabel('联系人').fill('李老师')
  // Enter in this field must not send the form. A report sent here would be the first one recorded
  // and would lack the contact checked below.
  await page.keyboard.press('Enter')
  await page.getByLabel('联系方式').fill('li@school.test')
  expect(await board.requests('/getOSSOptions')).toEqual([])

  await board.fault({ path: '/services/gateway/files', body: { state: '2', code: 'FULL' }, times: 1 })
  await attach(page, 'login.txt')
  await page.getByText('操作失败!').waitFor()
  // The answer is held back for a minute, so the upload is surely still running when it is
  // cancelled.
  await board.fault({ path: '/services/gateway/files', delayMs: 60_000, times: 1 })
  await attach(page, 'login.txt')
  await page.getByRole('button', { name: '取消上传' }).click()
  await attach(page, 'login.txt')
  await page.getByRole('button', { name: '查看 login.txt' }).waitFor()
  await submit(page)
  await page.getByText('您的反馈已提交，感谢您的参与！').waitFor()
  // The path may hold no comma, so of three attempts just the last one is in the report.
  expect((await board.requests('/addFeedback'))[0]!.body).toMatchObject({ userId: '', contacts: '李老师', contactWay: 'li@school.test', filePaths: expect.stringMatching(/^[^,]+_login\.txt$/) as string })
  expect(await board.calls('Windows', 'LoginFailure')).toEqual([])
})
