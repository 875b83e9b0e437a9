/*
 * Plays several windows of one board against each other and checks that sign-in, plan texts and
 * files survive what happens in another window. Each test opens its own board, opens pages for one
 * or more hosts, and then sets off an event: expired tokens, a delayed or cut answer, a changed
 * clock, a deletion. Afterwards it waits for visible text or polls the requests that the board has
 * recorded. The steps build on each other, so their order is part of the test; waiting for the
 * sync button to be idle marks the point where a save has ended and the next step may begin.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, hostKinds, openBoard } from './support/Board.ts'
import { clickText } from './support/clickText.ts'
import { planText } from './support/planText.ts'
import { signInHere } from './support/signInHere.ts'

/**
 * The pattern is anchored at both ends because the label reads 同步中 while a save is running, and a
 * loose search for 同步 would match that as well.
 */
const idle = (page: Page) => page.locator('.sync').filter({ hasText: /^\s*同步\s*$/ })
/**
 * The click waits until the idle label is there, so a save requested during another one begins
 * after it. It returns once the button is clicked, not when the answer has come; whoever needs the
 * result waits for idle() or polls the requests.
 */
const save = (page: Page) => idle(page).click()
/**
 * Without exact, a name would also match longer ones that contain it: 荷花 would find 荷花（副本） too.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * Adds text at the very end, wherever in the paragraph the click has landed, because Control+End
 * moves the caret behind the last character. With an empty text it just places the caret.
 */
async function write(page: Page, text: string): Promise<void> {
  await clickText(planText(page).getByRole('paragraph'))
  await page.keyboard.press('Control+End')
  await page.keyboard.type(text)
}

/**
 * Waits for the +2 to come and to go again. If it returned earlier, a second praise could take the
 * +2 of the first for its own.
 */
async function praise(page: Page, student: string): Promise<void> {
  await page.getByRole('button', { name: student }).click()
  await press(page, '2 积极发言')
  await page.getByText('+2').waitFor()
  await page.getByText('+2').waitFor({ state: 'detached' })
}

/**
 * Moves Date.now of this page alone by 3,600,000 ms. Calls add up, since the second wraps the
 * function that the first has put there: after two calls the page is two hours ahead. Timers and
 * new Date() keep the real time, and a reload undoes the change.
 */
const hourLater = (page: Page) => page.evaluate(() => {
  const now = Date.now.bind(Date)
  Date.now = () => now() + 3_600_000
})

/** Waits for the last that new windows of the teacher space ask for: refused in between, it would tell the teacher at once. */
async function haveBegun(board: Board, windows: number): Promise<void> {
  // Counts answers with status 200 over the whole board, so windows is the total opened so far and
  // not the number of those added last. A refused request doesn't count.
  const answered = async () => (await board.requests('getItemsByEnCodeName')).filter(({ status }) => status === 200)
  await expect.poll(answered).toHaveLength(windows)
}

/**
 * Counts the host's calls under any of three names, so a caller can compare the number before and
 * after a step without knowing which name this host is given.
 */
async function reports(board: Board, kind: typeof hostKinds[number]): Promise<number> {
  const { calls } = await board.host(kind)
  return calls.filter(({ name }) => ['loginFailure', 'LoginFailure', 'OnExitLogin'].includes(name)).length
}

it.each(hostKinds)('goes on in every window once the teacher has signed in again: %s', async (kind) => {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  board.isDeployed = true
  const plan = await board.open('webtool', kind, '#/editor')
  // An editor opened without an id stores a plan by itself. Waiting for that first request keeps
  // it apart from the save that has to be refused later.
  await expect.poll(() => board.requests('addOrEditTeachingPlan')).toHaveLength(1)
  const students = await board.open('webtoolclassmanagement', kind)
  await students.getByRole('button', { name: '陈一诺' }).waitFor()
  // Each window of the teacher space empties the storage that all share.
  const drive = await board.open('webmine', kind, '#/cloudSpace/velmoCloudDrive')
  await drive.getByText('公开课素材').waitFor()
  await praise(students, '陈一诺')

  // The tokens expire after all three windows have loaded, so that the refusal meets running pages
  // and not their start. The class window isn't touched again until the teacher has signed in,
  // whereas plan and drive both run into the refusal.
  await board.switch('expireTokens')
  await planText(plan).click()
  await plan.keyboard.type('认识几分之一')
  await save(plan)
  await plan.getByText('登录过期').first().waitFor()
  await drive.getByText('科学课').dblclick()
  await drive.getByText('令牌状态已过期').waitFor()

  await board.signIn(kind)
  // The count is taken after the new sign-in. A window that went on with its old token would be
  // refused and could report once more, which the comparison at the end would show.
  const told = await reports(board, kind)
  // The window is used again.
  await drive.evaluate(() => window.dispatchEvent(new Event('focus')))
  await drive.getByText('令牌状态已过期').waitFor({ state: 'hidden' })
  // What had failed comes by itself.
  await drive.getByText('水的循环 挂图').waitFor()
  await save(plan)
  // Looks at the last save, because the refused one is recorded as well. It has to be answered
  // with 200 and to carry the token that the host holds now.
  await expect.poll(async () => (await board.requests('addOrEditTeachingPlan')).at(-1)).toMatchObject({ status: 200, headers: { token: (await board.host(kind)).state.oldToken } })
  await praise(students, '白浩然')
  expect(await reports(board, kind)).toBe(told)
  // If host and request both had an empty token, the comparison of the headers above would hold as
  // well; this rules that out.
  expect((await board.host(kind)).state.oldToken).not.toBe('')
})

it('keeps what two windows write into one plan, and the file that others have of it', async () => {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  board.isDeployed = true
  const { id, parentId } = await board.switch('writePlan', { name: '荷花', content: '<p>又名莲花</p>', folder: '科学课' }) as { id: number; parentId: number }
  const workbench = await board.open('webmine', 'Windows', '#/workbench/index')
  const route = `#/editor?id=${id}&userId=1001`
  const [one, other] = [await board.open('webtool', 'Windows', route), await board.open('webtool', 'Windows', route)]
  // Holds the bodies of the saves from all windows in the order recorded, so at(-1) is the latest
  // whoever sent it. The ids in them are strings, while writePlan returns numbers, hence
  // String(id) in the comparisons.
  const saves = async () => (await board.requests('addOrEditTeachingPlan')).map(({ body }) => body as { id?: string; parentId?: string; parsingContent: string; filePath: string })
  /** Where the PDF takes its time, a text is stored before it, too. */
  const stored = async (text: string) => (await saves()).filter(({ parsingContent }) => parsingContent === `<p>${text}</p>`)

  await write(one, '，夏天开花')
  await save(one)
  await other.getByText('又名莲花，夏天开花').waitFor()
  await idle(one).waitFor()
  // Kept for its filePath, which is fetched once this window has stored a newer text: the file
  // must still be there for those who refer to it.
  const first = (await stored('又名莲花，夏天开花')).at(-1)
  // Somewhere else the plan is attached to an event, with its file.
  await one.evaluate(() => window.dispatchEvent(new Event('blur')))
  // Both windows now start from 又名莲花，夏天开花 and part ways. The other one writes first but doesn't
  // save, so the save of the first window changes the plan beneath text that is still unsaved;
  // that text then goes on under the name 荷花（副本）.
  await write(other, '，叶子很大')
  await write(one, '，根是莲藕')
  await save(one)
  await other.getByRole('button', { name: '荷花（副本）' }).waitFor()
  await save(other)
  await workbench.getByText('荷花（副本）').waitFor()
  expect((await stored('又名莲花，夏天开花，根是莲藕'))[0]).toMatchObject({ id: String(id) })
  const [copy] = await stored('又名莲花，夏天开花，叶子很大')
  expect(copy).toMatchObject({ parentId: String(parentId) })
  // With an id the save would edit the plan and replace the text about the root. Without one it
  // adds a second plan, in the folder of the first.
  expect(copy).not.toHaveProperty('id')
  expect(await one.evaluate(async (address) => (await fetch(address)).status, first!.filePath)).toBe(200)

  // In the drive the copy gets another name, and is deleted while more is written.
  await workbench.goto(board.address('webmine', 'Windows', '#/creation/home'))
  await workbench.getByText('科学课').dblclick()
  // hasText finds parts of a text, so the name has to single out one row: 荷花（副本） does, while 荷花
  // alone would match the original and the copy.
  const act = async (name: string, action: string) => {
    await workbench.getByRole('listitem').filter({ hasText: name }).getByRole('button', { name: '操作' }).click()
    await workbench.getByRole('menuitem', { name: action }).click()
  }
  await act('荷花（副本）', '重命名')
  await workbench.getByLabel('重命名').fill('莲叶')
  await workbench.keyboard.press('Enter')
  await other.getByRole('button', { name: '莲叶' }).waitFor()
  await act('莲叶', '删除')
  await press(workbench, '确定')
  await workbench.getByText('删除成功').waitFor()
  // The window still shows a plan that the drive has just deleted. Its next save has to store the
  // whole text as a new plan, without an id but with the name 莲叶 given in the drive.
  await write(other, '，是圆的')
  await save(other)
  const anew = async () => (await stored('又名莲花，夏天开花，叶子很大，是圆的'))[0]
  await expect.poll(anew).toMatchObject({ resourceName: '莲叶' })
  expect(await anew()).not.toHaveProperty('id')

  // Who goes on to another plan leaves this one's PDF behind, which comes after the next text.
  const edit = (plan: number) => workbench.goto(board.address('webmine', 'Windows', `#/teach-plan/edit?id=${plan}&userId=1001`))
  const { id: next } = await board.switch('writePlan', { content: '<p>下一课</p>' }) as { id: number }
  await edit(id)
  await write(workbench, '，可以吃')
  // Has to be set before the plan is left, since leaving starts the upload that should hang for
  // four seconds. Meanwhile the first window takes over the text and saves a longer one.
  await board.fault({ path: '/files/', delayMs: 4000, times: 1 })
  await edit(next)
  await one.getByText('根是莲藕，可以吃').waitFor()
  await write(one, '，也叫藕')
  await save(one)
  await workbench.getByText('下一课').waitFor()
  const uploaded = async () => (await board.requests('/files/')).filter(({ method, path }) => method === 'PUT' && path.includes('.pdf')).length
  // One PDF for each of the six texts: three saved in the first window, two in the other, and the
  // one that the workbench left behind. Only when the delayed one is in as well does the check of
  // the last save mean anything.
  await expect.poll(uploaded).toBe(6)
  await one.locator('.sync').filter({ hasText: /^\s*同步\s*$/ }).waitFor()
  // If the late PDF had stored its own text again, the last save would end with 可以吃 and the words
  // written after it would be lost.
  expect((await saves()).at(-1)!.parsingContent).toBe('<p>又名莲花，夏天开花，根是莲藕，可以吃，也叫藕</p>')
})

it('goes on with what the teacher has written on another device, and keeps both texts where it comes too late', async () => {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  const { id } = await board.switch('writePlan', { name: '荷花', content: '<p>又名莲花</p>' }) as { id: number }
  const route = `#/editor?id=${id}&userId=1001`
  // Two different hosts take the part of two devices, unlike the test before, where both editors
  // run in the same one.
  const [home, school] = [await board.open('webtool', 'QT', route), await board.open('webtool', 'Windows', route)]
  // A set, because the same text may be sent more than once and only its having been sent matters
  // here.
  const stored = async () => new Set((await board.requests('addOrEditTeachingPlan')).map(({ body }) => (body as { parsingContent: string }).parsingContent))
  await planText(home).getByText('又名莲花').waitFor()
  // Services round the time of a save, and two within a second pass for one.
  await home.waitForTimeout(2000)
  await write(school, '，夏天开花')
  await save(school)
  await idle(school).waitFor()
  // The clock moves before the focus event, so that the page finds an hour gone by when it reacts
  // to being used again.
  await hourLater(home)
  await home.evaluate(() => window.dispatchEvent(new Event('focus')))
  await planText(home).getByText('又名莲花，夏天开花').waitFor()
  await home.waitForTimeout(2000)
  // Its answer is lost on the way: what the next save finds there is no other text.
  await board.fault({ path: 'addOrEditTeachingPlan', cut: 'middle', times: 1 })
  await write(home, '，叶子很大')
  await save(home)
  await expect.poll(stored).toContain('<p>又名莲花，夏天开花，叶子很大</p>')
  await idle(home).waitFor()
  await hourLater(home)
  // The plan on the server is the one this window sent itself. The exact name checked below shows
  // that no 荷花（副本） was made of it.
  await save(home)
  await idle(home).waitFor()
  await home.getByRole('button', { name: '荷花', exact: true }).waitFor()

  await hourLater(school)
  // This window last saw 又名莲花，夏天开花, while the other has since stored an addition about the leaves.
  // Its save comes too late and becomes a copy; the reload below shows that the original kept the
  // other text.
  await write(school, '，根是莲藕')
  await save(school)
  await school.getByRole('button', { name: '荷花（副本）' }).waitFor()
  await expect.poll(stored).toContain('<p>又名莲花，夏天开花，根是莲藕</p>')
  await home.reload()
  await planText(home).getByText('又名莲花，夏天开花，叶子很大').waitFor()
})

it('keeps text and name of another device, though the line comes late and is slow', async () => {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  const { id } = await board.switch('writePlan', { name: '荷花', content: '<p>又名莲花</p>' }) as { id: number }
  const route = `#/editor?id=${id}&userId=1001`
  const [home, school] = [await board.open('webtool', 'QT', route), await board.open('webtool', 'Windows', route)]
  await planText(home).getByText('又名莲花').waitFor()
  // Services round the time of a save, and two within a second pass for one.
  await home.waitForTimeout(2000)
  await write(school, '，夏天开花')
  await save(school)
  await idle(school).waitFor()
  // Who has pressed into the old text writes on in the new one.
  await write(home, '')
  // Cuts off all windows of the context. The focus event therefore falls into a time without a
  // line, and the new text has to arrive later, without another focus event. The delay is set
  // before the line returns, so that it meets the first request for the plan.
  await board.context.setOffline(true)
  await hourLater(home)
  await home.evaluate(() => window.dispatchEvent(new Event('focus')))
  await board.fault({ path: 'shareResourceInfo', delayMs: 6000, times: 1 })
  await board.context.setOffline(false)
  await planText(home).getByText('又名莲花，夏天开花').waitFor()

  await home.waitForTimeout(2000)
  await press(school, '荷花')
  await school.keyboard.type('莲花')
  await school.keyboard.press('Enter')
  await save(school)
  await idle(school).waitFor()
  await hourLater(home)
  // Typed without a click: the caret placed before the text was exchanged has to be still in
  // place, at the end of the new text.
  await home.keyboard.type('，叶子很大')
  await save(home)
  await home.getByRole('button', { name: '莲花', exact: true }).waitFor()
  const last = async () => (await board.requests('addOrEditTeachingPlan')).at(-1)!.body
  // One request has to carry both sides: the name from the other device and the text written here.
  await expect.poll(last).toMatchObject({ id: String(id), resourceName: '莲花', parsingContent: '<p>又名莲花，夏天开花，叶子很大</p>' })

  // What is written while the text is on its way follows it, when the teacher presses again.
  await idle(home).waitFor()
  await board.fault({ path: 'addOrEditTeachingPlan', delayMs: 3000, times: 1 })
  // Listens before the click, since a request sent at once would otherwise be missed.
  const sent = home.waitForRequest(/addOrEditTeachingPlan/)
  await save(home)
  await sent
  await write(home, '，根是莲藕')
  // Clicks the label of the running save directly. save() would wait for the idle label and so
  // never press during a save.
  await home.getByText('同步中').click()
  await expect.poll(last).toMatchObject({ parsingContent: '<p>又名莲花，夏天开花，叶子很大，根是莲藕</p>' })
})

it('goes on in a tab of a plain browser once the teacher has signed in again in another', async () => {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  board.isDeployed = true
  const drive = await board.open('webmine', 'Browser')
  await signInHere(board, drive)
  const { id } = await board.switch('writePlan', { name: '荷花', content: '<p>又名莲花</p>' }) as { id: number }
  const plan = await board.open('webmine', 'Browser', `#/teach-plan/edit?id=${id}&userId=1001`)
  await write(plan, '，夏天开花')
  const { id: otherId } = await board.switch('writePlan', { name: '莲藕', content: '<p>可以吃</p>' }) as { id: number }
  const other = await board.open('webmine', 'Browser', `#/teach-plan/edit?id=${otherId}&userId=1001`)
  await planText(other).waitFor()
  await haveBegun(board, 3)
  await board.switch('expireTokens')
  await save(plan)
  await plan.getByText('令牌状态已过期').waitFor()

  await drive.reload()
  await press(drive, '确定')
  await signInHere(board, drive)
  await plan.evaluate(() => window.dispatchEvent(new Event('focus')))
  await plan.getByText('令牌状态已过期').waitFor({ state: 'hidden' })
  await save(plan)
  const carried = async () => (await board.requests('addOrEditTeachingPlan')).map(({ headers }) => headers.token)
  // Two different tokens among the saves: the expired one of the refused attempt and the one from
  // the new sign-in.
  await expect.poll(async () => new Set(await carried()).size).toBe(2)
  // Where nobody has pressed anything yet, the PDF is the first to be refused.
  await save(other)
  await expect.poll(() => board.requests('莲藕.pdf')).toHaveLength(1)
})

it('goes on in a window whose teacher has signed out in another and in again', async () => {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  const [drive, other] = [await board.open('webmine', 'Windows'), await board.open('webmine', 'Windows')]
  await haveBegun(board, 2)
  await press(other, '退出')
  await other.getByRole('dialog').getByRole('button', { name: '退出' }).click()
  // Signing in before the host has dropped the old token would let the late sign-out wipe the new
  // one.
  await expect.poll(async () => (await board.host('Windows')).state.newToken).toBe('')
  await board.signIn('Windows')
  await drive.getByText('科学课').dblclick()
  await drive.getByText('种子发芽记').waitFor()
})

it('keeps a file on its way into a folder that another window deletes', async () => {
  const board = await openBoard({ viewport: { width: 1366, height: 768 } })
  board.isDeployed = true
  const drive = await board.open('webmine', 'Windows', '#/cloudSpace/velmoCloudDrive')
  await drive.getByText('科学课').dblclick()
  await drive.getByText('种子发芽记').waitFor()
  // The promise runs its function at once, so letThrough is set before anyone can call it. Until
  // then the route holds the upload back, which lets the folder vanish while the file is on its
  // way.
  let letThrough!: () => void
  const deleted = new Promise<void>((resolve) => { letThrough = resolve })
  await drive.route('**/files/teachers/**', (request) => deleted.then(() => request.continue()))
  // The wait for the file chooser has to begin together with the click that opens it, or the event
  // could pass unnoticed.
  const [chooser] = await Promise.all([drive.waitForEvent('filechooser'), press(drive, '本地上传')])
  await chooser.setFiles({ name: '实验.mp4', mimeType: '', buffer: Buffer.from('课') })
  const row = drive.locator('.row', { hasText: '实验' })
  await row.getByText('正在上传').waitFor()

  const center = await board.open('webmine', 'Windows', '#/resource-center/personal/cloud-space')
  await center.getByRole('checkbox', { name: '科学课' }).check()
  await press(center, '删除')
  await center.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await drive.getByText('公开课素材').waitFor()
  await row.getByText('正在上传').waitFor()
  letThrough()
  await row.getByText('上传完成').waitFor()
  // Exactly one file is registered, and not under the id of the deleted folder.
  expect(await board.requests('addUploadingResource')).toMatchObject([{ body: { parentId: '' } }])
})
