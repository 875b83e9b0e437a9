/*
 * Plays a teacher's work on the cloud drive pages of webmine and checks both what the page shows
 * and what reached the host and the drives. Each test opens a board of its own, and sets its
 * limits, sign-outs and faults before the click that is to meet them. Clicks and messages go
 * through the page, while the board answers which host calls, opened addresses and requests came
 * of them. Names are read from the list without waiting, so some visible text or a poll has to
 * come first.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, openBoard } from './support/Board.ts'

const patiently = { timeout: 15_000 }
const fileNames = (page: Page) => page.locator('.row .name').allTextContents()

/**
 * Uses the board's own browser context and returns the page still open, so that the caller can
 * wait for the outcome.
 */
async function allow(board: Board, address: string, account: string): Promise<Page> {
  const site = await board.context.newPage()
  await site.goto(address)
  await site.getByRole('button', { name: account }).click()
  await site.getByRole('button', { name: 'Allow' }).click()
  return site
}

it.each(['Windows', 'Android'] as const)('binds a drive in the %s host, saves the board into it and finds it there', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const drives = await board.open('webmine', kind, '#/cloudSpace/netDrive?bizType=2')
  await drives.getByText('教学资料').waitFor()
  expect(await drives.getByRole('button', { name: '关闭' }).count()).toBe(kind === 'Android' ? 0 : 1)
  // The double click must count as one: a single opened address and a single host call are
  // expected below.
  await drives.getByRole('button', { name: '添加云盘' }).dblclick()
  await expect.poll(async () => (await board.host(kind)).opened).toHaveLength(1)
  expect(await board.calls(kind, kind === 'Android' ? 'cloudStorageAuthorization' : 'googleLogin')).toHaveLength(1)
  const site = await allow(board, (await board.host(kind)).opened[0]!, '家里的网盘')
  await site.getByText('授权成功').first().waitFor()

  // The name holds a space, "#" and "%", which mean something else in an address. The text has 8
  // characters a line but 22 bytes in UTF-8, so 24,000 characters are 66,000 bytes, and a size
  // counted in characters would be wrong.
  await board.changeHost(kind, { fileToSave: { name: '今日 #1 (50%).txt', text: '板书：水的循环\n'.repeat(3000) } })
  const saving = await board.open('webmine', kind, '#/cloudSpace/saveNetDrive?bizType=2')
  await saving.getByRole('button', { name: '家里的网盘' }).first().click()
  await saving.getByText('备课', { exact: true }).dblclick()
  await saving.getByText('暂无文件').waitFor()
  await saving.getByRole('button', { name: '保存' }).click()
  await saving.getByText('保存成功').waitFor()
  // Counted once the success message shows: exactly one more call must follow, so the window
  // closes after the teacher could read it.
  const before = await board.calls(kind, 'closePop')
  await expect.poll(() => board.calls(kind, 'closePop'), patiently).toHaveLength(before.length + 1)

  // This page was loaded before the file was saved, so it has to read the drive again.
  await drives.reload()
  await drives.getByRole('button', { name: '家里的网盘' }).first().click()
  await drives.getByText('备课', { exact: true }).dblclick()
  await drives.getByText('今日 #1 (50%).txt').dblclick()
  await expect.poll(async () => (await board.host(kind)).handovers.map(({ text }) => text)).toEqual(['今日 #1 (50%).txt'])
})

it('tells success only when the drive has the file, and lets the teacher go on after a failure', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/cloudSpace/saveNetDrive?bizType=2')
  await page.getByText('教学资料').waitFor()
  await board.switch('limitNetDrives', { kind: 'baidu', quotaBytes: 0 })
  // Everything was sent long before the drive refuses the file.
  await board.fault({ path: 'pan-baidu-xpan/file', delayMs: 2500, times: 2 })
  await page.getByRole('button', { name: '保存' }).click()
  await page.getByText('文件上传失败').waitFor()
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
  // A closed window would take away the chance to try again, so the host must not have been asked
  // to close.
  expect(await board.calls('Windows', 'closePop')).toEqual([])
  expect(await page.getByRole('button', { name: '保存' }).isEnabled()).toBe(true)
})

it('starts over with the accounts of the same kind, and lapses a drive whose sign-in has ended', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/cloudSpace/netDrive?bizType=2')
  for (const folder of ['教学资料', '2026 秋', '语文', '单元复习']) await page.getByText(folder, { exact: true }).dblclick()
  await page.getByText('期末复习.pdf').waitFor()
  const trail = page.getByRole('main').getByRole('navigation')
  // Root and four folders make five places, but the trail has four items: the first two folders
  // fold into "...".
  expect(await trail.getByRole('listitem').allInnerTexts()).toEqual(['第三方网盘', '/\n...', '/\n语文', '/\n单元复习'])
  await trail.getByRole('button', { name: '第三方网盘' }).click()
  await page.getByText('教学资料').waitFor()

  // The root list is already on the page, so the ended sign-in is met only on opening the folder.
  await board.switch('signOutNetDrives', { kind: 'baidu' })
  await page.getByText('教学资料').dblclick()
  await page.getByText('登录已过期，请重新登录~').waitFor()
  await page.getByText('云盘已失效，请重新登录并绑定云盘').waitFor()
  expect(page.url()).toContain('bizType=2')
  await page.getByRole('button', { name: '晓雨的网盘' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确认' }).click()
  await expect.poll(() => page.getByText('晓雨的网盘').count()).toBe(0)
})

it('finds folders behind pages of files, and shows what was picked at Google', async () => {
  const board = await openBoard()
  const saving = await board.open('webmine', 'Windows', '#/cloudSpace/saveNetDrive?bizType=3')
  await saving.getByText('Science club').waitFor()
  expect((await fileNames(saving)).filter((name) => name.includes('.'))).toEqual([])

  const page = await board.open('webmine', 'Windows', '#/cloudSpace/netDrive?bizType=3')
  await page.getByText('Lesson 1 worksheet.docx').waitFor()
  // Without this the last step would prove nothing, as the file might have been listed before it
  // was picked.
  expect(await fileNames(page)).not.toContain('Animals around us.pptx')
  await page.getByRole('button', { name: '从我的资源添加' }).click()
  await page.getByRole('checkbox', { name: 'Animals around us.pptx' }).check()
  await page.getByRole('button', { name: 'Select' }).click()
  await expect.poll(async () => (await board.requests('getFileList')).length).toBeGreaterThan(3)
  await page.locator('.scroller').evaluate((list) => list.scrollTo(0, list.scrollHeight))
  await page.getByText('Animals around us.pptx').waitFor()
})

it('uploads a file of any name into the open folder, and stops it when asked', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'QT', '#/cloudSpace/netDrive?bizType=4')
  await page.getByText('板书').dblclick()
  await page.getByText('暂无文件').waitFor()
  const upload = async (size: number) => {
    // Listening starts before the click, or the chooser could open unheard.
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: '本地上传' }).click()
    await (await chooser).setFiles({ name: 'a#b?c%.txt', mimeType: 'text/plain', buffer: Buffer.alloc(size, 'a') })
  }
  await upload(0)
  await page.getByText('文件为空，请重新选择~').waitFor()
  // Holds the first session back for 3 seconds, so that there is still an upload to cancel. The
  // next one runs undelayed.
  await board.fault({ path: 'createUploadSession', delayMs: 3000, times: 1 })
  await upload(6_000_000)
  await page.getByRole('button', { name: '取消上传' }).click()
  await page.getByText('上传已取消').waitFor()
  expect(await page.getByText('文件上传失败').count()).toBe(0)
  await upload(6_000_000)
  await page.getByText('文件上传成功').waitFor()
  // Just one name: neither the empty nor the cancelled upload left an entry.
  await expect.poll(() => fileNames(page)).toEqual(['a#b?c%.txt'])
})
