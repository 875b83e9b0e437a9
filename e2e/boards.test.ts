/*
 * Drives the drawing boards in a real browser: choosing, drawing, saving, inserting, reopening by
 * link and deleting. Each test opens a board of its own, which opens the pages, records the
 * requests and host calls, and makes chosen requests fail or wait. A fault is set just before the
 * step it is meant for, so the order of the lines matters. Answers reach the page later than the
 * clicks, which is why most results are polled for.
 */
import { expect, it } from 'vitest'
import { hostKinds, openBoard } from './support/Board.ts'
import { pressTwice } from './support/pressTwice.ts'

it.each(hostKinds)('finds, draws and inserts drawing boards on %s', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', kind, '#/netpad')
  // The host gets a board as JSON text in the first argument of `insertPainter`. The calls stay in
  // their order, so the length tells how many insertions there were.
  const inserted = async () => (await board.calls(kind, 'insertPainter')).map(([text]) => JSON.parse(text as string) as { id: number; title: string; webUrl: string })
  const cards = page.locator('article')

  await page.getByRole('button', { name: '正多边形 2', exact: true }).click()
  // Here the host asks for the insertion and no button of the page is pressed. The poll waits for
  // the page's answer.
  await board.run(kind, 'webtool', 'noticeInsert')
  await expect.poll(async () => (await inserted()).map(({ title }) => title)).toEqual(['正多边形 2'])

  await page.getByRole('button', { name: '我的画板' }).click()
  await pressTwice(page.getByRole('button', { name: '自行创作' }))
  // `#` and `&` would cut a link's query short if they weren't encoded. The heading behind the
  // link shows below that they come through.
  await page.getByRole('textbox', { name: '画板名称' }).fill('C#1 & 圆')
  const save = page.getByRole('button', { name: '保存' })
  await pressTwice(save)
  // Two in all: the platform's board from before and this one, although save was pressed twice.
  await expect.poll(async () => (await inserted()).length).toBe(2)
  await expect.poll(() => save.isEnabled()).toBe(true)
  // Holds the next store back for a second, so that going back meets a save still under way. The
  // page must ask, Escape stays, and the save still arrives as the third insertion.
  await board.fault({ path: '/saveOrUpdate', delayMs: 1000, times: 1 })
  await save.click()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByText('画板还没有保存').waitFor()
  await page.keyboard.press('Escape')
  await expect.poll(async () => (await inserted()).length).toBe(3)
  // The first insertion is the platform's board and is skipped. The other two are saves of one
  // drawing and must share an id: the later save changes the board and makes no new one.
  const [, first, second] = await inserted()
  expect(second!.id).toBe(first!.id)

  // The whiteboard opens the board again by its link.
  const link = await board.open('webtool', kind, `#/previewNetpad?${second!.webUrl.split('?')[1]}`)
  await link.getByRole('heading', { name: 'C#1 & 圆' }).waitFor()
  await link.locator('#netpadBox svg').waitFor()
  // The Qt host's methods answer nothing, so the page can't know that the whiteboard opened it.
  if (kind !== 'QT') await expect.poll(() => link.getByRole('button', { name: '返回' }).count()).toBe(0)
  // A page behind another one draws but once a second.
  await link.close()

  await page.getByRole('button', { name: '返回' }).click()
  // One card, though the board was stored twice.
  await expect.poll(() => cards.count()).toBe(1)
  // Once refused by a service in trouble, the board is still the teacher's own.
  await board.fault({ path: '/selectById', times: 1, status: 200, body: { success: false, state: '0', code: '服务异常' } })
  // Waiting begins before the press, or a quick answer could pass unnoticed.
  const ownBoards = page.waitForResponse(/getResourcess/)
  await page.getByRole('button', { name: '浏览' }).click()
  await ownBoards
  await page.locator('#netpadBox svg').waitFor()
  await page.getByRole('button', { name: '编辑' }).click()
  await page.getByRole('button', { name: '保存' }).waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('button', { name: '编辑' }).waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  // A press on the middle of the card chooses it.
  await cards.click()
  await page.getByRole('button', { name: 'C#1 & 圆', exact: true, pressed: true }).waitFor()
  // The delete button belongs to the same card, so the press that chose the card must not have
  // reached it.
  expect(await board.requests('/delUserResource')).toEqual([])
  await page.getByRole('button', { name: '删除 C#1 & 圆' }).click()
  await expect.poll(() => cards.count()).toBe(0)

  // Stored is stored, also when the list fails after it: the next save changes the same board.
  await page.getByRole('button', { name: '自行创作' }).click()
  await board.fault({ path: '/getResourcess', status: 500, times: 1 })
  await save.click()
  await page.getByText('服务器错误').waitFor()
  await save.click()
  // Whether each save carried an id: the first board was created and then changed, and so was the
  // second. Had the failed list made the page forget the new id, the last entry would be false.
  await expect.poll(async () => (await board.requests('/saveOrUpdate')).map(({ body }) => 'id' in (body as object))).toEqual([false, true, false, true])
})

it('loads every own board although an early one is deleted, and lets nobody edit the platform\'s', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/netpad')
  await page.locator('article').first().waitFor()
  // Taken from a request the page has sent itself, so that the boards stored below belong to the
  // same teacher.
  const token = (await board.requests('getResourcess'))[0]!.headers.token!
  // Runs inside the page, where the relative path leads to the platform. Each store is awaited, so
  // the boards are created in the order of their numbers.
  await page.evaluate(async (headerToken) => {
    for (let index = 1; index <= 120; index++) {
      await fetch('/services/lessons/cloudClass/drawing/resource/saveOrUpdate', {
        method: 'POST',
        headers: { 'content-type': 'application/json', token: headerToken },
        body: JSON.stringify({ resourceName: `画板 ${index}`, srcId: index, isShare: 0, path: '' }),
      })
    }
  }, token)
  await page.getByRole('button', { name: '我的画板' }).click()
  await pressTwice(page.getByRole('button', { name: '删除 画板 120' }))
  // Each round scrolls to the last card to make the list load on, until 120 − 1 = 119 are there.
  // After a deletion the later boards move up one place, so a list that simply asked for the next
  // page could miss one.
  await expect.poll(async () => {
    await page.locator('article').last().scrollIntoViewIfNeeded()
    return page.locator('article').count()
  }, { timeout: 15_000 }).toBe(119)

  const shared = await board.open('webtool', 'Windows', '#/previewNetpad?id=11100000&srcId=11100000&title=x&auth=0')
  // The picture comes first: on a page that has drawn nothing yet, a count of 0 would prove
  // nothing.
  await shared.locator('#netpadBox svg').waitFor()
  await expect.poll(() => shared.getByRole('button', { name: '编辑' }).count()).toBe(0)
})

it('keeps the school phase of a teacher who presses before the phases are there, or twice', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/netpad')
  await page.getByRole('button', { name: '小学 数学' }).click()
  await page.getByRole('radio', { name: '初中' }).check()
  await page.getByRole('button', { name: '确定' }).click()
  const phase = page.getByRole('button', { name: '初中 数学' })
  await phase.waitFor()
  // The phases now come a second late, so the press on the own boards after the reload arrives
  // before them.
  await board.fault({ path: '/getDictPhaseList', delayMs: 1000, times: 1 })
  await page.reload()
  const own = page.getByRole('button', { name: '我的画板' })
  await own.click()
  await phase.waitFor()
  // The phase chosen earlier is back without a question, and the early press still counts.
  expect([await page.getByRole('dialog').count(), await own.getAttribute('aria-current')]).toEqual([0, 'true'])

  await page.getByRole('button', { name: '自行创作' }).click()
  // The second press may fall on whatever the page shows in that place once it has gone back. It
  // must not open the choice of phases.
  await page.getByRole('button', { name: '返回' }).dblclick()
  await phase.waitFor()
  expect(await page.getByRole('dialog').count()).toBe(0)
})

it('shows the board of another teacher without a word of failure, and offers no change', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/previewNetpad?id=77&srcId=11100000&title=x&auth=0')
  await page.locator('#netpadBox svg').waitFor()
  await expect.poll(() => page.getByRole('button', { name: '编辑' }).count()).toBe(0)
  // Looked for after the picture and the buttons have settled, when a message of failure would
  // have had time to show.
  expect(await page.locator('.el-message').count()).toBe(0)
})

it('opens the link that a whiteboard keeps without a web server of its own, at the second try, too', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  // The editor's script fails once: the first visit shows the title alone, and the refresh must
  // bring the drawing.
  await board.fault({ path: '/board-editor.js', status: 503, times: 1 })
  // The route stands here without a `#`, as a plain path. `%23` is an encoded `#`, so the heading
  // must read C#1.
  const address = board.address('webtool', 'Windows', 'previewNetpad?id=11100000&srcId=11100000&title=C%231&auth=1')
  const page = await board.context.newPage()
  await page.goto(address)
  await page.getByRole('heading', { name: 'C#1' }).waitFor()
  await page.getByRole('button', { name: '刷新' }).click()
  await page.locator('#netpadBox svg').waitFor()

  // Two slashes before a name mean another site.
  await page.goto(address.replace('previewNetpad', '/elsewhere.test/previewNetpad'))
  await page.getByRole('heading', { name: 'C#1' }).waitFor()

  // Where the apps stand side by side, the link names the origin of them all.
  await page.goto(address.replace('//webtool.', '//dist.'))
  await page.getByRole('heading', { name: 'C#1' }).waitFor()
})
