/*
 * Plays whole sessions in the teacher space, the webmine application: files, lesson plans, shares,
 * embedded sites and changes of teacher. openCenter brings a page to its start, act goes through
 * the menu of a row, and writePlan and openPlan lead into the plan editor; writePlan ends back in
 * the file list, while openPlan stays in the plan. Tests set faults ahead of the step they
 * concern, then compare what is shown with the requests or host calls that the board recorded. The
 * steps of a test build on each other, so their order matters.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, type Board, hostKinds, openBoard } from './support/Board.ts'
import { planText } from './support/planText.ts'

type Kind = (typeof allKinds)[number]

/** A plain browser takes its session from the address. */
async function openCenter(board: Board, kind: Kind = 'Windows', page = 'personal'): Promise<Page> {
  // The tokens come from the Windows host whatever the kind is, but only Browser gets them in the
  // address.
  const { state } = await board.host('Windows')
  const session = kind === 'Browser' ? `?token=${state.newToken}&oldSystemToken=${state.oldToken}` : ''
  const center = await board.open('webmine', kind, `#/resource-center/${page}${session}`)
  // Only the personal page is awaited here; for other pages the caller has to wait for a sign of
  // its own.
  if (page === 'personal') await center.getByText('科学课').waitFor()
  return center
}

/**
 * Gives the rows drawn at this moment: allTextContents doesn't wait, and a long list may not have
 * drawn all its rows. Poll it when rows are still to come.
 */
const rowNames = (page: Page) => page.locator('.row .name').allTextContents()
/**
 * Inside a folder the trail begins with a button without text, hence the leading '' in the
 * expected lists. At the top there is just 我的资源.
 */
const trail = (page: Page) => page.getByRole('navigation', { name: '我的资源' }).getByRole('button')

/**
 * Finds the row by a part of its text, so the name must fit one row only; with two matches the
 * press fails. It ends when the menu is gone, so that a following call can't pick an entry from
 * the old one.
 */
async function act(page: Page, name: string, action: string): Promise<void> {
  await page.getByRole('listitem').filter({ hasText: name }).getByRole('button', { name: '操作' }).click()
  await page.getByRole('menuitem', { name: action }).click()
  await page.getByRole('menu').waitFor({ state: 'hidden' })
}

/** A plan that was left a moment ago still lies beside the window, until its PDF is drawn. */
const inView = (page: Page) => page.locator('#app')

/** The next plan within half a second passes for the rest of a double press. */
async function openPlan(page: Page, name: string): Promise<void> {
  await page.getByRole('heading', { name: '全部文件' }).waitFor()
  // Presses until the address changes. Each try waits 600 ms, longer than the half second in which
  // a press is swallowed, so the try after a swallowed one counts.
  await expect.poll(async () => {
    await inView(page).getByRole('button', { name, exact: true }).click()
    return page.waitForURL(/teach-plan/, { timeout: 600 }).then(() => true, () => false)
  }).toBe(true)
  // The address changes before the text is there. The text may occur more than once, and waiting
  // for several matches at once would throw, hence first().
  await inView(page).getByText(`正文：${name}`).first().waitFor()
}

/**
 * Stops where the name field is shown, so that a caller can name the plan, take the blank one or
 * go back.
 */
async function chooseTemplate(page: Page): Promise<void> {
  await page.getByRole('button', { name: '新建课件' }).click()
  await page.getByRole('menuitem', { name: '教案' }).click()
  await page.getByRole('textbox', { name: '教案名称' }).waitFor()
}

/**
 * Gives the plan a text made from its name, such as 正文：荷花, which openPlan later waits for. No save
 * button is pressed: going back ends the writing, and the heading shows that the list is there for
 * the next step.
 */
async function writePlan(page: Page, name: string): Promise<void> {
  await chooseTemplate(page)
  await page.getByRole('textbox', { name: '教案名称' }).fill(name)
  await page.getByRole('button', { name: '新建空白教案' }).click()
  await planText(page).click()
  await page.keyboard.type(`正文：${name}`)
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('heading', { name: '全部文件' }).waitFor()
}

it.each(allKinds)('writes lesson plans inside the teacher space, and opens the one that is asked for: %s', async (kind) => {
  const board = await openBoard()
  const page = await openCenter(board, kind)
  // The plans are written into an empty folder, and the trail checked at the end shows that going
  // back led to this folder and not to the top.
  await page.getByRole('button', { name: '公开课素材' }).click()
  await page.getByText('暂无文件').waitFor()
  await writePlan(page, '荷花')
  await writePlan(page, '燕子')
  // Opened in the order they were written, so the first one opened isn't the one written last. A
  // page that clung to the latest plan would fail at once.
  for (const name of ['荷花', '燕子']) {
    await openPlan(page, name)
    await page.getByRole('button', { name: '返回' }).click()
  }
  await expect.poll(() => trail(page).allTextContents()).toEqual(['', '我的资源', '公开课素材'])
  // Only the desktop hosts want to know of new plans.
  if (kind === 'Windows' || kind === 'QT') expect((await board.calls(kind, 'CreateSuccess')).map(([, name]) => name)).toContain('燕子')
})

it('offers no courseware where no host could open it', async () => {
  const page = await openCenter(await openBoard(), 'Android')
  await page.getByRole('button', { name: '新建课件' }).click()
  // The whole list is compared, so an entry for courseware would fail the test. It is polled
  // because the texts are read at once, even while the menu is still opening.
  await expect.poll(() => page.getByRole('menuitem').allTextContents()).toEqual(['教案'])
})

it('opens a plan as it is now, also when it was changed in another window', async () => {
  const board = await openBoard()
  const page = await openCenter(board)
  await writePlan(page, '荷花')
  await openPlan(page, '荷花')
  // Turns the address of this plan into a webtool route: everything up to the last "edit" is
  // replaced and the rest is kept, so that …/edit?id=7 would become #/editor?id=7.
  const route = page.url().replace(/.*edit/, '#/editor')
  await page.getByRole('button', { name: '返回' }).click()

  const other = await board.open('webtool', 'Windows', route)
  await other.getByText('正文：荷花').click()
  await other.keyboard.type('，又名莲花')
  // evaluate waits for the promise that syncData returns, so the other window has finished before
  // the first one opens the plan again.
  await other.evaluate(() => (window as unknown as { syncData(): Promise<void> }).syncData())
  await openPlan(page, '荷花')
  await inView(page).getByText('，又名莲花').waitFor()
})

it('leaves a plan that could not be saved only when the teacher gives it up', async () => {
  const board = await openBoard()
  const page = await openCenter(board)
  await writePlan(page, '荷花')
  await openPlan(page, '荷花')
  const text = planText(inView(page)).getByText('正文')
  // Out of sight the plan may still be printed.
  await expect.poll(() => text.count()).toBe(1)
  await text.click()
  await page.keyboard.type('，又名莲花')
  // Without times the fault lasts until clearFaults, so both attempts to leave meet a plan that
  // can't be saved.
  await board.fault({ path: 'addOrEditTeachingPlan', status: 500 })
  // The second press must neither answer the question nor close it.
  await page.getByRole('button', { name: '返回' }).dblclick()
  await page.getByText('教案还没有保存，确定离开吗？').waitFor()
  await page.getByRole('button', { name: '取消' }).click()
  // After 取消 the typed text has to be there still; only 确定 gives it up.
  await page.getByText('，又名莲花').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByRole('heading', { name: '全部文件' }).waitFor()

  // The plan given up neither stands in the way of a new one nor asks again.
  await chooseTemplate(page)
  // Saving still fails at this point. If the plan given up were still held, leaving the choice of
  // templates would bring the question back instead of the folder list.
  await page.getByRole('button', { name: '返回' }).click()
  await board.clearFaults()
  await page.getByRole('button', { name: '公开课素材' }).click()
  await page.getByText('暂无文件').waitFor()
  await writePlan(page, '燕子')
  await inView(page).getByRole('button', { name: '燕子', exact: true }).waitFor()
})

it.each(hostKinds)('signs the teacher in to the resource site by itself: %s', async (kind) => {
  const board = await openBoard()
  const page = await openCenter(board, kind, 'platform')
  const site = page.frameLocator('iframe[title=资源平台]')
  await site.getByText('王晓雨，欢迎回来').waitFor()
  await page.getByRole('button', { name: '校本资源' }).click()
  // One request belongs to the first site and one to the site just chosen. The greeting alone
  // would prove nothing, since the same one was shown before the change.
  await expect.poll(() => board.requests('getAuthorization')).toHaveLength(2)
  await site.getByText('王晓雨，欢迎回来').waitFor()
})

it('signs the next teacher in everywhere, and saves the open plan for the one before', async () => {
  const board = await openBoard()
  const page = await openCenter(board, 'Windows', 'platform')
  // Changes the account on the host and then tells the open page through update_userInfo, with the
  // user info, the old token and the new token in this order. The state is returned so that a test
  // can compare tokens.
  const bring = async (account: string) => {
    await board.control('POST', 'host/Windows/sign-in', { account })
    const { state } = await board.host('Windows')
    await board.run('Windows', 'webmine', 'update_userInfo', state.userInfo, state.oldToken, state.newToken)
    return state
  }
  const site = page.frameLocator('iframe[title=资源平台]')
  await site.getByText('王晓雨，欢迎回来').waitFor()
  await bring('emily@school.test')
  await site.getByText('Emily Carter，欢迎回来').waitFor()

  // Only the part after # changes, so the application isn't loaded anew and the session it holds
  // has to follow the next change of teacher.
  await page.goto(page.url().replace(/#.*/, '#/class-manage'))
  await page.getByText('/class-manage/classManage').waitFor()
  // The page at this route shows the tokens it was given, so the new teacher's token turning up
  // proves that the change arrived.
  await page.getByText((await bring('13800000001')).oldToken).waitFor()

  // What the last teacher was about to do is nothing for the next one.
  const goTo = (hash: string) => page.evaluate((next) => { location.hash = next }, hash)
  await goTo('#/resource-center/personal')
  await page.getByRole('button', { name: '科学课' }).click()
  await act(page, '种子发芽记', '删除')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).waitFor()
  await bring('emily@school.test')
  await page.getByRole('button', { name: 'My Reading Log' }).waitFor()
  // The question about deleting was opened inside a folder. Both have to go with the teacher: no
  // dialog is left, and the trail is back at the top.
  expect([await page.getByRole('dialog').count(), await trail(page).allTextContents()]).toEqual([0, ['我的资源']])

  await chooseTemplate(page)
  await page.getByRole('button', { name: '新建空白教案' }).click()
  // Set after the blank plan was opened and before anything is typed, so that the text can't be
  // saved from here on.
  await board.fault({ path: 'addOrEditTeachingPlan', status: 500 })
  await planText(page).click()
  await page.keyboard.type('Lost')
  // Uses the browser's history instead of the page's own button, and has to raise the same
  // question.
  await page.goBack()
  await page.getByText('教案还没有保存，确定离开吗？').waitFor()
  // The teacher changes while the question is open and saving still fails. This account's token is
  // kept, because the plan written further down has to be saved with it even after the next
  // change.
  const { oldToken } = await bring('13800000001')
  // Nobody's text is lost in silence.
  await page.getByText('Emily Carter的教案还没有保存').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.getByText('最近创作').waitFor()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  await board.clearFaults()

  await goTo('#/resource-center/personal')
  await chooseTemplate(page)
  await page.getByRole('textbox', { name: '教案名称' }).fill('荷花')
  await page.getByRole('button', { name: '新建空白教案' }).click()
  await planText(page).click()
  await page.keyboard.type('又名莲花')
  // Nothing is pressed between typing and this change of teacher, so the text may still be unsaved
  // when it happens.
  await bring('emily@school.test')
  await page.getByRole('button', { name: 'My Reading Log' }).waitFor()
  // The record also holds the requests of earlier steps, so the last one counts. It must carry the
  // new text together with the token of the teacher who wrote it, not of the one now signed in.
  const saved = (await board.requests('addOrEditTeachingPlan')).at(-1)!
  expect([saved.headers.token, JSON.stringify(saved.body)]).toEqual([oldToken, expect.stringContaining('又名莲花')])

  await goTo('#/resource-center/personal')
  await act(page, 'Unit 4 Weather', '重命名')
  await page.getByLabel('重命名').fill('Half a na')
  // The name is only half typed, and its field disappears with the teacher. The empty record below
  // shows that losing the field didn't save it.
  await bring('13800000001')
  await page.getByRole('button', { name: '科学课' }).waitFor()
  expect(await board.requests('updateResourceName')).toEqual([])
})

it('makes, names, sorts, moves and deletes in the personal cloud space', async () => {
  const board = await openBoard()
  const page = await openCenter(board)
  await page.getByRole('button', { name: '新建文件夹' }).dblclick()
  // fill fails when two fields match, so a double press that opened two new folders for naming
  // would stop the test here.
  await page.getByLabel('重命名').fill('单元')
  await page.keyboard.press('Enter')
  await act(page, '单元', '重命名')
  // The keyboard types into whatever has the focus, so the focus is awaited. The old name has to
  // be selected as well: otherwise typing would give 单元第二单元 and not the 第二单元 expected in the
  // trail.
  await page.getByLabel('重命名').and(page.locator(':focus')).waitFor()
  await page.keyboard.type('第二单元')
  await page.keyboard.press('Enter')
  // The folder list of the dialog fails once, so it has to be refreshed before the target can be
  // picked.
  await board.fault({ path: 'moveFolderResourceList', status: 500, times: 1 })
  await act(page, '春天的校园', '移动到')
  await page.getByRole('dialog').getByRole('button', { name: '刷新' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '第二单元' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.getByText('移动成功').waitFor()

  await page.getByRole('button', { name: '文件名' }).click()
  await page.getByRole('button', { name: '按文件名升序' }).click()
  await expect.poll(async () => (await rowNames(page)).slice(-2)).toEqual(['家长会发言稿', '课间音乐 小星星'])

  await page.getByRole('button', { name: '第二单元' }).click()
  await expect.poll(() => rowNames(page)).toEqual(['春天的校园'])
  // A reload clears what the page held in memory, so the trail has to be built again from what
  // outlives it.
  await page.reload()
  await expect.poll(() => trail(page).allTextContents()).toEqual(['', '我的资源', '第二单元'])
  await trail(page).getByText('我的资源').click()
  await act(page, '第二单元', '删除')
  await page.getByText('确认删除1个文件夹吗？').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.getByText('删除成功').waitFor()
  expect(await rowNames(page)).not.toContain('第二单元')

  // Who asks for the next one before a slow service has answered loses nothing else.
  await board.fault({ path: 'delQuoteResource', delayMs: 3000, times: 1 })
  await act(page, '科学课', '删除')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.keyboard.press('Escape')
  await act(page, 'English Corner', '删除')
  // The first deletion answers only after 3000 ms, when the question about the second folder is
  // already open. Its row may vanish then, but that question has to stay for the press that
  // follows.
  await page.getByRole('button', { name: '科学课' }).waitFor({ state: 'hidden' })
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.getByRole('button', { name: 'English Corner' }).waitFor({ state: 'hidden' })
})

it('narrows the files, and leaves a search with the folder that is opened by its name', async () => {
  const board = await openBoard()
  const page = await openCenter(board)
  // Typed one character at a time. The searches recorded below are '' and 科学 with no 科 between
  // them, so the page must wait for a pause in typing before it asks.
  await page.getByPlaceholder('请输入文件名').pressSequentially('科学')
  await expect.poll(() => rowNames(page)).toEqual(['科学课'])
  expect((await board.requests('getUserResourceList')).map(({ body }) => (body as { search: string }).search)).toEqual(['', '科学'])
  await page.getByRole('button', { name: '科学课' }).click()
  // Four rows show that the search text no longer narrows the folder that was opened from the
  // results.
  await expect.poll(() => rowNames(page)).toHaveLength(4)
  await page.getByRole('button', { name: '全部年级' }).click()
  expect(await page.locator('.option .check:visible').count()).toBe(1)
  await page.getByRole('button', { name: '四年级' }).click()
  await expect.poll(() => rowNames(page)).toEqual(['太阳系的八颗行星'])
  await page.getByPlaceholder('请输入文件名').fill('太阳')
  // Pressed right after typing, so a search for 太阳 may still be on its way. Leaving the folder has
  // to drop it along with the grade, and the top list must come up whole.
  await trail(page).getByText('我的资源').click()
  await page.getByText('家长会发言稿').waitFor()
  await page.getByRole('button', { name: '全部年级', expanded: false }).waitFor()
  expect(await page.getByPlaceholder('请输入文件名').inputValue()).toBe('')
})

it('takes a file into the open folder, and keeps one in view that failed', async () => {
  const board = await openBoard()
  const page = await openCenter(board)
  const choose = async (name: string) => {
    // The wait for the chooser begins before the press; begun afterwards, it could miss the event.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByRole('button', { name: '上传新文件' }).click()])
    await chooser.setFiles({ name, mimeType: 'text/plain', buffer: Buffer.from('课堂记录') })
  }
  await page.getByRole('button', { name: '科学课' }).click()
  await page.getByText('种子发芽记').waitFor()
  await choose('README')
  await expect.poll(() => rowNames(page)).toContain('README')

  await board.fault({ path: 'addUploadingResource', status: 500, times: 1 })
  await choose('实验.pptx')
  await page.getByText('上传失败').waitFor()
  await page.getByRole('status').getByRole('button', { name: '取消' }).click()
  // count doesn't wait, so the failed upload has to be gone as soon as it is cancelled.
  expect(await page.getByText('上传失败').count()).toBe(0)
  const recorded = (await board.requests('addUploadingResource')).map(({ body }) => body as Record<string, unknown>)
  // The name is split before its suffix: 实验.pptx is recorded as 实验 and .pptx, while README has no
  // suffix and gets ''. The failed attempt is in the record too.
  expect(recorded.map(({ resourceName, fileSuffix, resourceType }) => [resourceName, fileSuffix, resourceType])).toEqual([['README', '', '1'], ['实验', '.pptx', '3']])
})

it('shows all of a long list on a tall board, also after the first rows were deleted', async () => {
  const board = await openBoard({ viewport: { width: 1920, height: 2160 } })
  await board.switch('fillDrive', { teacher: 1001, files: 60 })
  const page = await openCenter(board)
  // Awaited without any scrolling: on a window 2160 pixels high the rows have to come by
  // themselves until the room is filled.
  await page.getByText('练习 25', { exact: true }).waitFor()
  await page.getByRole('checkbox', { name: '课间音乐 小星星' }).check()
  // Without exact the name would match 练习 10 and others as well.
  await page.getByRole('checkbox', { name: '练习 1', exact: true }).check()
  await page.getByRole('button', { name: '删除' }).click()
  await page.getByText('确认删除2份文件吗？').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.getByText('删除成功').waitFor()
  // Each look finds only the rows drawn at that moment, and neighbouring looks overlap, so the
  // names are gathered in a set while the list moves on by 500 pixels. The goal of 66 is the 60
  // added files and 8 other entries, less the 2 deleted.
  const seen = new Set<string>()
  await expect.poll(async () => {
    for (const name of await rowNames(page)) seen.add(name)
    await page.locator('.scroller').evaluate((scroller) => scroller.scrollBy(0, 500))
    return seen.size
  }).toBe(66)
  await page.getByText('已经到底部了').waitFor()

  // The new folder stands far above.
  await page.getByRole('button', { name: '新建文件夹' }).click()
  // The list was left at its end, so it has to move up to the new row before that row's field can
  // hold the focus.
  await page.getByLabel('重命名').and(page.locator(':focus')).waitFor()
  await page.keyboard.type('第一单元')
  await page.keyboard.press('Enter')
  await expect.poll(async () => (await rowNames(page))[0]).toBe('第一单元')
  // A keyboard on the screen takes the room of the row that gets a name.
  await act(page, '公开课素材', '重命名')
  // The height falls from 2160 to 420 while the field is open. Its row has to stay drawn and
  // focused, or the locator in the next step finds nothing.
  await page.setViewportSize({ width: 1920, height: 420 })
  await page.getByLabel('重命名').and(page.locator(':focus')).fill('公开课')
  await page.keyboard.press('Enter')
  // Two names in this order and nothing more: the change of height must not have sent an
  // unfinished name.
  await expect.poll(async () => (await board.requests('updateResourceName')).map(({ body }) => (body as { resourceName: string }).resourceName)).toEqual(['第一单元', '公开课'])
})

it('hands the session and the route to other embedded applications', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'QT', '#/class-manage')
  const { state } = await board.host('QT')
  await page.getByText('/class-manage/classManage').waitFor()
  // The values are read at once, hence the wait for the route before. Their order is new token,
  // old token, route.
  expect(await page.locator('dd').allTextContents()).toEqual([state.newToken, state.oldToken, '/class-manage/classManage'])
  await page.evaluate(() => { location.hash = '#/classroom-exercise/list' })
  await page.getByText('/record/publish').waitFor()
  await page.getByRole('heading', { name: '随堂练' }).waitFor()
  // The way back leads to the workbench, not to the class page that was open before.
  await page.getByRole('button', { name: '返回' }).click()
  await page.waitForURL('**/#/workbench/index')
})

it('receives what a colleague has shared, once, and leaves the rest', async () => {
  const board = await openBoard()
  await board.switch('sendShares', { count: 15 })
  const page = await openCenter(board, 'Windows', 'personal/share')
  // The 15 shares sent above come on top of 16 others. The pattern allows for white space between
  // the label and the number.
  await page.getByRole('button', { name: /分享给我的\s*31/ }).waitFor()
  const row = (text: string) => page.getByRole('listitem').filter({ has: page.getByText(text, { exact: true }) })

  await row('第 1 份').getByRole('button', { name: '忽略' }).click()
  await row('第 1 份').getByRole('button', { name: '已忽略' }).waitFor()
  await row('第 2 份').getByRole('button', { name: '接收' }).click()
  const dialog = page.getByRole('dialog', { name: '接收到' })
  await dialog.getByText('全部文件').click()
  await dialog.getByRole('button', { name: '确' }).dblclick()
  await row('第 2 份').getByRole('button', { name: '已接收' }).waitFor()

  // Two shares fewer on the service: none may be skipped on the way down.
  await expect.poll(async () => {
    // Each round jumps to the end as it stands now, which calls for further rows, until the
    // closing text appears.
    await page.locator('.scroller').evaluate((list) => list.scrollTo(0, list.scrollHeight))
    return page.getByText('没有更多了').isVisible()
  }, { timeout: 10_000 }).toBe(true)
  // 31 rows of 84 pixels make 2604. The ignored and the received share keep their places, so the
  // height is that of the full count, even when only some of the rows are drawn.
  expect(await page.locator('.scroller > div').first().evaluate((list) => list.clientHeight)).toBe(31 * 84)

  await page.getByRole('navigation', { name: '资源中心' }).getByRole('button', { name: '全部文件' }).click()
  await page.getByRole('heading', { name: '全部文件' }).waitFor()
  // Either of the two names may be the received file. One match in total means that the double
  // press on the dialog's button took the share only once.
  await expect.poll(async () => (await rowNames(page)).filter((name) => name === 'My Reading Log' || name === 'Animals Around Us').length).toBe(1)
})

it('leads through the sites of public resources, and never runs an address as a script', async () => {
  const board = await openBoard()
  const page = await openCenter(board)
  await page.getByRole('button', { name: '国家公共资源' }).click()
  await page.getByRole('button', { name: '浙江省 当前地区' }).click()
  const site = page.frameLocator('iframe')
  await site.getByRole('link', { name: '数学' }).click()
  await site.getByRole('link', { name: '测量' }).waitFor()
  // Back and forward move the embedded site: from 测量 to the list with 语文 and then to 测量 again,
  // while the page around it stays.
  await page.getByRole('button', { name: '后退' }).click()
  await site.getByRole('link', { name: '语文' }).waitFor()
  await page.getByRole('button', { name: '前进' }).click()
  await site.getByRole('link', { name: '测量' }).waitFor()
  await page.getByRole('link', { name: '首页' }).click()

  // The browser keeps a site of another origin to itself.
  await page.getByRole('button', { name: '数字图书馆' }).click()
  await site.getByRole('link', { name: '数学' }).waitFor()
  await page.getByRole('button', { name: '刷新' }).click()

  // Encoding keeps the whole script address together as one query value. If the frame ran it,
  // hasRun would appear on the window of this page.
  const script = await board.open('webmine', 'Windows', `#/resource-center/publicResource/iframe?iframeUrl=${encodeURIComponent('javascript:parent.hasRun=1')}`)
  await script.getByRole('button', { name: '后退' }).waitFor()
  // Both the bar and the frame are awaited, since a look taken before the frame exists would find
  // no hasRun in any case.
  await script.locator('iframe').waitFor()
  expect(await script.evaluate(() => 'hasRun' in window)).toBe(false)
})
