/*
 * Tests the cloud drive of webmine in its two forms: the drive that hosts show, and the creation
 * home, where folders and files are made, renamed, moved, shared and deleted. Actions go through
 * the page, while the board supplies delays and errors, makes changes from elsewhere and reports
 * which requests and host calls took place. The helpers find rows by their text and open the
 * creation home only after its list is there. Most expectations on the list are polled, as it is
 * loaded anew after changes.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, type Board, hostKinds, openBoard } from './support/Board.ts'
import { planText } from './support/planText.ts'

const row = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name })
/**
 * Gives the names in the order shown, so comparisons also check the sorting and that no row is
 * doubled.
 */
const rowNames = (page: Page) => page.locator('.row .name').allTextContents()

async function act(page: Page, name: string, action: string): Promise<void> {
  await row(page, name).getByRole('button', { name: '操作' }).click()
  await page.getByRole('menuitem', { name: action }).click()
}

it.each(hostKinds)('downloads a file in the %s host once and opens it from then on', async (kind) => {
  const board = await openBoard()
  const page = await board.open('webmine', kind)
  await page.getByText('科学课').dblclick()
  await page.getByText('水的循环 挂图').click()
  // The first opening only hands the file to the host for download. The double click after the
  // handover must open it, without a second download.
  await page.getByRole('button', { name: '打开' }).click()
  await expect.poll(async () => (await board.host(kind)).handovers).toHaveLength(1)
  await page.getByText('水的循环 挂图').dblclick()
  await expect.poll(() => board.calls(kind, 'openFile')).toHaveLength(1)

  const [drive, address, name, hostId] = (await board.calls(kind, 'getFileDownloadUrl'))[0]!
  expect([drive, name]).toEqual(['1', '水的循环 挂图'])
  expect(hostId).toMatch(/^velmo-\d+-\d{13}$/)
  // The host has to be given the same id, name and address as at the download, or it could not
  // find the file it already holds. The whole list is compared, so a second opening would fail.
  expect(await board.calls(kind, 'openFile')).toEqual([[hostId, name, address]])
  expect(await page.getByRole('button', { name: '关闭' }).count()).toBe(kind === 'Android' ? 0 : 1)
})

it('narrows the drive to the type that the navigation names', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  await page.getByText('科学课').waitFor()
  await page.getByRole('button', { name: '图片' }).click()
  // Folders stay in view whatever type is chosen, since they may contain files of it; only the
  // files are narrowed.
  await expect.poll(() => rowNames(page)).toEqual(['三年级语文', '科学课', '班级管理', 'English Corner', '公开课素材', '春天的校园'])
  await page.getByText('科学课').dblclick()
  await expect.poll(() => rowNames(page)).toEqual(['水的循环 挂图', '太阳系的八颗行星'])
  await outwaitDoubleClick(page)
  // The double click that opened the folder must not select the file that now lies under the
  // pointer, and without a selection there is nothing to open.
  expect(await page.getByRole('button', { name: '打开' }).isEnabled()).toBe(false)
  await page.getByRole('option').first().focus()
  // The arrow moves focus and selection together, from the first file to the second, and that
  // enables the button.
  await page.keyboard.press('ArrowDown')
  await page.getByRole('option', { name: '太阳系的八颗行星', selected: true }).and(page.locator(':focus')).waitFor()
  expect(await page.getByRole('button', { name: '打开' }).isEnabled()).toBe(true)
})

it('leads by keyboard through a folder that was opened by key, and reads its files word by word', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows')
  // With the list arriving late, the focus cannot move at the key press. It has to wait for the
  // new rows and then go to the first of them.
  await board.fault({ path: 'getUserResourceList', delayMs: 500 })
  await page.getByRole('option', { name: '科学课' }).press('Enter')
  // The spaces are the point: name, size and date have to be separate words for a screen reader.
  // The anchored start and the size also tell this file from 水的循环 挂图.
  await page.getByRole('option', { name: /^水的循环 175.53 KB 2\d+-\d+-\d+$/ }).and(page.locator(':focus')).waitFor()
  await page.keyboard.press('ArrowDown')
  await page.getByRole('option', { name: '水的循环 挂图', selected: true }).and(page.locator(':focus')).waitFor()
})

it('opens a folder once when its name is double-clicked, whatever comes to lie below the pointer', async () => {
  const board = await openBoard()
  const page = await openCreation(board)
  await page.getByRole('button', { name: '三年级语文' }).dblclick()
  await page.getByText('期中复习提纲').waitFor()
  await outwaitDoubleClick(page)
  expect(await page.getByRole('navigation').getByRole('button').allTextContents()).toEqual(['', '我的资源', '三年级语文'])
  // One request is for the drive itself and one for the folder; a second click that also opened
  // something would add a third.
  expect(await board.requests('getUserResourceList')).toHaveLength(2)
})

it('makes, names, moves and deletes folders, and never offers a folder itself as the place to move to', async () => {
  const board = await openBoard()
  const page = await openCreation(board)
  await page.getByRole('button', { name: '三年级语文' }).click()
  await page.getByRole('button', { name: '新建' }).click()
  await page.getByRole('menuitem', { name: '文件夹' }).click()
  await page.getByLabel('重命名').fill('第二单元')
  await page.keyboard.press('Enter')
  await row(page, '第二单元').waitFor()

  // The new folder is ticked by itself, but doesn't go along with what is ticked next.
  await page.getByRole('checkbox', { name: '第一单元' }).click()
  // A count of 1 shows that ticking 第一单元 has replaced the tick on the new folder.
  await page.getByText('已选择 1 项').waitFor()
  await act(page, '第一单元', '移动到')
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: '三年级语文' }).first().click()
  // Waiting for the new folder proves that the dialog's list is loaded; only then does the count
  // of zero below mean anything.
  await dialog.getByRole('button', { name: '第二单元' }).waitFor()
  expect(await dialog.getByRole('button', { name: '第一单元' }).count()).toBe(0)
  await dialog.getByRole('button', { name: '第二单元' }).click()
  await dialog.getByRole('button', { name: '确定' }).click()
  await page.getByText('移动成功').waitFor()
  await expect.poll(() => rowNames(page)).toEqual(['第二单元', '习作《我的植物朋友》', '期中复习提纲'])

  // The host reports a change. The reload it causes must keep the teacher in this folder and not
  // lead back to the top.
  await board.run('Windows', 'webmine', 'update_resource')
  await expect.poll(() => rowNames(page)).toEqual(['第二单元', '习作《我的植物朋友》', '期中复习提纲'])
  await page.getByRole('navigation').getByText('三年级语文').waitFor()

  await act(page, '第二单元', '删除')
  // The question counts what lies inside as well: the two folders are 第二单元 and the 第一单元 moved into
  // it a moment ago.
  await page.getByText('确认删除3个课件和2个文件夹吗？').waitFor()
  await board.fault({ path: 'delQuoteResource', delayMs: 1500, times: 1 })
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  // The list hears of it also when nobody waits for the answer.
  await page.keyboard.press('Escape')
  await expect.poll(() => rowNames(page)).toEqual(['习作《我的植物朋友》', '期中复习提纲'])
  await page.getByRole('button', { name: '我的资源' }).click()
  await row(page, '科学课').waitFor()
})

it('shows what has changed elsewhere, but never takes a name from under the hands', async () => {
  const board = await openBoard()
  const page = await openCreation(board)
  // The service refuses the new name only after half a second. Until then the row already shows
  // it, and after the error message the old name has to be back, as the next step looks for 班级管理.
  await board.fault({ path: 'addOrEditResource', status: 500, delayMs: 500, times: 1 })
  await act(page, '班级管理', '重命名')
  await page.getByLabel('重命名').fill('四年级')
  await page.keyboard.press('Enter')
  await row(page, '四年级').waitFor()
  await page.getByText('编辑名称失败').waitFor()

  await act(page, '班级管理', '重命名')
  await page.getByLabel('重命名').fill('四年')
  // The name is half written when a new plan and the host's message arrive. The field must survive
  // the reload with its text, so that the last character completes 四年级.
  await board.switch('writePlan', { name: '《桂林山水》教案' })
  await board.run('Windows', 'webmine', 'update_resource')
  await page.getByLabel('重命名').pressSequentially('级')
  await page.keyboard.press('Enter')
  await row(page, '桂林山水').waitFor()
  await row(page, '四年级').waitFor()

  await board.switch('writePlan', { name: '《荷花》教案' })
  // This time no host message is sent. The return to the page alone has to make the list look for
  // changes.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await row(page, '荷花').waitFor()

  // A second page stands for another window. The deletion in the first has to reach it without
  // anything being done there.
  const drive = await board.open('webmine', 'Windows')
  await drive.getByText('公开课素材').waitFor()
  await act(page, '公开课素材', '删除')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await expect.poll(() => drive.getByText('公开课素材').count()).toBe(0)
})

it('misses and repeats no file when some are deleted from a long list', async () => {
  const board = await openBoard()
  // The files belong to another teacher, so the host is signed in with that account before the
  // page opens.
  await board.switch('fillDrive', { teacher: 1003, files: 100 })
  await board.control('POST', 'host/Windows/sign-in', { account: '13800000003' })
  const page = await openCreation(board, '练习 1')
  // All means the rows loaded so far, not the whole drive: 30 of the 100 files are deleted, and 70
  // have to remain.
  await page.getByRole('checkbox', { name: '全部' }).click()
  await page.getByRole('button', { name: '删除' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await page.getByText('删除成功').waitFor()

  const seen = new Set<string>()
  // Names are read after each scroll, also after the one that reaches the end, so the last rows
  // are included. Each reading may hold no name twice, while the set joins readings that overlap.
  // Had loading gone on from the old position after the deletion, files would be skipped and fewer
  // than 70 seen.
  for (let isAtEnd = false; !isAtEnd;) {
    isAtEnd = await page.locator('.scroller').evaluate(scrollOn)
    const names = await rowNames(page)
    expect(new Set(names).size).toBe(names.length)
    names.forEach((name) => seen.add(name))
  }
  expect(seen.size).toBe(70)
  await page.getByRole('button', { name: '大小' }).click()
  await page.getByRole('button', { name: '按照大小升序' }).click()
  // Numbers 1 to 30 are gone, so the smallest file left is number 31.
  await expect.poll(async () => (await rowNames(page))[0]).toBe('练习 31')
})

it('lets a new teacher begin in an empty drive', async () => {
  const board = await openBoard()
  await board.control('POST', 'host/Windows/sign-in', { account: '13800000003' })
  const page = await openCreation(board, '暂无文件')
  // The second click must not close the menu that the first has opened.
  await page.getByRole('button', { name: '新建' }).dblclick()
  await page.getByRole('menuitem', { name: '文件夹' }).click()
  // The field of the new folder has to take the focus by itself, since the name is typed without
  // clicking into it.
  await page.getByLabel('重命名').and(page.locator(':focus')).waitFor()
  await page.keyboard.type('第一单元')
  await page.keyboard.press('Enter')
  await expect.poll(() => rowNames(page)).toEqual(['第一单元'])
})

it('shows what the last of quick searches finds, and the truth when the service is away', async () => {
  const board = await openBoard()
  const page = await openCreation(board)
  await page.getByRole('button', { name: '搜索文件' }).click()
  await board.fault({ path: 'getUserResourceList', delayMs: 1500, times: 1 })
  await page.getByPlaceholder('搜索文件').fill('春')
  // An empty list of faults means that the search for 春 has taken the delay. Otherwise the next
  // search could be the slow one, and the order of answers would not be tested.
  await expect.poll(() => board.control('GET', 'faults')).toEqual([])
  await page.getByPlaceholder('搜索文件').fill('古诗')
  await expect.poll(() => rowNames(page)).toEqual(['古诗三首'])
  // Set without a number of times, this goes on until it is cleared. A failed search has to offer
  // a refresh instead of leaving the earlier result as if it were the answer.
  await board.fault({ path: 'getUserResourceList', cut: 'before' })
  await page.getByPlaceholder('搜索文件').fill('燕子')
  await page.getByRole('button', { name: '刷新' }).waitFor()
  await board.clearFaults()
  await page.getByRole('button', { name: '刷新' }).click()
  await expect.poll(() => rowNames(page)).toEqual(['《燕子》导学案'])
})

it.each(allKinds)('begins a lesson plan from a template in %s', async (kind) => {
  const board = await openBoard()
  const { state } = await board.host('Windows')
  // A plain browser has no host to tell it who is signed in, so the tokens of the Windows host are
  // passed in the address.
  const session = kind === 'Browser' ? `?token=${state.newToken}&oldSystemToken=${state.oldToken}` : ''
  const page = await board.open('webmine', kind, `#/creation/home${session}`)
  await page.locator('section').filter({ hasText: '教学设计' }).getByRole('button', { name: '选择模板' }).click()
  // Some hosts open the address themselves, others leave it to a browser tab, so both places are
  // searched. The empty fallback lets the poll go on until one turns up.
  const findAddress = async () => [...(await board.host(kind)).opened, ...board.context.pages().map((tab) => tab.url())]
    .find((address) => /teach-plan\/create|teachingPlanTemplate/.test(address)) ?? ''
  await expect.poll(findAddress).not.toBe('')
  const templates = await board.context.newPage()
  await templates.goto(await findAddress())
  await templates.getByText('实验课教案').waitFor()
  const begin = () => templates.getByRole('button', { name: '新建空白教案' }).click()
  await board.context.setOffline(true)
  // Listening starts together with the click, since offline a request fails almost at once. The
  // failure has to be certain before the network comes back, or the attempt might still succeed.
  await Promise.all([templates.waitForEvent('requestfailed'), begin()])
  await board.context.setOffline(false)
  await templates.getByText('网络异常').waitFor()
  // The button must work again after the failure, without a reload of the page.
  await begin()
  await planText(templates).waitFor()
})

it('comes back to the same folder after a reload of a plain browser', async () => {
  const board = await openBoard()
  const { state } = await board.host('Windows')
  const page = await board.open('webmine', 'Browser', `#/creation/home?token=${state.newToken}&oldSystemToken=${state.oldToken}`)
  await page.getByRole('button', { name: '三年级语文' }).click()
  await page.getByText('期中复习提纲').waitFor()
  // The first address names no folder, so the page itself has to remember where it was. The way
  // back to the top must still work afterwards.
  await page.reload()
  await page.getByText('期中复习提纲').waitFor()
  await page.getByRole('navigation').getByRole('button', { name: '我的资源' }).click()
  await row(page, '科学课').waitFor()
})

it('shares with a colleague and by links, never an open link for a protected one', async () => {
  const board = await openBoard()
  const page = await openCreation(board)
  await page.getByRole('checkbox', { name: '家长会发言稿' }).click()
  await page.getByRole('button', { name: '分享', exact: true }).click()
  await page.getByRole('button', { name: '链接分享' }).click()
  const copy = page.getByRole('button', { name: '复制', exact: true })
  await expect.poll(() => copy.isEnabled()).toBe(true)
  await board.fault({ path: 'shareResource', status: 500, times: 1 })
  // Protection is asked for and the service fails. The link at hand is still the open one, so it
  // must no longer be possible to copy it.
  await page.locator('.el-switch').last().click()
  await page.getByText('操作失败').waitFor()
  expect(await copy.isEnabled()).toBe(false)
  await page.getByLabel('密码').fill('k7m2')
  await expect.poll(() => copy.isEnabled()).toBe(true)
  // The last request is the one that counts, as earlier ones belong to the open link and the
  // failed change.
  expect((await board.requests('shareResource')).at(-1)!.query).toMatchObject({ algorithmType: '2', pwd: 'k7m2', resType: '3' })
  // Two characters are no complete password. Closing and reopening must not bring back a link that
  // can be copied while the password is unfinished.
  await page.getByLabel('密码').fill('k7')
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: '链接分享' }).click()
  await copy.waitFor()
  // While the dialog loads, the button could be disabled for that reason alone, so the check waits
  // for the mask to go.
  await expect.poll(() => page.locator('.el-loading-mask').count()).toBe(0)
  expect(await copy.isEnabled()).toBe(false)

  await page.keyboard.press('Escape')
  // Without a number nothing is shared. The first request to the service is therefore the one with
  // the colleague's number, which is why the check below reads entry 0.
  await page.getByRole('button', { name: '立即分享' }).click()
  await page.getByText('手机号码不能为空').waitFor()
  await page.getByPlaceholder('请输入手机号').fill('13800000002')
  await page.getByRole('button', { name: '立即分享' }).click()
  await page.getByText('分享成功').waitFor()
  expect((await board.requests('addWhiteBoardShareResources'))[0]!.body).toMatchObject({ telephone: '13800000002', shareType: '1' })
})

/** Nothing more may come of it, which only time shows. */
async function outwaitDoubleClick(page: Page): Promise<void> {
  // Longer than the gap between the two clicks of a double click, so a late reaction to the second
  // has time to show itself.
  await page.waitForTimeout(600)
}

/** Moves a list on by less than it shows; answers whether it has come to its end. */
async function scrollOn(list: Element): Promise<boolean> {
  // Runs inside the page, passed to evaluate as source text, and can therefore use none of the
  // variables of this module.
  list.scrollTop += 300
  // Three frames give the list time to notice the scroll and draw its next rows.
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
  // The closing words alone are not enough, as they may be in the list before they are scrolled
  // into view. The one pixel allows for fractions in scrollTop.
  return list.textContent.includes('已经到底部了') && list.scrollTop + list.clientHeight >= list.scrollHeight - 1
}

/**
 * The text has to be something that appears once the list is loaded. The default is a folder of
 * the usual teacher; tests with another account pass words that their own drive shows.
 */
async function openCreation(board: Board, text = '三年级语文'): Promise<Page> {
  const page = await board.open('webmine', 'Windows', '#/creation/home')
  await page.getByText(text).first().waitFor()
  return page
}
