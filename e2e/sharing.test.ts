/*
 * Drives the sharing pages in a browser: a file or pack goes from one teacher to another, is
 * received, ignored or quoted, or is opened through a link with a code. A test opens its own
 * board, which starts pages for a kind of host, makes chosen requests fail or wait, and gives back
 * the requests it recorded. So what the page shows is checked together with what it sent. Faults
 * and sign-ins have to be in place before the step they are meant for, and checks that read the
 * page once follow a wait that lets it settle.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, openBoard } from './support/Board.ts'
import { paste } from './support/clipboard.ts'

/**
 * The query stands behind the hash, so the browser keeps it from the server and the page's own
 * routing has to read teacher and school from it.
 */
const chineseTeacher = '#/teacher-home?teacherId=1004&schoolId=11'

/**
 * An article counts when it holds a button with exactly this name; without exact, '2 燕子' would
 * also fit '12 燕子'. Several articles may match, and first() keeps Playwright from refusing an
 * ambiguous locator. The locator is looked up anew at each use, so it outlives a redraw or a
 * reload.
 */
const packNamed = (page: Page, name: string) => page.getByRole('article').filter({ has: page.getByRole('button', { name, exact: true }) }).first()

/** Emily Carter has the sharing whiteboard, the demo teacher all others. */
async function openAsEmily(board: Board, route: string): Promise<Page> {
  // The account changes before the page opens, so the page starts with it. Pages of the Windows
  // host keep the demo teacher, which gives the first test its two sides.
  await board.control('POST', 'host/QT/sign-in', { account: 'emily@school.test' })
  return board.open('webmine', 'QT', route)
}

async function quotes(board: Board): Promise<unknown[]> {
  // The search text is a part of campusQuote, the path that gets the delay further down, and would
  // fit a spelling with a capital C as well. An empty result means that no quote was sent.
  return (await board.requests('ampusQuote')).map(({ body }) => body)
}

it('sends a colleague a file, who follows the sender and quotes a pack into a course', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const sender = await openAsEmily(board, '#/creation/home')
  await sender.getByRole('checkbox', { name: 'Animals Around Us' }).click()
  await sender.getByRole('button', { name: '分享', exact: true }).click()
  await sender.getByPlaceholder('请输入手机号').click()
  // The pasted number is wrapped in U+202D and U+202C, invisible marks for the direction of
  // writing, and has spaces inside and behind it. The share must still succeed, so the field has
  // to get down to the eleven digits. Filling the field would not go through a paste.
  await paste(sender, { 'text/plain': '\u202D138 0000 0001\u202C ' })
  await sender.getByRole('button', { name: '立即分享' }).click()
  await sender.getByText('分享成功').waitFor()

  const page = await board.open('webmine', 'Windows', '#/resource-center/personal/share')
  // The sender may have several shares in the list, and the first is taken. As the locator is
  // looked up again after receiving, the share has to keep its place for the wait on 已接收 to find
  // it.
  const share = page.getByRole('listitem').filter({ hasText: 'Emily Carter' }).first()
  await share.getByRole('button', { name: '接收' }).click()
  await page.getByRole('dialog').getByText('科学课').click()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()
  await share.getByRole('button', { name: '已接收' }).waitFor()

  await page.goto(board.address('webmine', 'Windows', '#/teacher-home?teacherId=1002&schoolId=12'))
  // The second click must not take back the first: the waits below need the teacher to end up
  // followed.
  await page.getByRole('button', { name: '不关注' }).dblclick()
  await page.getByText('关注成功').waitFor()
  await page.getByRole('button', { name: '已关注' }).waitFor()
  await page.goto(board.address('webmine', 'Windows', '#/resource-center/attention'))
  await page.getByRole('heading', { name: '我的关注 6' }).waitFor()
  await page.getByRole('link', { name: 'Emily Carter' }).click()

  const pack = packNamed(page, 'Lesson 1 At the zoo')
  // The first run of digits in the label is the count so far: '引用 12' gives 12, and the wait at
  // the end of the quote then looks for '引用 13'. A label without digits gives null, which Number
  // turns into 0, so '引用 1' is expected.
  const count = Number((await pack.getByRole('button', { name: '引用' }).textContent())!.match(/\d+/))
  await pack.getByRole('button', { name: '引用' }).click()
  const dialog = page.getByRole('dialog', { name: '引用' })
  // The target is chosen from the outside in: class, unit, lesson. A class alone is not enough, as
  // the test on chapters of another course shows.
  await dialog.getByRole('button', { name: '三年级1班' }).click()
  await dialog.getByText('第一单元 可爱的生灵').click()
  await dialog.getByText('2 燕子').click()
  await dialog.getByRole('button', { name: '确定' }).click()
  await page.getByText('操作成功').waitFor()
  await pack.getByRole('button', { name: `引用 ${count + 1}` }).waitFor()

  await page.goto(board.address('webmine', 'Windows', '#/resource-center/personal'))
  await page.getByRole('button', { name: '科学课' }).click()
  // Here the file received from the share turns up in the folder that was picked in the receiving
  // dialog.
  await page.getByText('Animals Around Us').waitFor()
  await page.getByRole('navigation', { name: '我的资源' }).getByText('我的资源').click()
  await page.getByRole('button', { name: '科学课' }).waitFor()
  // Right after a folder's name was clicked, the list takes a click on the next one for the rest of a double-click.
  await page.reload()
  await page.getByRole('button', { name: '语文（三年级下册）' }).click()
  // This is the result of the quote: a file of the pack now lies under the course.
  await page.getByText('At the zoo 课件').waitFor()
})

it.each(['Android', 'Browser'] as const)('receives single files of a share, the rest once, and leaves another: %s', async (kind) => {
  const board = await openBoard()
  const { state } = await board.host('Windows')
  // A page in a plain browser has no host to ask for the session, so the tokens travel in the
  // route. They are borrowed from the Windows host of the same board; for Android the route stays
  // bare.
  const session = kind === 'Browser' ? `?token=${state.newToken}&oldSystemToken=${state.oldToken}` : ''
  const page = await board.open('webmine', kind, `#/resource-center/personal/share${session}`)
  const openShare = (comment: string) => page.getByRole('listitem').filter({ hasText: comment }).getByRole('button', { name: '查看' }).click()
  const file = (name: string) => page.getByRole('row').filter({ hasText: name })
  const dialog = page.getByRole('dialog')
  // Needs the dialog to be open already. It picks the top of the file tree as the target and
  // confirms.
  const receive = async () => {
    await dialog.getByText('全部文件').click()
    await dialog.getByRole('button', { name: '确定' }).click()
  }

  await openShare('公开课用过')
  // The failure is used up by the first confirmation. The dialog then has to stay open with its
  // target still chosen, because the second attempt is a bare click on 确定.
  await board.fault({ path: 'updateResourceType', status: 500, times: 1 })
  await file('古诗三首 课件').getByRole('button', { name: '接收' }).click()
  await receive()
  await page.getByText('操作失败').waitFor()
  await dialog.getByRole('button', { name: '确定' }).click()
  await file('古诗三首 课件').getByText('已接收').waitFor()
  // The exact name keeps the 已接收 marks out, which contain the same two characters. The first such
  // button on the page takes what is left of the share, so 教案 gets its mark without a click in its
  // own row.
  await page.getByRole('button', { name: '接收', exact: true }).first().click()
  await receive()
  await file('古诗三首 教案').getByText('已接收').waitFor()

  await page.getByRole('button', { name: '返回' }).click()
  await openShare('方位游戏')
  await file('认识东南西北 课件').getByRole('button', { name: '接收' }).click()
  await receive()
  await file('认识东南西北 课件').getByText('已接收').waitFor()
  // One file is received by now. Ignoring the share may mark the remaining files, but must leave
  // that one as it is.
  await page.getByRole('button', { name: '忽略' }).click()
  await page.getByRole('button', { name: '已忽略' }).waitFor()
  await file('认识东南西北 动画讲解').getByText('已忽略').waitFor()
  // isVisible answers at once without waiting, so this check stands after the wait for the other
  // row's new mark.
  expect(await file('认识东南西北 课件').getByText('已接收').isVisible()).toBe(true)

  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('button', { name: /分享给我的\s*14/ }).waitFor()
  await page.getByRole('navigation', { name: '资源中心' }).getByRole('button', { name: '全部文件' }).click()
  await page.getByText('古诗三首 教案').waitFor()
  // The first attempt to receive this file failed and was repeated, and that must not leave two
  // copies. count() does not wait either; the wait for 教案 before it makes sure the list is there.
  expect(await page.getByText('古诗三首 课件').count()).toBe(1)
})

it('shares a pack by a link of its own, with a colleague, or with the school alone', async () => {
  // The page writes the link to the clipboard and the test reads it back, and the browser grants
  // both by permission.
  const board = await openBoard({ permissions: ['clipboard-read', 'clipboard-write'] })
  const page = await board.open('webmine', 'Windows', chineseTeacher)
  const dialog = page.getByRole('dialog', { name: '分享' })
  const share = (name: string) => packNamed(page, name).getByRole('button', { name: '分享' }).click()
  const copy = dialog.getByRole('button', { name: '复制链接' })
  const shares = async () => (await board.requests('addWhiteBoardShareResources')).map(({ body }) => body as Record<string, unknown>)

  await share('2 燕子')
  // The number is still empty, so the form has to stop here. The list of requests at the end of
  // the test has no entry for this click.
  await dialog.getByRole('button', { name: '立即分享' }).click()
  await dialog.getByText('请输入手机号码').waitFor()
  await dialog.getByRole('tab', { name: '链接分享' }).click()
  await expect.poll(() => copy.isEnabled()).toBe(true)
  await dialog.getByRole('button', { name: '取消' }).click()
  // The delay keeps the second pack's link on its way while the dialog is already open. The copy
  // button must be off during that time, or it could hand out the link of the pack before. No tab
  // is clicked after reopening, so the dialog has to come back on the link tab.
  await board.fault({ path: 'shareResource', delayMs: 600, times: 1 })
  await share('3 荷花')
  expect(await copy.isEnabled()).toBe(false)
  await expect.poll(() => copy.isEnabled()).toBe(true)
  await copy.click()
  await page.getByText('复制成功').waitFor()
  const [first, second] = (await board.requests('shareResource')).map(({ query }) => query)
  expect(first).toMatchObject({ resType: '10', algorithmType: '1' })
  expect(first).not.toHaveProperty('id')
  // The two requests stand in the order of the two packs, and a different superiorsId shows that
  // the second pack did not reuse the first one's link.
  expect(second!.superiorsId).not.toBe(first!.superiorsId)

  const visitor = await board.context.newPage()
  // The copied link is opened as it is, and has to lead to the second pack.
  await visitor.goto(await page.evaluate(() => navigator.clipboard.readText()))
  await visitor.getByRole('heading', { name: '3 荷花' }).first().waitFor()
  await visitor.close()

  await dialog.getByRole('tab', { name: '手机分享' }).click()
  await dialog.getByLabel('手机号码').fill('13800000002')
  // A double click has to send one share; a second one would show up as an extra entry in the list
  // at the end.
  await dialog.getByRole('button', { name: '立即分享' }).dblclick()
  await dialog.waitFor({ state: 'hidden' })
  await share('2 燕子')
  // The choice is switched from the keyboard. Together with 平台资源 it makes the share go out with
  // shareType '2' and an empty telephone.
  await dialog.getByLabel('分享给TA人').press('Space')
  await dialog.getByText('平台资源').click()
  // It is over with its request, also when that fails.
  await board.fault({ path: 'addWhiteBoardShareResources', status: 500, times: 1 })
  await dialog.getByRole('button', { name: '立即分享' }).click()
  await page.getByText('操作失败').waitFor()
  await dialog.waitFor({ state: 'hidden' })
  // The refused request is recorded too, so two entries are expected. resType is the number 10 in
  // these bodies, but the text '10' in the query for a link.
  expect((await shares()).map(({ shareType, telephone, resType }) => [shareType, telephone, resType])).toEqual([['7', '13800000002', 10], ['2', '', 10]])
})

it('quotes nothing into a folder or a chapter of another course', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', chineseTeacher)
  await packNamed(page, '1 古诗三首').getByRole('button', { name: '1 古诗三首' }).click()
  await page.getByRole('button', { name: '引用 古诗三首 教案' }).click()
  const dialog = page.getByRole('dialog', { name: '引用' })
  const confirm = dialog.getByRole('button', { name: '确定' })
  // The host has the lesson on division open.
  await dialog.locator('.is-current').getByText('口算除法').waitFor()
  // The button has to be on before the fault is set, so that finding it off afterwards can be put
  // down to the failed change of class.
  await expect.poll(() => confirm.isEnabled()).toBe(true)

  // When the course of the new class can't be fetched, confirming must be blocked, or the file
  // could go into the course shown before. A second click on the same class has to ask again.
  await board.fault({ path: 'getGenerateCourseId', status: 500, times: 1 })
  await dialog.getByRole('button', { name: '三年级1班' }).click()
  await page.getByText('操作失败').waitFor()
  expect(await confirm.isEnabled()).toBe(false)
  await dialog.getByRole('button', { name: '三年级1班' }).click()
  // The course is known now, but no chapter is chosen: the page answers with a message and sends
  // nothing.
  await confirm.click()
  await page.getByText('请选择章节').waitFor()
  expect(await quotes(board)).toEqual([])

  await dialog.getByRole('tab', { name: '我的资源库' }).click()
  // The delay holds the first quote open so that the second click falls into it. Playwright waits
  // for a button to be enabled before it clicks, so the button must stay enabled and the page
  // itself must turn the repeat away.
  await board.fault({ path: 'campusQuote', delayMs: 600, times: 1 })
  await confirm.click()
  await confirm.click()
  await page.getByText('数据提交中，请勿重复点击').waitFor()
  await dialog.waitFor({ state: 'hidden' })
  // toMatchObject also compares the length of an array, so this proves a single quote. No folder
  // was picked, and parentId is '0'.
  expect(await quotes(board)).toMatchObject([{ quoteType: 3, parentId: '0' }])
  await page.getByRole('row').filter({ hasText: '古诗三首 教案' }).getByRole('cell', { name: '4', exact: true }).waitFor()
})

it('searches and likes the packs of a homepage, and shows the next teacher nothing of it', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webmine', 'Windows', chineseTeacher)
  await page.getByRole('heading', { name: '共享资源包 32' }).waitFor()
  // The list grows as its end is reached, so one scroll is not enough. Each round scrolls to the
  // present bottom and asks once whether the closing notice is in view.
  await expect.poll(async () => {
    await page.locator('.scroller').evaluate((list) => list.scrollTo(0, list.scrollHeight))
    return page.getByText('~ 暂无数据 ~').isVisible()
  }).toBe(true)
  await page.getByPlaceholder('请输入章节、资源名称').fill('燕子')
  await page.keyboard.press('Enter')
  await page.getByRole('heading', { name: '共享资源包 2' }).waitFor()
  const like = packNamed(page, '2 燕子').getByRole('button', { name: '赞' })
  const before = await like.textContent()
  // Both clicks together have to change the label and send one record.
  await like.dblclick()
  await expect.poll(() => like.textContent()).not.toBe(before)
  expect(await board.requests('addUserAccessRecord')).toHaveLength(1)

  const open = async () => {
    await packNamed(page, '2 燕子').getByRole('button', { name: '2 燕子' }).click()
    await page.getByRole('heading', { name: '2 燕子' }).waitFor()
  }
  await open()
  // The host forgets with the page what was handed over.
  await page.reload()
  // The full count shows that neither the opened pack nor the search for 燕子 came through the
  // reload. The pack is then opened again, so that the change of teacher meets a page with
  // something on it.
  await page.getByRole('heading', { name: '共享资源包 32' }).waitFor()
  await open()
  // The QT host serves as the source of another teacher's session: sign in there, read the state,
  // then pass it to the running Windows page. The page has to go back to the full homepage without
  // a reload.
  await board.control('POST', 'host/QT/sign-in', { account: 'emily@school.test' })
  const { state } = await board.host('QT')
  await board.run('Windows', 'webmine', 'update_userInfo', state.userInfo, state.oldToken, state.newToken)
  await page.getByRole('heading', { name: '共享资源包 32' }).waitFor()
})

it('asks for the code of a link, and opens it, though the service tells nothing of it before', async () => {
  const board = await openBoard()
  // The answer counts as a success but carries no data. With no limit on its use it holds for the
  // whole test, so the code has to work without these details.
  await board.fault({ path: 'shareResourceLinkInfo', status: 200, body: { success: true, state: '1', code: '', data: null } })
  // The link packs its parts, parted by slashes, into base64, and the last part is the code typed
  // below. Base64 may contain +, / and =, which have to be encoded inside a query.
  const page = await board.open('webtool', 'Browser', `#/share?share=${encodeURIComponent(btoa('20001/1001//ab12'))}`)
  await page.getByText('没有数据哦').waitFor()
  await page.getByLabel('提取码').fill('ab12')
  await page.getByRole('button', { name: '打开' }).click()
  await page.getByRole('heading', { name: '三年级语文', level: 1 }).waitFor()
})
