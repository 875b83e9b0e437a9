/*
 * Drives the poem page of webtool against a test board. Each test opens a board, sets its faults,
 * opens the poem route for one host kind and acts through roles and labels. It then looks at the
 * page and, where a host or the service is concerned, at the calls and requests that the board has
 * recorded. A fault has to be set before the step it is meant to hit. A plain expect doesn't
 * retry, so a visible sign is awaited first or the check is polled.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { hostKinds, openBoard } from './support/Board.ts'
import { compose } from './support/compose.ts'

const route = '#/ancientPoetry'
/**
 * Android's name begins with a small letter, so recorded calls have to be looked up by host kind.
 */
const insertNames = { Windows: 'InsertGuShiCi', QT: 'InsertGuShiCi', Android: 'insertGuShiCi' }
/**
 * Looks only inside the navigation: Playwright refuses to press when two buttons match, and a name
 * matches on a part of the label too.
 */
const mode = (page: Page, name: string) => page.getByRole('navigation').getByRole('button', { name })
const searchField = (page: Page) => page.getByRole('search').getByRole('combobox')

it.each(hostKinds)('puts the picked poem on the whiteboard of %s', async (kind) => {
  const board = await openBoard()
  const page = await board.open('webtool', kind, route)
  const poem = page.getByRole('button', { name: '静夜思' })
  await poem.waitFor()
  // No poem is open yet. The hint is awaited before the calls are counted, so that zero means the
  // notice was handled and nothing was inserted.
  await board.run(kind, 'webtool', 'noticeInsertGuShiCi')
  await page.getByText('请选择要插入的古诗词~').waitFor()
  expect(await board.calls(kind, insertNames[kind])).toHaveLength(0)

  await poem.click()
  await page.getByRole('article').getByText('低头思故乡。').waitFor()
  // With a poem open the same notice returns the text '1', not a number.
  expect(await board.run(kind, 'webtool', 'noticeInsertGuShiCi')).toBe('1')
  await searchField(page).fill('李白')
  // Another poem lies under the suggestion.
  await page.getByRole('search').getByRole('button', { name: '望天门山' }).dblclick({ position: { x: 60, y: 20 } })
  // One handover comes from the notice and one from the suggestion, so 2 means that the double
  // press inserted once.
  await expect.poll(async () => (await board.host(kind)).handovers.length).toBe(2)
  // The article still shows the first poem: inserting from a suggestion doesn't open it, and the
  // second press didn't reach the poem beneath.
  expect(await page.getByRole('article').getByText('低头思故乡。').count()).toBe(1)
  const inserted = await board.calls(kind, insertNames[kind])
  // The flag is false for both library poems; the teacher's own poem in the next test is handed
  // over with true.
  expect(inserted.map(([text, isNew]) => [JSON.parse(String(text)).title, isNew])).toEqual([['静夜思', false], ['望天门山', false]])
})

it('writes an own poem by touch, inserts it, renames and deletes it', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 }, hasTouch: true })
  const page = await board.open('webtool', 'Android', route)
  await page.getByRole('button', { name: '静夜思' }).waitFor()
  // A list that can't be loaded is no empty one.
  await board.fault({ path: '/getResourceRelates', status: 503, times: 1 })
  // This first load uses up the single fault, so the refresh in the next step gets a normal
  // answer.
  await mode(page, '我的').tap()
  await page.getByRole('button', { name: '刷新' }).tap()
  await page.getByRole('button', { name: '创建古诗词' }).tap()
  const goOn = page.getByRole('button', { name: '填写正文' })
  await page.getByLabel('题目').fill('晨读')
  await page.getByLabel('作者').fill('王晓雨')
  // Title and author are filled in, but without a dynasty the way on must stay barred.
  expect(await goOn.isDisabled()).toBe(true)
  await page.getByText('请选择朝代').tap()
  await page.getByRole('option', { name: '当代' }).tap()
  await goOn.tap()
  await page.getByLabel('第1行', { exact: true }).fill('晓日临窗照')
  await page.getByLabel('第4行', { exact: true }).tap()
  await page.getByLabel('第5行', { exact: true }).fill('书声满教堂')
  expect(await page.getByRole('button', { name: '删除第1行' }).isVisible()).toBe(true)
  // The next step's button comes to stand under the pointer.
  await page.getByRole('button', { name: '填写翻译' }).dblclick()
  // Each line of the poem labels the field for its translation. Had the second press gone through
  // to the next button, the poem would have been finished before this field could be filled.
  await page.getByLabel('晓日临窗照').fill('早晨的太阳照着窗子。')
  await page.getByRole('button', { name: '完成创建' }).tap()
  await expect.poll(() => board.calls('Android', 'insertGuShiCi')).toHaveLength(1)
  const [text, isNew] = (await board.calls('Android', 'insertGuShiCi'))[0]!
  expect([JSON.parse(String(text)), isNew]).toMatchObject([{ dynasty: '当代', content: '晓日临窗照\r\n书声满教堂', translation: '早晨的太阳照着窗子。' }, true])

  const back = page.getByRole('button', { name: '返回', exact: true })
  await back.tap()
  await back.dblclick()
  await page.getByRole('heading', { name: '一、' }).waitFor()
  await back.click()
  // The host gets its values as text, first 'false' and then 'true'. The repeated presses on the
  // way back must not add a third call.
  expect(await board.calls('Android', 'isShowInsertButton')).toEqual([['false'], ['true']])

  // A double press has to leave the menu open, because the next step taps an entry in it.
  await page.getByRole('button', { name: '更多：晨读' }).dblclick()
  await page.getByRole('button', { name: '重命名' }).tap()
  await page.getByLabel('重命名').fill('早读')
  await page.getByLabel('重命名').press('Enter')
  await page.getByRole('button', { name: '更多：早读' }).tap()
  // The button with the new name was awaited just before, so exactly one request here means that
  // Enter saved the name once.
  expect(await board.requests('/updateResource')).toHaveLength(1)
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.getByText('暂无内容').waitFor()
})

it('keeps to the mode and the search that the teacher asked for last', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Windows', route)
  await page.getByRole('button', { name: '静夜思' }).waitFor()
  // Holds the next list answer back for 600 ms, so that it can come in after the mode has changed
  // to the poets, whose list must stay.
  await board.fault({ path: '/getResourceRelates', delayMs: 600, times: 1 })
  await page.getByLabel('学段').selectOption('高中')
  await mode(page, '诗人').click()
  await page.getByRole('heading', { name: '先秦' }).waitFor()

  await searchField(page).fill('苏')
  await searchField(page).press('Enter')
  await page.getByRole('button', { name: '苏轼 — 宋代 —' }).click()
  await page.getByRole('heading', { name: '宋代 · 苏轼' }).waitFor()
  // The first way back leads from the poet to the results, with the search field already emptied;
  // the second leads from the results to all poets.
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('button', { name: '苏轼 — 宋代 —' }).waitFor()
  expect(await searchField(page).inputValue()).toBe('')
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('heading', { name: '先秦' }).waitFor()

  // The library stays as it was left, and a new list begins at its top.
  await page.getByRole('button', { name: '清代', exact: true }).click()
  await page.getByRole('button', { name: '龚自珍' }).click()
  await page.getByRole('button', { name: '返回' }).click()
  // The box is measured from the top of the viewport, so a y under 1080 means the poet is within a
  // window of that height again. It is polled because the list may be drawn before its position is
  // restored.
  await expect.poll(() => page.getByRole('button', { name: '龚自珍' }).boundingBox()).toMatchObject({ y: expect.toSatisfy((y: number) => y < 1080) })
  await mode(page, '教材').click()
  await page.getByRole('button', { name: '短歌行' }).waitFor()
  // With the scroll position of the previous list kept, this first heading would lie above the
  // viewport, at a negative y.
  expect((await page.getByRole('heading', { name: '高一' }).boundingBox())!.y).toBeGreaterThan(0)
})

it('suggests nothing that the text does not name, since a press inserts at once', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Windows', route)
  const suggestion = (name: string) => page.getByRole('search').getByRole('button', { name })
  await searchField(page).fill('江雪')
  await suggestion('江雪').waitFor()
  await board.fault({ path: '/getRelateListBySearch', delayMs: 500, times: 1 })
  // Selected, so that the composed text replaces the old one. The answer for it takes 500 ms, and
  // count doesn't wait, so an old suggestion kept until then would be found.
  await searchField(page).selectText()
  await compose(page, 'deng', '登高')
  expect(await suggestion('江雪').count()).toBe(0)
  await suggestion('登高').waitFor()
})

it('shows the results of a search that began before the library had come', async () => {
  const board = await openBoard()
  // The search starts while this answer is still out and ends after it, 1500 ms against 1000 ms,
  // so the library arrives in between and must not push the results aside.
  await board.fault({ path: '/getDictDataConfigList', delayMs: 1000, times: 1 })
  await board.fault({ path: '/getResourceRelatesBySearch', delayMs: 1500, times: 1 })
  const page = await board.open('webtool', 'Windows', route)
  await searchField(page).fill('苏')
  await searchField(page).press('Enter')
  await page.getByRole('button', { name: '苏轼 — 宋代 —' }).waitFor()
})

it('sends a signed-out teacher to the sign-in and then shows the own poems', async () => {
  const board = await openBoard()
  await board.signOut('Windows')
  const page = await board.open('webtool', 'Windows', route)
  await mode(page, '我的').click()
  await page.getByRole('button', { name: '确认' }).click()
  // The opened addresses are joined into one string, so that toContain can match a part of an
  // address.
  await expect.poll(async () => (await board.host('Windows')).opened.join()).toContain('weblogin')
  await board.control('POST', 'host/Windows/sign-in', { account: '13800000002' })
  await mode(page, '我的').click()
  await page.getByText('暂无内容').waitFor()
  expect(await page.getByText('登录过期').count()).toBe(0)

  // The next teacher gets a list of their own, though the last one's is open.
  await board.control('POST', 'host/Windows/sign-in', { account: '13800000001' })
  // Counted after the sign-in and before the press, so that the one request more can only belong
  // to the new teacher's list.
  const loaded = (await board.requests('/getResourceRelates')).length
  await mode(page, '我的').click()
  await expect.poll(async () => (await board.requests('/getResourceRelates')).length).toBe(loaded + 1)
})

it('can be read in a plain browser, where own poems ask for a sign-in', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Browser', route)
  await searchField(page).fill('登高')
  await page.getByRole('search').getByRole('button', { name: '登高' }).click()
  await page.getByRole('article').getByText('无边落木萧萧下').waitFor()
  // Neither answer signs the teacher in here, so the second round has to be asked again. Each
  // round waits for the dialog to go, or the next press would meet the old one.
  for (const answer of ['取消', '确认']) {
    await mode(page, '我的').click()
    await page.getByText('您还未登录，请先登录！').waitFor()
    await page.getByRole('button', { name: answer }).click()
    await page.getByRole('dialog').waitFor({ state: 'hidden' })
  }
})
