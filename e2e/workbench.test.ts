/*
 * Covers the start page of the teacher space and the page where its apps are managed: opening apps
 * and work, notices, to-dos, the choice of main apps, websites, and news from the host. Pages are
 * opened through the board, and calls that reach the host are read back with board.calls. News
 * goes the other way through board.run, which calls a function of the page as the host would.
 * Since pages load in the background, a test first waits for what it later expects to stay or
 * vanish.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { hostKinds, openBoard } from './support/Board.ts'
import { pressTwice } from './support/pressTwice.ts'

/**
 * Reads the names in the region of the chosen apps alone, as the same app may also stand in other
 * lists on the page.
 */
const mainApps = (page: Page) => page.getByRole('region', { name: '我的应用' }).locator('.name')
const card = (page: Page, name: string) => page.getByRole('article').filter({ hasText: name })

it.each(hostKinds)('greets the teacher and opens apps and recent work through the %s host', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webmine', kind, '#/workbench/index')
  await page.getByRole('heading', { name: '，王晓雨' }).waitFor()
  await page.getByText('18°C').waitFor()
  await page.getByRole('button', { name: '题库' }).dblclick()
  // One entry despite the double click: the app's id and the address to open.
  await expect.poll(() => board.calls(kind, 'viewApp')).toEqual([['3002', board.address('webtool', kind, '#/question-bank')]])

  await page.getByRole('button', { name: '春天的校园' }).click()
  await expect.poll(async () => (await board.host(kind)).handovers.map(({ text }) => text)).toEqual(['春天的校园'])
  await page.getByRole('button', { name: '查看更多' }).last().click()
  await expect.poll(() => board.calls(kind, 'goToCreation')).toEqual([['activeTab=create']])
})

it('opens apps and work in tabs of a plain browser', async () => {
  const board = await openBoard()
  const { newToken, oldToken } = (await board.host('Windows')).state
  // A plain browser gets its session from the address. The tokens are borrowed from the Windows
  // host of the same board.
  const page = await board.open('webmine', 'Browser', `#/workbench/index?token=${newToken}&oldSystemToken=${oldToken}`)
  for (const [name, address] of [['虚拟实验室', '/services/apps/3010/page'], ['《燕子》导学案', '/#/teach-plan/edit?id=']]) {
    const [tab] = await Promise.all([page.waitForEvent('popup'), page.getByRole('button', { name }).click()])
    // A new tab may be blank at first, so its address is polled. The id at the end of the second
    // one is left open.
    await expect.poll(() => tab.url()).toContain(address)
  }
})

it('keeps apps and recent work when their news cannot be loaded', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/workbench/index')
  // Both lists must be on show before their requests fail, or there would be nothing to keep.
  await page.getByRole('button', { name: '家长会发言稿' }).waitFor()
  await page.getByRole('button', { name: '题库' }).waitFor()
  for (const path of ['getNewestResourceList', 'getUserApplyList']) await board.fault({ path, status: 500, times: 1 })
  // The two calls from the host make the page load its lists again, now against the faults.
  await board.run('Windows', 'webmine', 'update_resource')
  await board.run('Windows', 'webmine', 'update_language', 'en')
  await page.getByText('Recent').waitFor()
  // An empty list of faults means that both have struck. Without this wait the checks below could
  // pass before anything had failed.
  await expect.poll(() => board.control('GET', 'faults')).toEqual([])
  await expect.poll(() => page.locator('.card[aria-busy=true]').count()).toBe(0)
  await page.getByRole('button', { name: '家长会发言稿' }).waitFor()
  expect(await page.getByRole('button', { name: '题库' }).count()).toBe(1)
})

it('shows notices until they are read', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/workbench/index')
  const bell = page.getByRole('button', { name: '消息通知' })
  await bell.locator('.mark').waitFor()
  // Opening a notice is what marks it as read. The dialog must be gone before the bell can be used
  // for the next one.
  for (const notice of ['公开课《水的循环》', '批改习作']) {
    await bell.click()
    await page.getByRole('button', { name: notice }).click()
    await page.getByRole('dialog').getByText(notice).waitFor()
    await page.keyboard.press('Escape')
    await expect.poll(() => page.getByRole('dialog').count()).toBe(0)
  }
  // The bell has the focus again.
  await page.keyboard.press('Enter')
  const unread = page.locator('.notice .dot')
  // Two notices with a dot remain after the two that were opened.
  await expect.poll(() => unread.count()).toBe(2)
  // Reaching the end of the panel brings older notices, so marking all as read is tested on a list
  // that has grown.
  await page.locator('.panel:has(> .notice)').evaluate((panel) => panel.scrollTo(0, panel.scrollHeight))
  await page.getByText('新学期第一次年级会议').waitFor()
  await page.getByRole('button', { name: '全部标为已读' }).click()
  await expect.poll(() => unread.count()).toBe(0)
  await expect.poll(() => bell.locator('.mark').count()).toBe(0)
})

it('shows what was done on another device to who comes back', async () => {
  const board = await openBoard()
  // Two hosts on one board share the same server data, which makes the second page the other
  // device.
  const [page, other] = [await board.open('webmine', 'Windows', '#/workbench/index'), await board.open('webmine', 'QT', '#/workbench/index')]
  for (const each of [page, other]) await each.getByRole('tab', { name: '待办事项' }).click()
  await page.getByRole('checkbox', { name: '买班级图书' }).waitFor()
  await other.getByRole('checkbox', { name: '买班级图书' }).click()
  await expect.poll(() => other.getByRole('checkbox', { name: '买班级图书' }).count()).toBe(0)
  await board.switch('writePlan', { name: '荷花', content: '' })
  // Stands for coming back to the page. It must fetch its data anew on this event, without a
  // reload.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await page.getByRole('button', { name: '荷花' }).waitFor()
  await expect.poll(() => page.getByRole('checkbox', { name: '买班级图书' }).count()).toBe(0)
})

it('shows the next teacher nothing of the one before', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/workbench/index')
  await page.getByRole('button', { name: '家长会发言稿' }).waitFor()
  await board.control('POST', 'host/Windows/sign-in', { account: '13800000002' })
  const { state } = await board.host('Windows')
  // The page stays open through the change of teacher and learns of it by this call: first the
  // user record, then the old token, then the new one.
  await board.run('Windows', 'webmine', 'update_userInfo', state.userInfo, state.oldToken, state.newToken)
  // Waits until the list has been requested with the new token. Only then does a missing button
  // say something about the next teacher.
  await expect.poll(async () => (await board.requests('getNewestResourceList')).at(-1)!.headers.authorization).toBe(`Bearer ${state.newToken}`)
  await expect.poll(() => page.getByRole('button', { name: '家长会发言稿' }).count()).toBe(0)
})

it('keeps the main apps as the teacher has chosen them, and takes back what was not saved', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'QT', '#/workbench/myApp?isEditMode=1')
  // Six apps, which is as many as the page allows, so adding another must be refused until one is
  // removed.
  const before = ['教案编写', '班级管理', '题库', '习题册', '虚拟实验室', '录屏助手']
  await expect.poll(() => mainApps(page).allTextContents()).toEqual(before)
  await page.getByRole('button', { name: '删除 教案编写' }).first().click()
  await page.getByRole('button', { name: '取消' }).click()
  // Cancelling brings the deleted app back to its old place.
  await expect.poll(() => mainApps(page).allTextContents()).toEqual(before)
  await page.getByRole('button', { name: '录屏助手' }).click()
  await expect.poll(() => board.calls('QT', 'openApp')).toEqual([['3031']])

  await page.getByRole('button', { name: '编辑', exact: true }).dblclick()
  await page.getByRole('button', { name: '添加 计算器' }).click()
  await page.getByText('最多只能添加6个应用').waitFor()
  // Pressing twice must not take away the neighbour that moves into the place of the deleted app.
  await pressTwice(page.getByRole('button', { name: '删除 教案编写' }).first())
  await page.getByRole('button', { name: '添加 计算器' }).click()
  await page.getByRole('button', { name: '保存' }).click()
  await page.getByText('保存成功').waitFor()
  await page.getByRole('button', { name: '关闭' }).click()
  await page.getByText('最近创作').waitFor()
  // The new app stands last, and the order of the others is kept.
  await expect.poll(() => mainApps(page).allTextContents()).toEqual(['班级管理', '题库', '习题册', '虚拟实验室', '计算器'])
})

it('changes no main apps that it could not load', async () => {
  const board = await openBoard()
  // Has no limit of times, so loading fails until clearFaults. Editing stays disabled meanwhile,
  // since saving an unloaded list could overwrite the teacher's choice.
  await board.fault({ path: 'getUserApplyList', cut: 'before' })
  const page = await board.open('webmine', 'Windows', '#/workbench/myApp?isEditMode=1')
  const reload = page.getByRole('button', { name: '刷新' })
  await reload.waitFor()
  expect(await page.getByRole('button', { name: '编辑', exact: true }).isEnabled()).toBe(false)
  await board.clearFaults()
  await reload.click()
  await expect.poll(() => mainApps(page).count()).toBe(6)
})

it('shows the chosen category although the first list is still on its way, and keeps websites of the teacher', async () => {
  const board = await openBoard()
  await board.fault({ path: 'getApplyList', delayMs: 2000, times: 1 })
  const page = await board.open('webmine', 'Windows', '#/workbench/myApp')
  // The fault is used up as soon as the first request has met it. From then on the slow answer is
  // known to be on its way.
  await expect.poll(() => board.control('GET', 'faults')).toEqual([])
  // The loading mask may lie over the categories, and an ordinary click would wait for it to go.
  // The event reaches the element directly.
  await page.locator('.category', { hasText: '管理决策' }).dispatchEvent('click')
  await card(page, '排课助手').waitFor()
  // The calculator belongs to the first list and must not show under the chosen category.
  expect(await card(page, '计算器').count()).toBe(0)

  await page.locator('.el-loading-mask').waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '常用网站' }).click()
  await page.getByRole('button', { name: '添加', exact: true }).click()
  await page.getByLabel('网址').fill('localhost')
  await page.getByLabel('工具名称').fill('班级博客 ')
  await page.keyboard.press('Enter')
  await page.getByText('请输入有效的网址').waitFor()
  await page.getByLabel('网址').fill(' blog.school.example/3-2 ')
  await page.keyboard.press('Enter')
  await card(page, '班级博客').getByRole('button', { name: '查看' }).click()
  await expect.poll(async () => (await board.calls('Windows', 'viewApp'))[0]?.[1]).toBe('https://blog.school.example/3-2')

  const remove = async () => {
    await card(page, '班级博客').getByRole('button', { name: '删除' }).click()
    await page.getByRole('dialog').getByRole('button', { name: '删除' }).click()
    await page.getByRole('dialog').waitFor({ state: 'hidden' })
  }
  // The first removal fails, and the card must stay, because the second removal needs its button.
  await board.fault({ path: 'delApply', status: 500, times: 1 })
  await remove()
  await page.getByText('操作失败').waitFor()
  await remove()
  await expect.poll(() => card(page, '班级博客').count()).toBe(0)
})

it.each([['13800000001', true], ['13800000002', false]])('lets teacher %s into the partner app: %s', async (account, isLetIn) => {
  const board = await openBoard()
  await board.control('POST', 'host/Windows/sign-in', { account })
  const page = await board.open('webmine', 'Windows', '#/workbench/myApp')
  const view = card(page, '智慧作业').getByRole('button', { name: '查看' })
  await view.click()
  // Without the permission the message is the whole outcome, and the test ends here.
  if (!isLetIn) return page.getByText('您没有智慧作业权限').waitFor()
  await expect.poll(async () => (await board.host('Windows')).opened).toHaveLength(1)
  const partner = await board.context.newPage()
  // The host notes the address of the partner app, and opening it here shows that the teacher is
  // known there.
  await partner.goto((await board.host('Windows')).opened[0]!)
  await partner.getByText('王晓雨老师，今天有 3 份作业等您批改').waitFor()

  // The teacher reads of a host that refuses, and that a dead line says nothing about the permission.
  await board.changeHost('Windows', { failingCalls: ['openApp'] })
  await page.getByRole('button', { name: '录屏助手' }).first().click()
  await page.getByText('操作失败').waitFor()
  await board.fault({ path: 'verifyJobRole', cut: 'before' })
  await view.click()
  await page.getByText('网络异常').waitFor()
})

it.each(hostKinds)('reports downloads and installations of the %s host to the page', async (kind) => {
  const board = await openBoard()
  const page = await board.open('webmine', kind, '#/workbench/index')
  await page.getByText('最近创作').waitFor()
  // The argument is the name of the host's object on window, which differs from host to host.
  await page.evaluate(async (object) => {
    const host = (window as unknown as Record<string, Record<string, (...args: unknown[]) => unknown>>)[object]!
    const told: unknown[] = []
    // The host reports by calling functions whose names begin with the name of its object. They
    // must exist before the download starts, or the first news would be lost.
    Object.assign(window, {
      told,
      [`${object}_update_download_progress`]: (text: string) => told.push(text),
      [`${object}_app_install_success`]: (id: string) => told.push(id),
    })
    await host.downloadApp!('3031')
    await host.installApp!('3031', '/services/apps/3031/screen-recorder.pkg')
  }, { Windows: 'webBrowserObj', QT: 'webview_qt', Android: 'webview_android' }[kind])
  const told = () => page.evaluate(() => (window as unknown as { told: unknown[] }).told)
  // Both functions write to one list: the bare id comes from the finished installation, the JSON
  // text from the download at 100 percent.
  await expect.poll(told).toContain('3031')
  await expect.poll(told).toContain('{"fsId":"3031","progress":100}')
})
