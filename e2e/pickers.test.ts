/*
 * Goes through the pickers that put coursewares, textbook pages, videos, 3D models and simulations
 * onto the whiteboard. A test opens a picker, chooses something and reads from the recorded host
 * calls what was handed over. Faults are set just before the step that should meet them, and most
 * of them hit a single request, so that the same step succeeds when repeated. The last test
 * compares the hosts with each other and records where inserting is offered at all.
 */
import { expect, it } from 'vitest'
import { allKinds, type Board, hostKinds, openBoard } from './support/Board.ts'

const screen = { viewport: { width: 1280, height: 720 } }
/**
 * The host receives its material as JSON text in the first argument of a call. This returns the
 * parsed contents in the order of the calls.
 */
const materials = async (board: Board, kind: (typeof hostKinds)[number], call: string) =>
  (await board.calls(kind, call)).map(([text]) => JSON.parse(String(text)))

it.each(['Windows', 'QT'] as const)('puts a courseware, and single pages of one, onto the whiteboard of %s', async (kind) => {
  const board = await openBoard(screen)
  const page = await board.open('webtool', kind, '#/courseware')
  const card = page.locator('article').filter({ hasText: '预习导学（陈老师）' })
  await card.hover()
  await card.getByRole('button', { name: '一键插入' }).click()
  await expect.poll(() => materials(board, kind, 'InsertAllMaterials')).toHaveLength(1)

  // Without a number of its own, the next courseware would bring up the one before.
  await board.fault({ path: 'browseResource', times: 1, body: { success: false, state: '2', code: '课件已下架' } })
  const next = page.locator('article').filter({ hasText: '课堂练习（陈老师）' })
  await next.hover()
  await next.getByRole('button', { name: '一键插入' }).click()
  await page.getByText('课件已下架').waitFor()
  await next.getByRole('button', { name: /练习/ }).click()
  await page.getByRole('button', { name: /插入白板/ }).waitFor()
  // Chooses page 4 before page 2; the host still has to get them in ascending order, as [2, 4].
  for (const index of [3, 1]) await page.locator('li').nth(index).getByText(String(index + 1), { exact: true }).click()
  await page.getByRole('button', { name: '插入白板(2)' }).click()
  await expect.poll(() => materials(board, kind, 'InsertMaterial')).toMatchObject([{ type: 1, srcName: expect.stringContaining('课堂练习'), checkedItems: [2, 4] }])
  const [inserted] = await materials(board, kind, 'InsertAllMaterials')
  expect(await materials(board, kind, 'InsertAllMaterials')).toEqual([{ srcId: expect.any(Number), type: 1, srcName: expect.stringContaining('预习导学') }])
  // The pages come from another courseware than the one inserted as a whole, so the two mustn't
  // share a number.
  expect((await materials(board, kind, 'InsertMaterial'))[0].srcId).not.toBe(String(inserted.srcId))
})

it('opens on the grade of the lesson, keeps the teacher’s own choice, and finds coursewares by their title', async () => {
  const board = await openBoard(screen)
  const page = await board.open('webtool', 'Windows', '#/courseware')
  await page.getByRole('treeitem', { name: '口算除法' }).waitFor()
  await page.getByRole('button', { name: '三年级下册' }).click()
  await page.getByRole('group', { name: '学科' }).getByRole('button', { name: '语文' }).click()
  // Choosing a subject without a grade changes nothing yet. After Escape the chapters of the
  // lesson's own textbook have to be there again; the second round below goes on to a grade and so
  // takes effect.
  await page.keyboard.press('Escape')
  await page.getByRole('treeitem', { name: '口算除法' }).waitFor()
  await page.getByRole('button', { name: '三年级下册' }).click()
  await page.getByRole('group', { name: '学科' }).getByRole('button', { name: '语文' }).click()
  await page.getByRole('group', { name: '年级' }).getByRole('button', { name: '一年级上册' }).click()
  await page.locator('article').filter({ hasText: '天地人 教学课件（王老师）' }).getByRole('button').first().click()
  await page.getByRole('heading', { name: '天地人 教学课件（王老师）' }).waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  // Going back has to lead to the chosen textbook, not to the one of the lesson.
  await page.locator('article').filter({ hasText: '天地人' }).first().waitFor()
  await page.getByRole('searchbox').fill('荷花')
  await page.keyboard.press('Enter')
  await page.getByText('共找到 5 份与“荷花”相关的课件').waitFor()
  await page.getByRole('searchbox').fill('课件')
  await page.keyboard.press('Enter')
  await page.getByText('共找到 86 份').waitFor()
  // More results load when the last one comes into view, so each try scrolls again before it
  // counts. A single scroll would bring just the next part of the 86.
  await expect.poll(async () => {
    await page.locator('article').last().scrollIntoViewIfNeeded()
    return page.locator('article').count()
  }).toBe(86)
})

it('shows the textbook that was chosen last, whatever answers last, and keeps it when the next one fails', async () => {
  const board = await openBoard(screen)
  // The very first request for the textbooks fails, so the page has to offer a way to try again.
  await board.fault({ path: 'getDictDataConfigTree', times: 1, status: 500 })
  const page = await board.open('webtool', 'Windows', '#/courseware')
  await page.getByRole('button', { name: '刷新' }).click()
  await page.getByRole('treeitem', { name: '口算除法' }).waitFor()
  const choose = async (subject: string, grade: string) => {
    // Opened by its class, since the label of this button changes with the textbook that is
    // chosen.
    await page.locator('.title').click()
    await page.getByRole('group', { name: '学科' }).getByRole('button', { name: subject }).click()
    await page.getByRole('group', { name: '年级' }).getByRole('button', { name: grade }).click()
  }
  // The chapters of the first choice take two seconds, so the second choice is answered before
  // them. The late answer mustn't replace the newer textbook.
  await board.fault({ path: 'getChapterList', times: 1, delayMs: 2000 })
  await choose('数学', '三年级下册')
  await choose('语文', '一年级上册')
  await page.locator('article').filter({ hasText: '天地人' }).first().waitFor()
  await board.fault({ path: 'getChapterList', times: 1, status: 500 })
  await choose('数学', '三年级下册')
  await page.locator('.el-message').first().waitFor()
  // After the failure the button has to name the textbook from before, and its chapters have to
  // work still, which the click on one of them shows.
  await page.getByRole('button', { name: '一年级上册' }).waitFor()
  await page.getByRole('treeitem', { name: '2 金木水火土' }).click()
  await page.locator('article').filter({ hasText: '金木水火土' }).first().waitFor()
})

it('inserts the pages of a textbook as it lies open', async () => {
  const board = await openBoard(screen)
  const page = await board.open('webtool', 'Windows', '#/electronicMaterials')
  // The first opening fails. Cancelling and pressing the same book again has to ask anew and not
  // keep the failure.
  await board.fault({ path: 'getResourcePreviewByResourceId', times: 1, status: 500 })
  await page.getByRole('button', { name: '练习册' }).click()
  await page.locator('.el-message').waitFor()
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('button', { name: '练习册' }).click()
  // An odd number of pages: the last stands alone.
  const last = page.getByRole('listitem').last()
  await last.click()
  await page.getByRole('listitem').first().click()
  await page.getByRole('button', { name: '插入白板' }).click()
  // The last page was chosen before the first pages, but the spreads come in the order of the
  // book: one call with two pages in the first spread and one in the second.
  await expect.poll(async () => (await materials(board, 'Windows', 'Insert')).map((spreads) => spreads.map((spread: string[]) => spread.length))).toEqual([[2, 1]])
})

it('inserts the video that is being watched, and begins there the next time', async () => {
  const board = await openBoard(screen)
  const page = await board.open('webtool', 'Windows', '#/videoPicker')
  await page.getByRole('treeitem').first().waitFor()
  // The other tab fails to load. No chapters of the tab before may remain on screen, as the count
  // of zero below makes sure.
  await board.fault({ path: 'getThematicEducationDict', times: 1, status: 500 })
  await page.getByRole('tab', { name: '专题教育' }).click()
  await page.getByRole('button', { name: '刷新' }).waitFor()
  expect(await page.getByRole('treeitem').count()).toBe(0)
  await page.getByRole('button', { name: '刷新' }).click()
  await page.getByText('天文与历法').click()
  await page.locator('article').filter({ hasText: '冬至' }).getByRole('button').first().click()
  const moon = page.locator('article').filter({ hasText: '月相的变化' })
  await moon.hover()
  await moon.getByRole('button', { name: '预览' }).click()
  // Inserting waits until the video really plays, because the button has to take the one being
  // watched.
  await expect.poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)
  await page.getByRole('button', { name: '插入视频' }).click()
  await expect.poll(() => board.calls('Windows', 'InsertVideo')).toHaveLength(1)
  const [[address, name]] = await board.calls('Windows', 'InsertVideo') as [[string, string]]
  expect(name).toBe('月相的变化')
  // Fetched from within the page, to show that the address handed to the host leads to a video and
  // not to an error page.
  expect(await page.evaluate(async (file) => (await fetch(file)).headers.get('content-type'), address)).toBe('video/mp4')
  // With the page's own storage emptied, the place can't come back from there after the reload; it
  // has to be known from elsewhere.
  await page.evaluate(() => localStorage.clear())
  await page.reload()
  await page.getByRole('tab', { name: '专题教育' }).click()
  await expect.poll(() => page.getByRole('treeitem', { selected: true }).innerText()).toBe('天文与历法')
})

it('puts a 3D model onto the whiteboard, which opens it by its link', async () => {
  const board = await openBoard(screen)
  const page = await board.open('webtool', 'Windows', '#/3dMaterial')
  await page.getByRole('button', { name: '物理世界' }).click()
  // The model stays on its way for a minute, far longer than the next steps take. Going back and
  // choosing another one has to work while it is still loading.
  await board.fault({ path: '.fbx', times: 1, delayMs: 60_000 })
  await page.getByRole('button', { name: '滑轮组' }).hover()
  await page.locator('article').filter({ hasText: '滑轮组' }).getByRole('button', { name: '预览' }).click()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('button', { name: '磁铁序号' }).click()
  await page.getByRole('button', { name: '插入' }).click()
  await expect.poll(() => materials(board, 'Windows', 'Insert3dMaterialBroad')).toMatchObject([{ name: '磁铁序号', previewImage: expect.stringContaining('.png') }])
  const [{ detailUrl }] = await materials(board, 'Windows', 'Insert3dMaterialBroad')
  // The whiteboard has nothing but the link, so a new page opens it directly, without coming from
  // the picker.
  const viewer = await board.context.newPage()
  await viewer.goto(detailUrl)
  await viewer.locator('canvas').waitFor()
  // The loading mask has to be gone before the messages are counted, since a failure could show up
  // until then.
  await viewer.locator('.el-loading-mask').waitFor({ state: 'detached' })
  expect(await viewer.locator('.el-message').count()).toBe(0)
})

it.each(hostKinds)('inserts the chosen simulation when %s calls for it', async (kind) => {
  const board = await openBoard(screen)
  const page = await board.open('webtool', kind, '#/simulation')
  await page.getByRole('button', { name: '杠杆平衡' }).waitFor()
  // More of them than a small window holds keep their names.
  await page.setViewportSize({ width: 960, height: 480 })
  // The content is no higher than its box, so nothing of the name is cut off.
  expect(await page.getByRole('article').first().evaluate(({ clientHeight, scrollHeight }) => scrollHeight - clientHeight)).toBe(0)
  // Nothing is chosen yet, so the host's call may only bring up the hint. The single record
  // expected at the end shows that it inserted nothing.
  await board.run(kind, 'webtool', 'noticeInsert')
  await page.getByText('请选择插入的内容').waitFor()
  await page.getByRole('button', { name: '杠杆平衡' }).click()
  await page.getByRole('button', { name: '预览' }).click()
  await page.frameLocator('iframe').getByRole('heading', { name: '杠杆平衡' }).waitFor()
  // This time the preview is open, and the host's call has to insert the simulation shown in it.
  await board.run(kind, 'webtool', 'noticeInsert')
  await expect.poll(() => materials(board, kind, 'insertSimulationBroad')).toEqual([{ id: 10015, title: '杠杆平衡', fileThumbnail: 'balancing-lever.png' }])
})

it('offers to insert only where there is a whiteboard that can', async () => {
  const board = await openBoard(screen)
  const pickers = { '#/courseware': '一键插入', '#/electronicMaterials': '插入白板', '#/videoPicker': '插入视频', '#/3dMaterial': '插入' }
  // A host gets an entry only when a button is found, so one without a whiteboard is missing
  // altogether and not listed with an empty array.
  const offered: Record<string, string[]> = {}
  for (const kind of allKinds) {
    const page = await board.open('webtool', kind)
    // A page that is still on its way to its first screen would go on there.
    await page.getByRole('button').first().waitFor()
    // A plain browser has the teacher's token from an earlier visit.
    const { state } = await board.host('Windows')
    // Stored as JSON, so with quotes around it. With a token in place, a plain browser can't lack
    // the buttons merely for want of a sign-in.
    await page.evaluate((token) => localStorage.setItem('TOKEN', JSON.stringify(token)), state.oldToken)
    for (const [route, name] of Object.entries(pickers)) {
      await page.goto(board.address('webtool', kind, route))
      // A change behind the # keeps the page running; the reload makes it start anew on this route
      // and with the stored token.
      await page.reload()
      const first = page.locator('article, .covers button').first()
      await first.waitFor()
      // Textbooks offer to insert only once a book is open, so its pages have to be there before
      // the button is looked for.
      if (route === '#/electronicMaterials') {
        await first.click()
        await page.getByRole('listitem').first().waitFor()
      }
      if (await page.getByRole('button', { name }).count()) offered[kind] = [...offered[kind] ?? [], route]
    }
  }
  // Windows can take from all four pickers, QT from coursewares and textbooks. Any further host
  // with a button would add a key and fail the comparison.
  expect(offered).toEqual({ Windows: Object.keys(pickers), QT: ['#/courseware', '#/electronicMaterials'] })
}, 90_000)
