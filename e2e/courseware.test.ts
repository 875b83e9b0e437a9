/*
 * Creates courseware from a template or a blank page and follows it to its end: handed to a host,
 * or downloaded in a plain browser. The checks read the calls that the board recorded for the host
 * and the body of addOrEditResource, besides what the page shows. The last test lets one page fail
 * in three ways and then succeed, so each step there relies on the faults of the step before being
 * cleared.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

const dialog = (page: Page) => page.getByRole('dialog')

it.each(['Windows', 'QT'] as const)('opens new courseware from a template on the whiteboard: %s', async (kind) => {
  const board = await openBoard()
  const center = await board.open('webmine', kind, '#/resource-center/personal')
  await center.getByRole('button', { name: '公开课素材' }).click()
  await center.getByText('暂无文件').waitFor()
  await center.getByRole('button', { name: '新建课件' }).click()
  await center.getByRole('menuitem', { name: '课件' }).click()
  await expect.poll(async () => (await board.host(kind)).opened).toHaveLength(1)

  const page = await board.context.newPage()
  // The test opens the address that the host was asked to open. Both pages share one context,
  // which lets the first hear of the new file.
  await page.goto((await board.host(kind)).opened[0]!)
  await page.getByRole('textbox').fill('荷花')
  await page.getByRole('button', { name: '古风' }).click()
  await expect.poll(() => page.locator('.card').allInnerTexts().then((texts) => texts.length)).toBe(3)
  await page.getByRole('button', { name: '水墨远山' }).dblclick()
  await dialog(page).getByText('创建成功，正在打开备课...').waitFor()

  // The host has loaded the file when it shows its name.
  await expect.poll(async () => (await board.host(kind)).handovers).toMatchObject([{ call: 'getFileDownloadUrl', text: '荷花' }])
  expect((await board.calls(kind, 'getFileDownloadUrl')).map(([, , name, id]) => [name, id])).toEqual([['荷花', expect.stringMatching(/^velmo-\d+$/)]])
  // The window with the folder hears of it.
  await center.getByRole('button', { name: '荷花', exact: true }).waitFor()
})

it('saves blank courseware in a plain browser, and is ready for the next', async () => {
  const board = await openBoard()
  const { state } = await board.host('Windows')
  const page = await board.open('webmine', 'Browser', `#/courseware/create?token=${state.newToken}&oldSystemToken=${state.oldToken}`)
  // The download can begin during the click, so the wait for it starts first.
  const [download] = await Promise.all([page.waitForEvent('download'), page.getByRole('button', { name: '新建空白模板' }).click()])
  expect(download.suggestedFilename()).toMatch(/^未命名课件-\d{14}\.pptx$/)
  await dialog(page).waitFor({ state: 'hidden' })
  const body = (await board.requests('addOrEditResource'))[0]?.body as Record<string, unknown>
  expect(body).toMatchObject({ resourceType: 3, fileSuffix: '.pptx', previewList: [{ filePath: expect.stringMatching(/\/[\da-f]{64}\.png$/) as string, remark: '' }] })
  // toMatchObject passes over additional keys, so a parentId would go unnoticed without this
  // check.
  expect(Object.keys(body)).not.toContain('parentId')
})

it('creates nothing without its files, tells so, and lets the teacher try again', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/courseware/create')
  const choose = () => page.getByRole('button', { name: '黑板课堂' }).click()

  await board.fault({ path: 'blackboard.pptx', status: 404 })
  await choose()
  await page.getByRole('alert').waitFor()
  // The dialog covers the page while it works and must go after a failure, or the next press
  // couldn't reach the template.
  await dialog(page).waitFor({ state: 'hidden' })
  await board.clearFaults()

  // A storage that never answers doesn't keep the page covered.
  await page.clock.install()
  await board.fault({ path: 'blackboard.pptx', delayMs: 60_000 })
  // Made before the press and awaited after it: the clock may move only once the request is out,
  // or the time limit wouldn't be running yet.
  const asked = page.waitForRequest(/blackboard\.pptx/)
  await choose()
  await asked
  // Runs 31 seconds of the page's timers at once. The answer is held for 60 seconds outside the
  // page, so only the page's own limit can close the dialog.
  await page.clock.runFor(31_000)
  await dialog(page).waitFor({ state: 'hidden' })
  await board.clearFaults()

  // While the files are on their way their voucher ends, and there is no other.
  await board.fault({ path: '/files/teachers', delayMs: 3000 })
  // The earlier attempts may have asked for vouchers too, so the next one is told by the count
  // going up by one.
  const vouchers = (await board.requests('fileUploadCheck')).length
  await choose()
  await expect.poll(() => board.requests('fileUploadCheck')).toHaveLength(vouchers + 1)
  // The order matters: this attempt already has its voucher and its files are held for three
  // seconds. Only now does that voucher end, and asking for another fails.
  await board.fault({ path: 'fileUploadCheck', status: 500 })
  await board.switch('expireUploadCredentials')
  await dialog(page).waitFor({ state: 'hidden' })
  // Covers all three failed attempts: the missing file, the silent storage and the ended voucher.
  expect(await board.requests('addOrEditResource')).toEqual([])

  await board.clearFaults()
  await choose()
  await expect.poll(() => board.calls('Windows', 'getFileDownloadUrl')).toHaveLength(1)
})
