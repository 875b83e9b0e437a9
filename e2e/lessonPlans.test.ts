/*
 * Takes lesson plans through writing, saving, printing, teaching and sharing, and ends with shared
 * courseware and the question bank. Plans are either typed into a new editor page or put into
 * storage with ready content and opened by their id. Faults delay or refuse requests whose path
 * fits, and the lists of server requests and host calls show what really went out. Those lists
 * grow during a test, so steps compare a count taken before with one taken after. Saves, prints
 * and uploads run on after the click that starts them, which is why the checks poll or wait for a
 * visible sign.
 */
import { join } from 'node:path'
import { devices, type Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, openBoard } from './support/Board.ts'
import { clickText } from './support/clickText.ts'
import { copy, paste } from './support/clipboard.ts'
import { compose } from './support/compose.ts'
import { planText } from './support/planText.ts'
import { pressTwice } from './support/pressTwice.ts'

/**
 * Builds an inline card in the form in which plans are stored. The value is JSON, percent-encoded
 * so that its quotes and angle brackets cannot end the attribute: a status of done becomes
 * data:%7B%22status%22%3A%22done%22%7D. The name goes in as it is and must be a plain word.
 */
const card = (name: string, value: object) => `<card type="inline" name="${name}" value="data:${encodeURIComponent(JSON.stringify(value))}"></card>`

/** A new plan saves itself; answers the address under which it opens again. */
async function writePlan(board: Board, text: string): Promise<{ page: Page; route: string }> {
  const page = await board.open('webtool', 'Windows', '#/editor')
  // Later saves report CreateSuccess too, so the exact count of one holds only on a board where no
  // plan has been saved yet. Call this helper once and first.
  await expect.poll(() => board.calls('Windows', 'CreateSuccess')).toHaveLength(1)
  const [id] = (await board.calls('Windows', 'CreateSuccess'))[0]!
  // The typing comes after the first save, so the text may not be stored yet when the helper
  // returns. Tests that need it on the server save again.
  await planText(page).click()
  await page.keyboard.type(text)
  return { page, route: `#/editor?id=${String(id)}&userId=1001` }
}

/** A click counts only once the save before it is over. */
const startSave = (page: Page) => page.locator('.sync').filter({ hasText: /^\s*同步\s*$/ }).click()

/**
 * Returns after the click, not after the download. Callers watch the sync sign or the
 * BeginDownload calls to learn how it ended.
 */
async function savePdf(page: Page): Promise<void> {
  await page.getByRole('button', { name: '文件' }).click()
  await page.getByText('保存到本地').click()
}

async function save(board: Board, page: Page): Promise<void> {
  // The count is taken before the click, or a quick save could already be in it. After the
  // creation of a plan it is 1, and the save is over at 2. The match is exact, so another save in
  // between would make the wait fail.
  const { length } = await board.calls('Windows', 'CreateSuccess')
  await startSave(page)
  await expect.poll(() => board.calls('Windows', 'CreateSuccess')).toHaveLength(length + 1)
}

/** No sign in it is a mark for bold, italic or highlighted text. */
const sums = '5 * 3 * 2 = 30，小明有 __ 个苹果，吃了 __ 个，还有 _ 个，3 + 2 == 5 , 5 == 2+3'

it('keeps every word when the storage fails during a save, and when the host asks during another', async () => {
  const board = await openBoard()
  const { page, route } = await writePlan(board, '认识几分之一')
  // As fast as the keys come.
  await page.keyboard.press('Enter')
  await page.keyboard.type(sums)
  // Refuses the upload of the PDF but not the saving of the text. CreateSuccess must therefore
  // still come, along with the message that the PDF failed.
  await board.fault({ path: '/files/', status: 503 })
  await save(board, page)
  await page.getByText('PDF生成失败').waitFor()
  // The PDF of before would pass for the plan of now.
  await savePdf(page)
  // Sees the attempt begin and end before counting. A look straight after the click would find no
  // download in any case and prove nothing.
  await page.locator('.sync.running').waitFor()
  await page.locator('.sync.running').waitFor({ state: 'detached' })
  expect(await board.calls('Windows', 'BeginDownload')).toHaveLength(0)
  await board.clearFaults()
  const again = await board.open('webtool', 'Windows', route)
  // The page reads the plan from storage, and the exact match shows that no asterisk, underscore
  // or equals sign was turned into formatting.
  await again.getByText(sums, { exact: true }).waitFor()
  await clickText(again.getByText('认识几分之一'))
  await again.keyboard.press('Home')
  await again.keyboard.type('一、')
  await again.getByText('一、认识几分之一').waitFor()

  // Holds one save for 1.5 seconds, so that the second piece of text is typed while the first is
  // still on its way. The held request cannot contain that piece; the host's call below has to
  // store it.
  await board.fault({ path: 'addOrEditTeachingPlan', delayMs: 1500, times: 1 })
  await clickText(again.getByText('认识几分之一'))
  await again.keyboard.press('End')
  await again.keyboard.type('，先分一张饼')
  await again.locator('.sync').click()
  await again.locator('.sync.running').waitFor()
  await again.keyboard.press('End')
  await again.keyboard.type('，再比1/3')
  // The page offers this function to its host. The evaluation waits for the returned promise, so
  // the plan is opened again only after the function has finished.
  await again.evaluate(() => (window as unknown as { syncData(): Promise<void> }).syncData())
  const last = await board.open('webtool', 'Windows', route)
  await last.getByText('认识几分之一，先分一张饼，再比1/3').waitFor()
})

it('sends a refused picture again, and stores the text while one is still on its way', async () => {
  const board = await openBoard()
  const { page } = await writePlan(board, '春天的校园')
  await board.fault({ path: '/files/', status: 403 })
  // The wait for the file chooser must be in place before the click that opens it, hence both
  // start together. In the other order the event could pass unseen.
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('图片').click()])
  await chooser.setFiles(join(import.meta.dirname, '../platform/server/seed/resources/spring-campus.jpg'))
  await page.getByText('上传失败').waitFor()
  await board.clearFaults()
  // Five seconds for a single upload: the save that follows meets a picture that is still
  // uploading. The limit of 15 seconds further down leaves room for this.
  await board.fault({ path: '/files/', delayMs: 5000, times: 1 })
  await page.getByRole('button', { name: '重新上传' }).click()
  await startSave(page)
  // Bodies hold the plan percent-encoded. The filter drops the request that created the plan,
  // which went out before the words were typed.
  const texts = async () => (await board.requests('addOrEditTeachingPlan'))
    .map(({ body }) => decodeURIComponent((body as { parsingContent: string }).parsingContent))
    .filter((text) => text.includes('校园'))
  // Exactly two saves are expected, though the test presses once: the first with the picture
  // marked as uploading, the second, sent by the page itself, with the finished picture and its
  // stored address.
  await expect.poll(texts, { timeout: 15_000 }).toEqual([expect.stringMatching(/春天的校园.*"uploading"/), expect.stringMatching(/春天的校园.*"done".*\/files\//)])
  // Its arrival is no step of the teacher's, or nobody could take back what came before.
  await page.getByLabel('撤销').click()
  // One undo has to remove the picture. Had the end of the upload become a step of its own, this
  // press would only have taken back that change and the card would remain.
  await page.locator('[data-card=image]').waitFor({ state: 'detached' })
})

/**
 * Makes a small picture that lies within the markup itself, so a plan with it has something to
 * upload as soon as it is opened or pasted. The colour makes the pictures differ. btoa takes
 * Latin-1 characters only, so the colour must be a plain word.
 */
const drawing = (colour: string) => `<img src="data:image/svg+xml;base64,${btoa(`<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40"><rect width="60" height="40" fill="${colour}"/></svg>`)}">`

it('opens and pastes texts with several pictures, and goes back and forth over their uploads', async () => {
  const board = await openBoard()
  const { id } = await board.switch('writePlan', { content: `<p>观察${drawing('red')}</p><p>比较${drawing('blue')}</p>` }) as { id: number }
  const page = await board.open('webtool', 'Windows', `#/editor?id=${id}&userId=1001`)
  // Counts pictures whose source is already a stored file; those still inside the text don't
  // match. The number goes from 2 after opening to 4 after pasting and 6 after the redo.
  const stored = page.locator('[data-card=image] img[src*="/files/"]')
  await expect.poll(() => stored.count()).toBe(2)
  await planText(page).click()
  await paste(page, { 'text/html': `<p>再看${drawing('green')}</p><p>再比${drawing('grey')}</p>` })
  await expect.poll(() => stored.count()).toBe(4)

  await board.fault({ path: '/files/', delayMs: 1000, times: 2 })
  // The same file is chosen twice, and both choices must become pictures of their own. The fault
  // above slows exactly these two uploads.
  const campus = join(import.meta.dirname, '../platform/server/seed/resources/spring-campus.jpg')
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('图片').click()])
  await chooser.setFiles([campus, campus])
  // The second progress bar proves that both uploads are running before the undo. One undo then
  // has to remove both cards.
  await page.locator('[data-card=image] progress').nth(1).waitFor()
  await page.getByLabel('撤销').click()
  await page.locator('[data-card=image] progress').first().waitFor({ state: 'detached' })
  // Two uploads from opening, two from pasting and two from choosing make six. The last two count
  // although their cards have been undone, and the redo must show them as stored, not as still
  // running.
  await expect.poll(async () => (await board.requests('/files/')).filter(({ method }) => method === 'PUT').length).toBe(6)
  await page.getByLabel('重做').click()
  await expect.poll(() => stored.count()).toBe(6)
  // A text that changes by itself would never count as saved.
  await save(board, page)
  // Right after a finished save the host asks for another. With no change in the text no request
  // may follow, so the count stays as it is.
  const { length } = await board.requests('addOrEditTeachingPlan')
  await page.evaluate(() => (window as unknown as { syncData(): Promise<void> }).syncData())
  expect(await board.requests('addOrEditTeachingPlan')).toHaveLength(length)
})

/** How dark the first and last rows of pixels are on each sheet of a PDF, from 0 to 255: letters that are cut through are black. */
async function darkestEdges(address: string): Promise<number[]> {
  // Runs inside the page, where it is sent as source text. It may therefore use its argument and
  // what browsers offer, but nothing from this module.
  const bytes = new Uint8Array(await (await fetch(address)).arrayBuffer())
  // This decoding gives one character for each byte, so a position found in the text is also a
  // position in the bytes. With UTF-8 the picture data would shift the positions.
  const text = new TextDecoder('latin1').decode(bytes)
  // Finds the JPEG streams by their dictionary: the length first, the filter last, then the start
  // of the stream. The data begins right behind the match and runs for the stated length. A PDF
  // that orders these entries otherwise yields no pictures.
  const pictures = [...text.matchAll(/\/Length (\d+)\s+\/Filter \/DCTDecode\s+>>\s+stream\r?\n/g)].map((head) => {
    const start = head.index + head[0].length
    return new Blob([bytes.subarray(start, start + Number(head[1]))], { type: 'image/jpeg' })
  })
  return Promise.all(pictures.map(async (picture) => {
    const sheet = await createImageBitmap(picture)
    const context = new OffscreenCanvas(sheet.width, sheet.height).getContext('2d')!
    context.drawImage(sheet, 0, 0)
    // Takes four rows at the top and four at the bottom. The smallest value in them is the answer;
    // the opacity, stored among the colours, is 255 in a JPEG and so cannot lower it.
    const rows = [0, sheet.height - 4].map((y) => context.getImageData(0, y, sheet.width, 4).data)
    return Math.min(...rows.flatMap((row) => [...row]))
  }))
}

it('prints a long plan to its last line and with slow pictures, and the same inside the teacher space', async () => {
  const board = await openBoard()
  const line = '请同学们拿出准备好的圆形纸片，先对折一次，再说一说每一份是它的几分之几，并和同桌交换意见。'
  const picture = card('image', { src: '/services/pictures/questions/lotus.svg', status: 'done' })
  // The first paragraph holds the slow picture and the others the same sentence. The running
  // numbers, from 1 to 100, keep them apart.
  const lines = Array.from({ length: 100 }, (_, index) => `<p>${index + 1}. ${index ? line : picture}</p>`)
  // Nearly every plan has a row that is longer than a page.
  const content = `${lines.slice(0, 40).join('')}<table><tbody><tr><td>教学过程</td><td>${lines.slice(40, 70).join('')}</td></tr></tbody></table>`
  // The name contains a question mark and a slash, which a Windows file name cannot hold. The
  // check of the address below expects an underscore for each: Where did you go_ 1_2.pdf.
  const { id } = await board.switch('writePlan', { name: 'Where did you go? 1/2', content }) as { id: number }
  // Longer than the renderer waits.
  await board.fault({ path: 'lotus.svg', delayMs: 3500 })
  const page = await board.open('webtool', 'Windows', `#/editor?id=${id}&userId=1001`)
  await page.getByText('请同学们').first().waitFor()
  await save(board, page)
  // Presses for the PDF on the given page and returns the address that the host is told to
  // download. The calls of both apps land in one list, so the count is taken anew for each export,
  // and exports must run one after another.
  async function exportPdf(from = page): Promise<string> {
    const { length } = await board.calls('Windows', 'BeginDownload')
    await savePdf(from)
    await expect.poll(() => board.calls('Windows', 'BeginDownload')).toHaveLength(length + 1)
    return (await board.calls('Windows', 'BeginDownload')).at(-1)![0] as string
  }
  // Loads the file through the page, which can resolve its address. The creation date and the ID
  // differ between two prints of the same plan and are cut out to the end of their line; what
  // remains can be compared.
  const read = async (file: string) => (await page.evaluate(async (path) => (await fetch(path)).text(), file)).replace(/\/(CreationDate|ID).*/g, '')
  const address = await exportPdf()
  expect(address).toMatch(/_Where did you go_ 1_2\.pdf$/)
  await board.clearFaults()
  const pdf = await read(address)
  // Each sheet is a picture of twice its size. Together they hold all lines, whatever the height of the machine's fonts.
  const sheets = [...pdf.matchAll(/\/Width \d+\s+\/Height (\d+)/g)].map(([, height]) => Number(height) / 2)
  // Measures from the top of the first block to the bottom of the last one on the screen, as the
  // least height that the sheets must hold together.
  const linesHeight = await planText(page).evaluate((text) => {
    // Lines below the window have their real height only while they count as seen.
    text.parentElement!.style.setProperty('--out-of-sight', 'visible')
    return text.lastElementChild!.getBoundingClientRect().bottom - text.firstElementChild!.getBoundingClientRect().top
  })
  expect(sheets.length).toBeGreaterThan(1)
  const edges = await page.evaluate(darkestEdges, address)
  // Guards the next check as well. If no picture were found, the minimum of an empty list would be
  // Infinity and pass as bright enough; as there is more than one sheet, an empty list fails here.
  expect(edges).toHaveLength(sheets.length)
  // A letter cut by the edge of a sheet would bring values near 0. Anything lighter than 150 may
  // touch the edge.
  expect(Math.min(...edges)).toBeGreaterThan(150)
  expect(sheets.reduce((sum, height) => sum + height)).toBeGreaterThanOrEqual(Math.floor(linesHeight))

  const embedded = await board.open('webmine', 'Windows', `#/teach-plan/edit?id=${id}&userId=1001`)
  await embedded.locator('[data-card=image] img').waitFor()
  await save(board, embedded)
  // The plan printed by the other app has to be the same file, date and ID aside. Comparing first
  // and expecting true keeps two whole PDFs out of the failure message.
  expect(await read(await exportPdf(embedded)) === pdf).toBe(true)

  // The PDF goes when a copy of the plan is saved.
  await board.fault({ path: '.pdf', status: 404, times: 1 })
  // The missing file must not be offered again: the export prints anew and names another address.
  expect(await exportPdf()).not.toBe(address)
})

it('never saves an empty page over a plan that could not be loaded', async () => {
  const board = await openBoard()
  const { page, route } = await writePlan(board, '不能丢')
  await save(board, page)
  // Loading the plan fails, so the editor has no text of it. Pressing the sync button in that
  // state must not send a save.
  await board.fault({ path: 'shareResourceInfo', status: 500 })
  const before = await board.requests('addOrEditTeachingPlan')
  const broken = await board.open('webtool', 'Windows', route)
  await broken.locator('.sync').click()
  // A request that should not come can't be polled for, since the first look would already be
  // content. One second gives it the time to appear.
  await broken.waitForTimeout(1000)
  expect(await board.requests('addOrEditTeachingPlan')).toHaveLength(before.length)
})

it('stores what is typed before another plan takes the window', async () => {
  const board = await openBoard()
  const { page } = await writePlan(board, '先写这一份')
  // The PDF of this plan arrives while the next one is stored.
  await board.fault({ path: '/files/', delayMs: 500 })
  await board.fault({ path: 'addOrEditTeachingPlan', delayMs: 1000 })
  // While a save prints the text it stands on the page twice.
  const text = page.getByText('先写这一份').first()
  // Changes only the part behind the hash, so the window stays and the app itself swaps one plan
  // for another. The words leave the page, and going back must bring them from storage.
  await page.evaluate(() => { location.hash = '#/editor?new=' })
  await text.waitFor({ state: 'detached' })
  await page.goBack()
  await text.waitFor()
})

it('stores the plan by the first press after naming it, writes on in its text, and below a table at its end', async () => {
  const board = await openBoard()
  const cells = '<table><tbody><tr><td><p>环节</p></td></tr></tbody></table>'
  // The table is a card whose value carries its own markup, encoded as in the helper above, but of
  // the block type. It starts with a single row.
  const { id } = await board.switch('writePlan', { content: `<p>课文</p><card type="block" name="table" value="data:${encodeURIComponent(JSON.stringify({ rows: 1, cols: 1, html: cells }))}"></card>` }) as { id: number }
  const page = await board.open('webmine', 'Windows', `#/teach-plan/edit?id=${id}&userId=1001`)
  await page.getByRole('button', { name: '教案', exact: true }).click()
  // Typing right after the click replaces the name: the button is called 小数 afterwards, not 教案小数.
  await page.keyboard.type('小数')
  // The button is held down for 50 ms. Pressing it first takes the focus from the name field, and
  // the release that follows must still count as a click on it: one save, without a second press.
  await page.locator('.sync').click({ delay: 50 })
  await expect.poll(() => board.requests('addOrEditTeachingPlan')).toHaveLength(1)
  await page.getByRole('button', { name: '小数', exact: true }).click()
  await page.keyboard.type('分数')
  // Enter in the name leads to the start of the text. What is typed next lands before the first
  // word and makes 先读课文.
  await page.keyboard.press('Enter')
  await page.keyboard.type('先读')
  const { x: left, y: top } = (await page.getByText('先读课文').boundingBox())!
  // Moves the cursor away to the end, so that the words typed after the click can stand in front
  // only if the click has put it there.
  await page.keyboard.press('End')
  // A little beside the first letter.
  await page.mouse.click(left - 8, top + 10)
  await page.keyboard.type('一起')
  await page.getByText('一起先读课文').waitFor()
  const { x, y, width, height } = (await page.locator('.editor-content').boundingBox())!
  // Turns the line into a list item. A click far to the right of its last letter must still set
  // the cursor at the end of that line, where the full stop goes.
  await page.getByLabel('有序列表').click()
  await page.mouse.click(x + width - 20, top + 10)
  await page.keyboard.type('。')
  await page.getByText('一起先读课文。').waitFor()
  await page.getByRole('button', { name: '分数', exact: true }).waitFor()
  // Clicks near the lower edge of the sheet, below the table. A new line has to open there, and
  // the exact match shows that the words stand in it alone.
  await page.mouse.click(x + 100, y + height - 10)
  await page.keyboard.type('再写')
  await page.getByText('再写', { exact: true }).waitFor()
  await page.getByText('环节').click()
  // Two quick presses on inserting count twice and take the table from 1 row to 3. Two quick
  // presses on deleting count once and leave 2.
  for (const [tool, rows] of [['在下方插入行', 3], ['删除行', 2]] as const) {
    await pressTwice(page.getByTitle(tool, { exact: true }))
    await expect.poll(() => page.getByRole('row').count()).toBe(rows)
  }
  const last = page.getByRole('row').last()
  const row = (await last.boundingBox())!
  // The drag begins 8 pixels left of the table and ends in the middle of the row. What is typed
  // afterwards must go into that cell.
  await page.mouse.move(row.x - 8, row.y + row.height / 2)
  await page.mouse.down()
  await page.mouse.move(row.x + row.width / 2, row.y + row.height / 2, { steps: 3 })
  await page.mouse.up()
  await page.keyboard.type('小结')
  await last.getByText('小结', { exact: true }).waitFor()
  // The second drag begins outside on the right of the last row and ends in the first one, so the
  // cells of both rows are chosen.
  await page.mouse.move(row.x + row.width + 8, row.y + row.height / 2)
  await page.mouse.down()
  await page.getByRole('row').first().hover()
  await page.mouse.up()
  await expect.poll(() => page.locator('.selectedCell').count()).toBe(2)
})

async function writeBehind(page: Page, place: string, text: string): Promise<void> {
  // The place must match one element, as a click on several fails. The click finds the line and
  // End moves behind its last letter, wherever the click fell.
  await page.getByText(place).click()
  await page.keyboard.press('End')
  await page.keyboard.type(text)
}

it('loses no text of two windows, and puts no older PDF on a newer text', async () => {
  const board = await openBoard()
  const { id } = await board.switch('writePlan', { content: '<p>课文</p>' }) as { id: number }
  const route = `#/editor?id=${id}&userId=1001`
  const pages = [await board.open('webtool', 'Windows', route), await board.open('webtool', 'Windows', route)] as const
  const saves = async () => (await board.requests('addOrEditTeachingPlan')).map(({ body }) => body as { id?: string; resourceName: string; parsingContent: string; filePath: string })

  // Holds one upload for six seconds, which is the PDF of the first window. The second window
  // takes over the text, adds to it and finishes its own save in the meantime.
  await board.fault({ path: '/files/', delayMs: 6000, times: 1 })
  await writeBehind(pages[0], '课文', '一')
  await startSave(pages[0])
  await pages[1].getByText('课文一').waitFor()
  await writeBehind(pages[1], '课文', '二')
  await save(board, pages[1])
  const { filePath } = (await saves()).at(-1)!
  await pages[0].getByText('课文一二').waitFor()
  await pages[0].locator('.sync.running').waitFor({ state: 'detached' })
  // The late PDF shows 课文一, while the stored text is 课文一二. When its upload ends, the newest save
  // must still name the file of the second window.
  expect((await saves()).at(-1)!.filePath).toBe(filePath)

  await writeBehind(pages[0], '课文', '甲')
  await writeBehind(pages[1], '课文', '乙')
  // As a host does that closes its windows.
  await Promise.all(pages.map((page) => page.evaluate(() => (window as unknown as { syncData(): Promise<void> }).syncData())))
  const [first, second] = (await saves()).slice(-2)
  // Both windows have changed the same text, so one save keeps the plan's id and name. The other
  // goes out without an id, which makes it a new plan, and is named as a copy.
  expect([first!.id, first!.resourceName, second!.id, second!.resourceName]).toEqual([String(id), '教案', undefined, '教案（副本）'])
  // Takes the words from 课文 up to the next tag. Either window may come first, so the texts are
  // sorted: both end up stored, one with 甲 and one with 乙.
  expect([first, second].map((plan) => /课文.*?(?=<)/.exec(plan!.parsingContent)![0]).sort()).toEqual(['课文一二乙', '课文一二甲'])
})

/** As a host does that closes its windows. */
const storeByHost = (page: Page) => page.evaluate(() => (window as unknown as { syncData(): Promise<boolean> }).syncData())

it('keeps the text of a window that opens while another stores, and waits for none that has closed', async () => {
  const board = await openBoard()
  const { id } = await board.switch('writePlan', { content: '<p>课文</p>' }) as { id: number }
  const open = () => board.open('webtool', 'Windows', `#/editor?id=${id}&userId=1001`)
  const first = await open()
  await writeBehind(first, '课文', '甲')
  // The function inside the promise runs at once, so goOn is set before anybody calls it; the
  // exclamation mark tells the compiler so. Calling it lets the held request go.
  let goOn!: () => void
  const held = new Promise<void>((resolve) => { goOn = resolve })
  await first.route(/addOrEditTeachingPlan/, async (route) => {
    await held
    await route.continue()
  })
  // The wait is set up before the save begins. The save itself must not be awaited here, because
  // its request is held until goOn is called.
  const begun = first.waitForRequest(/addOrEditTeachingPlan/)
  const saves = [storeByHost(first)]
  await begun

  // Both windows open while the first save is held, so they load the plan without 甲. What they
  // write is based on that older text.
  const [closing, late] = [await open(), await open()]
  for (const page of [closing, late]) {
    await writeBehind(page, '课文', '乙')
    // The answer to the PUT request shows that the window has got as far as its upload. Only then
    // does one window close and the first save go on, so that both were truly in the middle of
    // storing.
    const printed = page.waitForResponse((answer) => answer.request().method() === 'PUT')
    const storing = storeByHost(page)
    if (page === late) saves.push(storing)
    else storing.catch(() => undefined)
    // A page that closes breaks off its evaluation. The promise of the closing window is therefore
    // caught and left out of the list, or its failure would end the test.
    await printed
  }
  await closing.close()
  goOn()
  expect(await Promise.all(saves)).toEqual([true, true])
  const stored = (await board.requests('addOrEditTeachingPlan')).map(({ body }) => body as { id?: string; parsingContent: string })
  // Two saves in all: the first window keeps the id, and the late one goes out without an id as a
  // plan of its own. The closed window stores nothing and holds nobody up.
  expect(stored.map((plan) => [plan.id, plan.parsingContent])).toEqual([[String(id), '<p>课文甲</p>'], [undefined, '<p>课文乙</p>']])
})

it('reads the plan of somebody else without leaving the lesson', async () => {
  const board = await openBoard()
  const portrait = '/services/pictures/teacher-1.svg'
  // The link asks to open in the same window, and the first picture lies on a local disk, which a
  // web page cannot show. The preview has to deal with both.
  const content = `<p><a href="${portrait}" target="_self">看图</a>${card('image', { src: 'file:///C:/1.png', status: 'done' })}${card('image-set', { lists: [portrait] })}</p>`
  const { id } = await board.switch('writePlan', { content }) as { id: number }
  const page = await board.open('webtool', 'Windows', `#/preview?id=${id}&userId=1001&isTeaching=true`)
  await page.getByText('图片无法显示').waitFor()
  // Waits until the picture is decoded. Before that it may have no height, and the test for being
  // cut would pass without a picture.
  const isCut = await page.locator('[data-card=image-set] img').evaluate(async (picture: HTMLImageElement) => {
    await picture.decode()
    return picture.clientHeight > picture.parentElement!.clientHeight
  })
  expect(isCut).toBe(false)
  // A new page must open although the link names its own window. The pen that is still there
  // afterwards shows that the lesson has not been left.
  await Promise.all([board.context.waitForEvent('page'), page.getByText('看图').click()])
  await page.getByText('智能笔').waitFor()
})

it.each([
  ['on its own page', 'webtool', '#/editor', 'Windows'],
  ['inside the teacher space', 'webmine', '#/teach-plan/edit', 'Android'],
] as const)('keeps a formula, a mind map and an attached file with the plan, and shows them again: %s', async (_place, app, route, kind) => {
  const board = await openBoard()
  const { id } = await board.switch('writePlan', { content: '<p>分数</p>' }) as { id: number }
  const open = () => board.open(app, kind, `${route}?id=${id}&userId=1001`)
  const page = await open()
  await clickText(page.getByText('分数'))
  await page.keyboard.press('End')
  // The frame is looked up anew at each use, so this one locator serves for all openings of the
  // formula page.
  const formula = page.frameLocator('#latex-iframe')
  // Presses undo or redo and waits for the number of formulas. Because one press has to reach that
  // number, it also shows that an insertion is a single step.
  async function step(tool: string, formulas: number): Promise<void> {
    await page.getByLabel(tool).click()
    await expect.poll(() => page.locator('[data-card=custom-formula]').count()).toBe(formulas)
  }
  // What follows within half a second is one step with the insertion.
  await page.route('**/formula/?*', (request) => setTimeout(() => void request.continue(), 600), { times: 1 })
  // Opens the formula page and cancels. The undo that follows must find no formula left over from
  // the broken-off insertion.
  await page.getByLabel('自定义公式').click()
  await formula.getByRole('button', { name: '取消' }).click()
  await page.locator('#latex-iframe').waitFor({ state: 'detached' })
  await step('撤销', 0)
  await page.getByLabel('自定义公式').click()
  await formula.getByRole('button', { name: '7', exact: true }).click()
  await formula.getByRole('button', { name: '确定' }).click()
  const insert = page.getByRole('button', { name: '插入公式' })
  await expect.poll(() => insert.isEnabled()).toBe(true)
  // What is written after the confirmation must not be left out.
  await formula.getByRole('button', { name: '8', exact: true }).click()
  // A change after the confirmation locks the insert button again until the formula is confirmed
  // anew. This is how the picture below comes to be named 78 and not 7.
  await expect.poll(() => insert.isEnabled()).toBe(false)
  await formula.getByRole('button', { name: '确定' }).click()
  await insert.click()
  await step('撤销', 0)
  await step('重做', 1)
  // Two presses choose the formula and not the word before it.
  await pressTwice(page.getByAltText('78'))
  await page.getByTitle('编辑', { exact: true }).waitFor()
  // Nothing of the letters stays behind.
  await compose(page, 'f', 'fen', '分母')
  // The character before the word must not be a small Latin letter, so the f and fen typed during
  // the composition are gone.
  await planText(page).getByText(/[^a-z]分母/).waitFor()
  await page.getByLabel('思维导图').dblclick()
  await page.getByLabel('全屏').click()
  await page.frameLocator('dialog iframe').getByRole('button', { name: '子主题' }).click()
  await page.keyboard.type('几分之一')
  await page.keyboard.press('Enter')
  await page.frameLocator('dialog iframe').getByText('几分之一').waitFor()
  await page.getByRole('button', { name: '保存并退出' }).click()
  async function attach(): Promise<void> {
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByLabel('本地附件').click()])
    await chooser.setFiles(join(import.meta.dirname, '../platform/server/seed/resources/swallow-plan.docx'))
  }
  // The first attachment is refused and the second goes through. The later clicks on the file name
  // need a single match, so the failed attempt must not leave another one.
  await board.fault({ path: '/files/', status: 403, times: 1 })
  await attach()
  await page.getByText('上传失败').waitFor()
  await attach()
  await page.getByText('swallow-plan.docx', { exact: true }).click()
  await page.getByTitle('预览', { exact: true }).click()
  await page.keyboard.press('Escape')
  // What is typed next stands behind the file, not in its place.
  await page.getByText('swallow-plan.docx', { exact: true }).click()
  await compose(page, 'k', 'ke', '课前')
  await page.keyboard.type('先读')
  // Text typed with the file chosen goes directly behind the file, before what already stands
  // there: 课前先读 becomes 请课前先读 and then 敬请课前先读. Neither the double click nor the change of view may
  // let it replace the file.
  await page.getByText('swallow-plan.docx', { exact: true }).dblclick()
  await page.keyboard.type('请')
  await page.getByText('swallow-plan.docx', { exact: true }).click()
  await page.getByTitle('视图预览').click()
  await page.keyboard.type('敬')
  await startSave(page)
  await page.locator('.sync').filter({ hasText: '同步完成' }).waitFor()

  // Opens the plan afresh, so everything checked from here on comes from storage and not from the
  // editor that made it.
  const again = await open()
  await again.getByAltText('78').waitFor()
  await again.getByText('敬请课前先读').waitFor()
  await again.frameLocator('[data-card=mind-map] iframe').getByText('几分之一').waitFor()
  await again.frameLocator('[data-card=custom-appendix] iframe').getByText('《燕子》导学案').waitFor()
})

it('draws Chinese words in a fraction sharp, and keeps the lines above chosen formulas in sight', async () => {
  const board = await openBoard()
  const { page } = await writePlan(board, '平均速度')
  await page.getByLabel('自定义公式').click()
  const formula = page.frameLocator('#latex-iframe')
  await formula.getByRole('button', { name: '\\frac □□', exact: true }).click()
  // The first step to the left leads from behind the fraction into its lower part. Two more steps
  // pass the two letters just put in, and the next round's step enters the upper part. So W总 ends
  // up below and W有 above.
  for (const word of ['W总', 'W有']) {
    await page.keyboard.press('ArrowLeft')
    await page.keyboard.insertText(word)
    for (let letter = 0; letter < 2; letter++) await page.keyboard.press('ArrowLeft')
  }
  await formula.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '插入公式' }).click()
  const picture = page.getByAltText('\\frac {W有}{W总}')
  await expect.poll(() => picture.getAttribute('src')).toContain('image/svg')

  await page.getByLabel('自定义公式').click()
  await formula.getByRole('button', { name: '□^2', exact: true }).click()
  // Goes back over the exponent into the empty base, where x makes the formula named in the check
  // below.
  for (let step = 0; step < 3; step++) await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('x')
  await formula.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '插入公式' }).click()
  // In a line of its own, the exponent would stand higher than the formula page has it.
  await expect.poll(() => page.getByAltText('{x}^{2}').getAttribute('src')).toContain('605%2C363')

  const edit = page.getByTitle('编辑', { exact: true })
  await picture.click()
  await edit.waitFor()
  // With the whole text chosen, the single formula is no longer the choice and its edit button has
  // to go.
  await page.keyboard.press('Control+a')
  await edit.waitFor({ state: 'detached' })
})

it('puts Chinese in the place of chosen words that end at a formula or with a link, and into a coloured word', async () => {
  const board = await openBoard()
  const content = `<p>面积是${card('math', { code: 'x^2', url: '' })}</p><p>看<a href="https://example.com">网页</a></p><p><span style="color: #f73859;">燕子</span></p>`
  const { id } = await board.switch('writePlan', { content }) as { id: number }
  const page = await board.open('webtool', 'Windows', `#/editor?id=${id}&userId=1001`)
  await clickText(page.getByText('面积是'))
  // The first round chooses the whole line with the formula at its end and leaves 新. The second
  // chooses the last letter of the link, so that 网页 becomes 网新.
  for (const keys of [['End', 'Shift+Home'], ['ArrowDown', 'End', 'Shift+ArrowLeft']]) {
    for (const key of keys) await page.keyboard.press(key, { delay: 50 })
    await compose(page, 'x', 'xin', '新')
  }
  // Before the last letter of a coloured word the cursor stays where it is.
  for (const key of ['ArrowDown', 'End', 'ArrowLeft']) await page.keyboard.press(key, { delay: 50 })
  for (const word of ['小', '飞']) await compose(page, 'x', 'xi', word)
  // The last line shows where the cursor stood: both words were composed between 燕 and 子, one
  // behind the other, and no letter was lost.
  await expect.poll(() => planText(page).getByRole('paragraph').allTextContents()).toEqual(['新', '看网新', '燕小飞子'])
})

it('parts and joins lines of a list by an on-screen keyboard, which tells of no keys', async () => {
  const board = await openBoard()
  const { id } = await board.switch('writePlan', { content: '<ol start="1" data-indent="0"><li>认字朗读</li><li>背诵</li></ol><table><tbody><tr><td>板书</td></tr></tbody></table><p>小结</p>' }) as { id: number }
  const page = await board.open('webtool', 'Android', `#/editor?id=${id}&userId=1001`)
  const keyboard = await page.context().newCDPSession(page)
  // Reports a key as on-screen keyboards do, with the code 229 and no name. The editor cannot tell
  // from the key what was meant and has to go by the text or the editing command that comes with
  // it.
  const press = (key: object) => keyboard.send('Input.dispatchKeyEvent', { type: 'keyDown', windowsVirtualKeyCode: 229, key: 'Unidentified', ...key })
  const lines = () => planText(page).getByRole('listitem').allTextContents()
  await clickText(page.getByText('认字朗读'))
  // Sets the cursor behind the second letter, so the line parts into 认字 and 朗读.
  for (const key of ['Home', 'ArrowRight', 'ArrowRight']) await page.keyboard.press(key)
  await press({ text: '\r', unmodifiedText: '\r' })
  await expect.poll(lines).toEqual(['认字', '朗读', '背诵'])
  await press({ commands: ['deleteBackward'] })
  await expect.poll(lines).toEqual(['认字朗读', '背诵'])
  // Chooses 朗读 and then the border to the next item. The line break replaces both, and two items
  // remain.
  for (const key of ['Shift+End', 'Shift+ArrowRight']) await page.keyboard.press(key, { delay: 50 })
  await press({ text: '\r', unmodifiedText: '\r' })
  await expect.poll(lines).toEqual(['认字', '背诵'])
  // Steps back to the end of 认字 and chooses nothing but the border between the items. The full
  // stop replaces it and so joins them into one.
  for (const key of ['ArrowLeft', 'Shift+ArrowRight']) await page.keyboard.press(key, { delay: 50 })
  await keyboard.send('Input.insertText', { text: '。' })
  await expect.poll(lines).toEqual(['认字。背诵'])
  await clickText(page.getByText('小结'))
  await page.keyboard.press('Home', { delay: 50 })
  // Deletes backwards at the start of the line behind a table. The line must survive with the
  // cursor in it, so that what is typed next reads 全课小结.
  await press({ commands: ['deleteBackward'] })
  await page.keyboard.type('全课')
  await planText(page).getByText('全课小结').waitFor()
})

it('chooses a table along with the lines around it by keyboard', async () => {
  const board = await openBoard()
  const { id } = await board.switch('writePlan', { content: '<p>目标</p><table><tbody><tr><td><p>认字</p></td></tr><tr><td><p>朗读</p></td></tr></tbody></table><p>小结</p>' }) as { id: number }
  const page = await board.open('webtool', 'Windows', `#/editor?id=${id}&userId=1001`)
  await clickText(page.getByText('目标'))
  // Two steps down have to take in both the table with its two rows and the last line, for after
  // deleting no text is left.
  for (const key of ['Home', 'Shift+ArrowDown', 'Shift+ArrowDown', 'Delete']) await page.keyboard.press(key)
  await expect.poll(() => planText(page).textContent()).toBe('')
  await page.keyboard.press('Control+z')
  await clickText(page.getByText('小结'))
  // The same from below: one step up crosses the table, and the start of the first line completes
  // the choice. The undo before it has brought back what was deleted.
  for (const key of ['End', 'Shift+ArrowUp', 'Shift+Home', 'Delete']) await page.keyboard.press(key)
  await expect.poll(() => planText(page).textContent()).toBe('')
})

it('keeps what could not be saved when the teacher goes back, and prints a plan behind the next page', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Android', '#/workbench')
  await page.getByText('《燕子》导学案').click()
  const text = page.getByText('春天来了，燕子回来了')
  await clickText(page.getByText('年级：'))
  await page.keyboard.press('End')
  await page.keyboard.type('春天来了，燕子回来了')
  // This fault stays until it is cleared. Going back tries to save, fails and asks; cancelling
  // must leave the teacher in the plan with the text still there.
  await board.fault({ path: 'addOrEditTeachingPlan', status: 500 })
  await page.goBack()
  await page.getByText('教案还没有保存').waitFor()
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByText('教案还没有保存').waitFor({ state: 'hidden' })
  expect(await text.isVisible()).toBe(true)

  // When the session has ended and a colleague signs in, the plan waits for its teacher.
  await board.clearFaults()
  await board.switch('expireTokens')
  // Sends the window the event of getting the focus and tells whether the question is visible at
  // that moment. Inside a poll the event is sent again with each look, so a reaction that comes
  // late is still seen.
  const isAsked = async () => {
    await page.evaluate(() => window.dispatchEvent(new Event('focus')))
    return page.getByText('教案还没有保存').isVisible()
  }
  await board.signIn('Android', '13800000002')
  await expect.poll(isAsked).toBe(true)
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByText('教案还没有保存').waitFor({ state: 'hidden' })
  await page.goBack()
  // With a colleague signed in, going back names the teacher whose plan is waiting. After that
  // teacher has signed in again the question has to disappear by itself.
  await page.getByText('王晓雨的教案还没有保存').waitFor()
  await board.signIn('Android')
  await expect.poll(isAsked).toBe(false)
  expect(await text.isVisible()).toBe(true)

  await page.getByRole('button', { name: '授课' }).click()
  await page.getByText('智能笔').waitFor()
  await page.goBack()
  await text.click()
  await page.keyboard.type('，')
  const saved = async () => (await board.requests('addOrEditTeachingPlan')).map(({ body }) => (body as { filePath: string }).filePath)
  // Remembers the PDF of the newest save. The workbench is already open when the last check
  // begins, so a save with another PDF must still come although the editor has been left.
  const before = (await saved()).at(-1)
  await page.goBack()
  await page.waitForURL(/workbench/)
  await expect.poll(async () => (await saved()).at(-1)).not.toBe(before)
})

it('takes pages of a courseware into a new plan, teaches from it and comes back to it', async () => {
  const board = await openBoard()
  const { page } = await writePlan(board, '先看课件')
  await page.getByRole('button', { name: '关联' }).click()
  await page.getByRole('button', { name: '关联课件' }).click()
  await page.getByRole('dialog').getByText('古诗三首').click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: '插入页面' }).first().click()
  // The inserted page gives the focus back to the text a little later. Typing before that would
  // not reach the plan.
  await page.locator('.ProseMirror-focused').waitFor()
  await page.keyboard.type('再分一分')
  await page.getByRole('button', { name: '授课' }).click()
  await page.getByText('智能笔').waitFor()
  await page.getByText('再分一分').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.locator('.sync').waitFor()
  await page.getByText('先看课件').waitFor()
  await page.locator('[data-card=image-set] img').waitFor()
  // Loads everything from storage again. The words typed behind the inserted page must be there
  // without the save button having been pressed.
  await page.reload()
  await page.getByText('再分一分').waitFor()
  const saved = await board.requests('addOrEditTeachingPlan')
  // A save without an id creates a plan. Exactly one may be found, or the way into the lesson and
  // back would have left a second plan behind.
  expect(saved.filter(({ body }) => !(body as { id?: string }).id)).toHaveLength(1)
})

it('lets the AI write about the last question, and says when no answer comes', async () => {
  const board = await openBoard()
  const { page } = await writePlan(board, '课题：')
  // Who has copied words for the question has them still selected.
  await page.keyboard.press('Shift+Home')
  await page.getByRole('button', { name: 'AI创作' }).click()
  const field = page.getByPlaceholder('输入知识点')
  const ask = async (question: string) => {
    await field.fill(question)
    await field.press('Enter')
  }
  // Breaks the first answer off in the middle. The page has to say so, and the next question must
  // work again.
  await board.fault({ path: '/v3.5/chat', cut: 'middle', times: 1 })
  await ask('小数')
  await page.getByText('暂时无法生成').waitFor()
  await ask('几分之一')
  // Follows the question before without waiting for its answer, so the two overlap. The tags in it
  // must come out as plain characters in the plan.
  await ask('<b>圆</b>')
  // Nothing more to ask: the answer on its way goes on.
  await field.press('Enter')
  await page.getByRole('button', { name: '插入教案' }).dblclick()
  // The heading has to remain although it was selected when the panel opened. Each line must match
  // one element, so a double click that inserted the answer twice would fail here.
  for (const line of ['课题：', '《<b>圆</b>》教学设计']) await planText(page).getByText(line, { exact: true }).waitFor()
  // The conversation outlives the closed panel.
  await planText(page).click()
  await page.getByRole('button', { name: 'AI创作' }).click()
  // Of the three questions only the last has an answer to insert. The broken one and the overtaken
  // one offer no button.
  expect(await page.getByRole('button', { name: '插入教案' }).count()).toBe(1)
})

it('keeps what is written over a long plan while it is scrolled', async () => {
  const board = await openBoard()
  const { id } = await board.switch('writePlan', { content: `<p>${'请同学们拿出准备好的圆形纸片。'.repeat(12)}</p>`.repeat(400) }) as { id: number }
  const page = await board.open('webtool', 'Windows', `#/preview?id=${id}&userId=1001&isTeaching=true`)
  await page.getByText('请同学们').first().waitFor()
  // The plan has its size on the board.
  await expect.poll(() => page.locator('#teaching-canvas').evaluate((sheet) => sheet.clientHeight)).toBeGreaterThan(10_000)
  await pressTwice(page.getByRole('button', { name: '板书' }))
  // The board must be open after two quick presses, which therefore count as one. Counted twice,
  // they would have closed it again.
  await page.getByRole('heading', { name: '板书区' }).waitFor()
  await page.getByText('智能笔').click()
  // A press that must wait for its button scrolls, and may have moved the sheet aside.
  const { x } = (await page.locator('#teaching-canvas').boundingBox())!
  await page.mouse.move(300, 200)
  await page.mouse.down()
  await page.mouse.move(600, 300)
  await page.mouse.up()
  // Scrolls to the end of the plan and back to its start, where the stroke has to be found again.
  await page.getByText('请同学们').last().scrollIntoViewIfNeeded()
  await page.getByText('请同学们').first().scrollIntoViewIfNeeded()
  // The stroke began at 300, 200 in the window, while the canvas counts from its own left edge.
  // With that edge at 20 the column to read is 280.
  const colour = await page.locator('#teaching-canvas canvas').first().evaluate((sheet: HTMLCanvasElement, left) => [...sheet.getContext('2d')!.getImageData(300 - left, 200, 1, 1).data], x)
  // An erased canvas would give four zeros here, so a solid colour shows that the stroke is still
  // drawn.
  expect(colour).toEqual([250, 114, 114, 255])
})

it('shares a plan behind its code, and another teacher takes it into the own drive', async () => {
  const board = await openBoard()
  const { page } = await writePlan(board, '分数的故事')
  await save(board, page)
  await page.getByRole('button', { name: '分享' }).click()
  await page.getByPlaceholder('请输入手机号').fill('13800000002')
  await page.getByRole('button', { name: '立即分享' }).dblclick()
  await page.getByText('分享成功').waitFor()
  // The double click on sharing may send a single request.
  expect(await board.requests('addWhiteBoardShareResources')).toHaveLength(1)
  await page.getByRole('tab', { name: '链接分享' }).click()
  await page.getByText('加密').click()
  const code = await page.getByRole('dialog').locator('p strong').textContent()
  const link = await page.getByRole('dialog').locator('a.link').getAttribute('href')

  const visitor = await board.context.newPage()
  await visitor.goto(link!)
  await visitor.getByText('给您分享了加密文件').waitFor()
  await visitor.getByText('移动授课更轻松').waitFor()
  // Turns small letters into capitals and the reverse; capitals sort before the small a. A code
  // like aB3 becomes Ab3 and must be refused, so case matters.
  await visitor.getByLabel('提取码').fill(code!.replace(/[a-z]/gi, (letter) => (letter < 'a' ? letter.toLowerCase() : letter.toUpperCase())))
  await visitor.getByRole('button', { name: '打开' }).click()
  await visitor.getByText('请输入正确的提取码').waitFor()
  await visitor.getByLabel('提取码').fill(code!)
  await visitor.getByRole('button', { name: '打开' }).click()
  await visitor.getByText('分数的故事').waitFor()
  // Chosen with all that stands around it, a plan is still copied with its formulas and pictures.
  await visitor.keyboard.press('Control+a')
  // The copied markup must begin and end with the plan's own paragraph. Headings and buttons
  // around it were chosen too but may not come along.
  expect((await copy(visitor))['text/html']).toMatch(/^<p[^>]*>分数的故事<\/p>$/)
  await visitor.getByRole('button', { name: '获取到云盘' }).click()
  await visitor.getByPlaceholder('请输入手机号').fill('13800000002')
  await visitor.getByRole('button', { name: '立即获取' }).click()
  await visitor.getByText('获取成功').waitFor()
})

it.each([
  ['inside the teacher space', 'webmine', '#/teach-plan/edit'],
  ['on a page without encryption', 'webtool', '#/editor'],
])('copies the link to a plan %s', async (_place, app, route) => {
  // The script that takes the clipboard away works on pages opened after it, so it has to be added
  // between opening the board and opening the plan.
  const board = await openBoard()
  // Browsers keep their clipboard from such pages.
  if (app === 'webtool') await board.context.addInitScript(() => { Reflect.deleteProperty(Navigator.prototype, 'clipboard') })
  const { id } = await board.switch('writePlan', { content: '<p>课文</p>' }) as { id: number }
  const page = await board.open(app, 'Windows', `${route}?id=${id}&userId=1001`)
  await page.getByText('课文').waitFor()
  await page.getByRole('button', { name: '分享' }).click()
  await page.getByRole('tab', { name: '链接分享' }).click()
  await page.getByRole('button', { name: '复制链接' }).click()
  await page.getByText('复制成功').waitFor()
})

it('ticks a task off while it is written', async () => {
  const board = await openBoard()
  const { page } = await writePlan(board, '[ ] 带圆规')
  // The typed brackets have become a box to tick. The click on it must leave the cursor in the
  // text, because the next words are typed without another click.
  await planText(page).getByRole('checkbox').click()
  await page.keyboard.type('和尺子')
  await planText(page).getByText('带圆规和尺子').waitFor()
  expect(await planText(page).getByRole('checkbox', { name: '带圆规和尺子' }).isChecked()).toBe(true)
})

/**
 * Builds the address of a share from the plan's id and the user, in base64. For 20001 the text
 * 20001/1001 becomes MjAwMDEvMTAwMQ%3D%3D; the percent-encoding keeps the equals signs from being
 * read as part of the address.
 */
const linkTo = (id: number) => `#/share?share=${encodeURIComponent(btoa(`${id}/1001`))}`

it('shows a shared courseware on a phone, from its cover to its last page', async () => {
  const board = await openBoard(devices['iPhone 13'])
  // The first loading fails once, so the visitor has to press for a refresh before the courseware
  // appears.
  await board.fault({ path: 'hareResourceInfo', status: 500, times: 1 })
  const page = await board.open('webtool', 'Browser', linkTo(20001))
  await page.getByRole('button', { name: '刷新' }).tap()
  await page.getByRole('heading', { name: '三年级语文' }).waitFor()
  await page.getByPlaceholder('请输入手机号').fill('13800000002')
  await page.getByRole('button', { name: '获取到云盘' }).tap()
  await page.getByText('已获取').waitFor()
  await page.getByPlaceholder('请输入手机号').press('Enter')
  // The next link opens in the same window.
  await page.goto(board.address('webtool', 'Browser', linkTo(20003)))
  await page.getByPlaceholder('请输入手机号').fill('13800000009')
  await page.getByRole('button', { name: '获取到云盘' }).tap()
  await page.getByText('获取失败，该手机号尚未注册').waitFor()
  // One request for each of the two links. The Enter pressed after the first courseware had been
  // taken must not have sent another.
  expect(await board.requests('addShareResources')).toHaveLength(2)
  await page.getByRole('link', { name: '古诗三首' }).tap()
  await page.getByText('预览已结束，剩余8页未读').waitFor()
  await page.goto(board.address('webtool', 'Browser', '#/playCourseWare?id=20003&userId=1001'))
  await page.getByRole('button', { name: '下一页' }).tap()
  await page.getByText('2/5').waitFor()
})

it('puts questions and their answers into the whiteboard in the order of ticking', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Windows', '#/question-bank')
  const ticks = page.getByRole('checkbox')
  // Ticks the fourth question before the second, so the order of ticking differs from the order on
  // the page.
  await ticks.nth(3).click()
  // Who only looks at the subjects finds all as it was.
  await page.getByText('小学 数学').click()
  await page.getByRole('dialog').getByText('取消').click()
  await ticks.nth(1).click()
  await page.getByText('插入试题').click()
  // Two questions with their answers make four pictures handed to the host.
  await expect.poll(async () => (await board.host('Windows')).handovers).toHaveLength(4)
  // Asks for at least 2000 characters of picture data, which an empty or broken-off picture would
  // hardly reach.
  for (const { picture } of (await board.host('Windows')).handovers) expect(picture).toMatch(/^data:image\/png;base64,.{2000}/)
})
