/*
 * Uploads files through the pages of the cloud drive and checks both sides: what the teacher sees
 * in the upload list or the rows, and what the board has recorded as requests. Each test opens its
 * own board, which carries the faults, the accounts and the request log for that test. The usual
 * order is to set a fault or delay, choose a file, wait for a text that proves the stage reached,
 * and then compare folder, name and content. Where a later step needs a normal answer, the fault
 * either counts its times or is cleared first.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Page, Route } from 'playwright-core'
import { expect, it, onTestFinished } from 'vitest'
import { type Board, openBoard } from './support/Board.ts'

const megabyte = 1024 * 1024
/**
 * For expect.poll, which gives up after one second by default; sending megabytes or repeating a
 * save can take longer.
 */
const patiently = { timeout: 10_000 }

/** Takes a file from the disk, or one that the test makes. */
async function choose(page: Page, name: string, content?: string | Buffer): Promise<void> {
  // The wait for the chooser has to begin before the click. The other way round, the event could
  // pass before anyone listens, and the test would hang.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '本地上传' }).click()])
  // Without content the name is a path on the disk. With content the file exists in memory alone,
  // and a string becomes its UTF-8 bytes.
  await chooser.setFiles(content === undefined ? name : { name, mimeType: '', buffer: Buffer.from(content) })
}

const panel = (page: Page) => page.getByRole('region', { name: '上传列表' })
/**
 * The name matches as a part of the text, so two uploads of one name both answer to it, and
 * callers tell them apart with nth.
 */
const task = (page: Page, name: string) => panel(page).getByRole('listitem').filter({ hasText: name })

/** What has come into the drive: folder, name and content of each file. */
async function readFiles(board: Board, page: Page): Promise<string[][]> {
  // A refused attempt stays in the log with its own status. Dropping it here means that a 500
  // followed by a good retry counts as one file.
  const added = (await board.requests('addUploadingResource')).filter(({ status }) => status === 200)
  const files = added.map(({ body }) => body as { resourceName: string; filePath: string; parentId: string })
  // The content is fetched from the registered address, so a wrong address or damaged bytes show
  // up here. Promise.all keeps the order in which the files were registered.
  return Promise.all(files.map(async ({ resourceName, filePath, parentId }) =>
    [parentId, resourceName, await page.evaluate(async (address) => (await fetch(address)).text(), filePath)]))
}

it('keeps both of two files with one name', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  await page.getByText('科学课').waitFor()
  await choose(page, '报告 (终稿).docx', '第一份')
  // The first upload must be finished before the folder changes, because the order of contents is
  // checked below.
  await task(page, '报告').getByText('上传完成').waitFor()
  await page.getByText('科学课').dblclick()
  await page.getByText('种子发芽记').waitFor()
  await choose(page, '报告 (终稿).docx', '第二份')
  // nth counts from zero, so this waits for the second finished entry; the first one alone would
  // match too early.
  await task(page, '报告').getByText('上传完成').nth(1).waitFor()
  // Had the second file overwritten the first at a shared address, both fetches would return 第二份.
  expect((await readFiles(board, page)).map(([, , content]) => content)).toEqual(['第一份', '第二份'])
  const { body } = (await board.requests('addUploadingResource'))[0]!
  // The address is percent-encoded, so it is decoded first. The space of the chosen name has
  // become an underscore, while the brackets stay: 报告 (终稿).docx ends as 报告_(终稿).docx.
  expect(decodeURIComponent((body as { filePath: string }).filePath)).toMatch(/\/drive\/报告_\(终稿\)\.docx$/)
})

it('takes a file before a slow host has handed over its teacher', async () => {
  const board = await openBoard()
  // The delay has to be in place before the page opens, for the file is chosen during that second.
  await board.changeHost('Windows', { answerDelayMs: 1000 })
  const page = await board.open('webmine', 'Windows')
  await choose(page, '早读.docx', '课')
  await page.getByText('科学课').waitFor()
  await task(page, '早读').getByText('上传完成').waitFor()
  expect(await readFiles(board, page)).toEqual([['', '早读', '课']])
})

it('cancels one of three uploads and finishes the others, into the folder where they began', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  await page.getByText('科学课').waitFor()
  // A file that arrives moves the folder away from under the pointer.
  for (const [path, delayMs] of [['一', 3000], ['二', 60_000], ['三', 3000]] as const) await board.fault({ path, delayMs })
  // Each buffer is filled with the repeated name of its file, so the three contents differ.
  for (const name of ['一.mp4', '二.mp4', '三.mp4']) await choose(page, name, Buffer.alloc(megabyte, name))
  await page.getByText('科学课').dblclick()
  await page.getByText('种子发芽记').waitFor()
  // The 60-second delay keeps this upload running until the press; a finished one could no longer
  // be cancelled.
  await task(page, '二.mp4').getByRole('button', { name: '取消' }).click()
  await panel(page).getByText('上传完成').nth(1).waitFor()
  // Sorted, because 一 and 三 have the same delay and may arrive in either order.
  expect((await readFiles(board, page)).map(([folder, name]) => `${folder}/${name}`).sort()).toEqual(['/一', '/三'])
  // The page now shows 科学课, but the uploads began one level above, so their rows must not turn up
  // here.
  expect(await page.locator('.row .name').allTextContents()).not.toContain('一')
})

it('shows a file on its way in its folder, also to a teacher who has looked elsewhere meanwhile', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  const rows = page.locator('.row')
  await page.getByText('科学课').waitFor()
  // Holds the transfer itself, so the row stays at 正在上传 during the change of filter and back.
  await board.fault({ path: '/files/', delayMs: 60_000 })
  await choose(page, '古诗朗诵.mp3', Buffer.alloc(megabyte))
  await rows.getByText('正在上传').waitFor()
  await page.getByRole('button', { name: 'PPT' }).click()
  // count answers at once without waiting, hence the poll until the filter has taken the row away.
  await expect.poll(() => rows.getByText('正在上传').count()).toBe(0)
  await page.getByRole('button', { name: '全部' }).click()
  await rows.filter({ hasText: '古诗朗诵' }).getByRole('button', { name: '取消' }).click()
  await expect.poll(() => rows.getByText('古诗朗诵').count()).toBe(0)

  // Without this the second upload would hang for 60 seconds as well. From here on the transfer is
  // quick and the registration is the slow step.
  await board.clearFaults()
  await board.fault({ path: 'addUploadingResource', delayMs: 1000 })
  await choose(page, '古诗朗诵.mp3', Buffer.alloc(megabyte))
  await page.getByRole('button', { name: 'PPT' }).click()
  await page.getByRole('button', { name: '全部' }).click()
  await rows.filter({ hasText: '古诗朗诵' }).getByText('上传完成').waitFor()
  // The list is loaded again while the file is being registered. One row means that the upload and
  // the stored file aren't both shown.
  expect(await rows.filter({ hasText: '古诗朗诵' }).count()).toBe(1)
})

it('tells when the service refuses an uploaded file, and puts it into the drive on a retry', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  await page.getByText('科学课').waitFor()
  // Limited to one request, so the retry gets through without clearing the faults.
  await board.fault({ path: 'addUploadingResource', status: 500, times: 1 })
  await choose(page, '教案.docx', '课')
  await page.getByText('操作失败').waitFor()
  await task(page, '教案').getByText('上传失败').waitFor()
  await task(page, '教案').getByRole('button', { name: '重试' }).click()
  await task(page, '教案').getByText('上传完成').waitFor()
  await page.locator('.row', { hasText: '教案' }).waitFor()
  expect(await readFiles(board, page)).toEqual([['', '教案', '课']])
})

it.each([
  ['drive', '#/cloudSpace'],
  ['resource center', '#/resource-center/personal/cloud-space'],
])('keeps a file of the %s while the teacher looks elsewhere, and never gives it to the next teacher', async (place, route) => {
  const board = await openBoard()
  const lateCode: Route[] = []
  // The handler keeps the request and neither answers nor continues it, which leaves the page
  // waiting for this code. It must be set before the page opens. The void drops the number that
  // push returns.
  await board.context.route('**/assets/useImportResource*.js', (request) => void lateCode.push(request))
  const page = await board.open('webmine', 'Windows', route)
  await page.getByText('科学课').waitFor()
  const take = async (name: string) => {
    const button = page.getByRole('button', { name: place === 'drive' ? '本地上传' : '上传新文件' })
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button.click()])
    await chooser.setFiles({ name, mimeType: '', buffer: Buffer.from('课') })
  }
  const start = async (name: string) => {
    await take(name)
    // The page shows names without their extension: 听写.mp3 is looked for as 听写.
    await page.locator('main, .space, .drive').getByText(name.slice(0, -4)).first().waitFor()
  }
  // Changes the account in the host first and reads its state afterwards, so that the page is told
  // the user and tokens of the new teacher and not those of the last.
  const bring = async (account: string) => {
    await board.signIn('Windows', account)
    const { state } = await board.host('Windows')
    await board.run('Windows', 'webmine', 'update_userInfo', state.userInfo, state.oldToken, state.newToken)
  }
  // Takes in every registration, whatever its status, so even a refused attempt for the wrong
  // teacher would show.
  const recorded = async () => (await board.requests('addUploadingResource')).map(({ body }) => (body as { resourceName: string }).resourceName)

  // The next teacher comes while the code for uploads is still on its way.
  await take('成绩单.xls')
  await bring('13800000002')
  // The folder of the first teacher has gone, so the page has taken in the change before the held
  // code is let through.
  await expect.poll(() => page.getByText('科学课').count()).toBe(0)
  await Promise.all(lateCode.map((request) => request.continue()))
  await start('新老师.mp3')
  // 成绩单 was chosen by the teacher before and must be missing, although its code arrived only now.
  await expect.poll(recorded).toEqual(['新老师'])
  await bring('13800000001')
  await page.getByText('科学课').waitFor()

  // Three seconds keep 听写 on its way while the teacher visits the workbench and returns.
  await board.fault({ path: '/files/', delayMs: 3000 })
  await start('听写.mp3')
  // A change of the hash leaves the document loaded, and with it the running upload; a reload
  // would end it.
  const goTo = (hash: string) => page.evaluate((next) => { location.hash = next }, hash)
  await goTo('#/workbench/index')
  await page.getByText('家长会发言稿').first().waitFor()
  await goTo(route)
  await page.getByText('听写').first().waitFor()
  await expect.poll(recorded).toEqual(['新老师', '听写'])

  await start('朗读.mp3')
  await bring('13800000002')
  await expect.poll(() => page.getByText('科学课').count()).toBe(0)
  await board.clearFaults()
  await start('课件.mp3')
  // 朗读 was still held by the delay when the account changed, so it is dropped, while 课件 of the new
  // teacher goes through.
  await expect.poll(recorded).toEqual(['新老师', '听写', '课件'])
})

it('puts a file into the drive once, though the answer was lost or its credentials ended on the way', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  await page.getByText('科学课').waitFor()
  // The request breaks off once, so the page can't know whether the drive took the file.
  // Registering it again on the retry must not give a second row.
  await board.fault({ path: 'addUploadingResource', cut: 'middle', times: 1 })
  await choose(page, '试卷.pdf', '课')
  await task(page, '试卷').getByRole('button', { name: '重试' }).click()
  await task(page, '试卷').getByText('上传完成').waitFor()
  await board.switch('expireUploadCredentials')
  await choose(page, '答案.pdf', '课')
  await task(page, '答案').getByText('上传完成').waitFor()
  // Drops what the page held in memory, so the rows counted below don't come from the uploads just
  // watched.
  await page.reload()
  await page.locator('.row', { hasText: '答案' }).waitFor()
  // The first frame draws only the first six rows.
  await expect.poll(() => page.locator('.row', { hasText: '试卷' }).count()).toBe(1)
})

it('goes on in a plain browser where a closed window broke off', async () => {
  const board = await openBoard()
  const { state } = await board.host('Windows')
  // A plain browser has no host to ask, so the address carries the tokens.
  const address = `#/cloudSpace?token=${state.newToken}&oldSystemToken=${state.oldToken}`
  const page = await board.open('webmine', 'Browser', address)
  await page.getByText('科学课').waitFor()
  const folder = await mkdtemp(join(tmpdir(), 'drive-'))
  // Runs after a failed test too, so the 12 megabytes don't stay on the disk.
  onTestFinished(() => rm(folder, { recursive: true }))
  const video = join(folder, '长视频.mp4')
  await writeFile(video, Buffer.alloc(12 * megabyte, '0123456789'))
  // Parts one and two pass and the third hangs, which leaves the upload broken off at a known
  // place.
  await board.fault({ path: 'partNumber=3', delayMs: 60_000 })
  await choose(page, video)
  const parts = async () => (await board.requests('/files/')).filter(({ query, status }) => query.partNumber && status === 200).length
  await expect.poll(parts, patiently).toBe(2)
  expect(await board.requests('addUploadingResource')).toEqual([])
  const asked = page.waitForEvent('dialog')
  // The reload can't go on until its dialog is answered, so awaiting it alone would block.
  // Listening has to start first for the same reason.
  await Promise.all([page.reload(), asked.then((dialog) => dialog.accept())])
  expect((await asked).type()).toBe('beforeunload')
  await board.clearFaults()
  await page.getByText('科学课').waitFor()
  await choose(page, video)
  await panel(page).getByText('上传完成').waitFor()
  // The digits take one byte each, so the length of the text equals the size of the file.
  expect((await readFiles(board, page))[0]![2]).toHaveLength(12 * megabyte)
  // Counted over both attempts: two parts before the reload and one after it. Starting again from
  // the beginning would give five.
  expect(await parts()).toBe(3)
})

it.each(['Windows', 'Android'] as const)('saves the file of the %s host into the chosen folder', async (kind) => {
  const board = await openBoard()
  // A line has 8 characters but 22 bytes in UTF-8, together 24,000 characters and 66,000 bytes.
  // Pieces cut by bytes can therefore split a character, and the comparison at the end would show
  // it.
  const text = '板书：水的循环\n'.repeat(3000)
  await board.changeHost(kind, { fileToSave: { name: '板书.txt', text } })
  const page = await board.open('webmine', kind, '#/cloudSpace/saveMyCloudDisk')
  await page.getByText('科学课').dblclick()
  await page.getByText('暂无文件').waitFor()
  await board.fault({ path: 'addUploadingResource', status: 500, times: 1 })
  await page.getByRole('button', { name: '保存' }).click()
  await page.getByText('保存失败').waitFor()
  // Closing after a failure would take the retry away from the teacher.
  expect(await board.calls(kind, 'closePop')).toEqual([])
  await page.getByRole('button', { name: '重试' }).click()
  await expect.poll(() => board.calls(kind, 'closePop'), patiently).toHaveLength(1)
  // The first argument is the folder that the page named to the host. The file must be registered
  // in that same one.
  const [folder] = (await board.calls(kind, 'startTransferFile'))[0]!
  expect(Number(folder)).toBeGreaterThan(0)
  expect(await readFiles(board, page)).toEqual([[folder, '板书', text]])
})

it('puts what a host sends for the own drive there, whatever drive it names, and tells so wherever the teacher is by then', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/cloudSpace/saveMyCloudDisk')
  await page.getByText('科学课').waitFor()
  // The delay gives time to leave the page before the file is saved.
  await board.fault({ path: 'addUploadingResource', delayMs: 1000, times: 1 })
  // The content travels as base64, and readFiles must find it decoded as H2O.
  await board.run('Windows', 'webmine', 'receive_file_chunk_v2', 'board-1', '板书.txt', 0, btoa('H2O'), 1, '', 'null')
  await page.getByText('正在保存中').waitFor()
  await page.evaluate(() => { location.hash = '#/cloudSpace/saveNetDrive?bizType=2' })
  await page.getByText('教学资料').waitFor()
  await page.getByText('保存成功').waitFor()
  expect(await readFiles(board, page)).toEqual([['', '板书', 'H2O']])
})
