/*
 * Draws circuits by mouse and by finger and checks the canvas, the picture handed to a host and
 * the templates kept on the server. Both ways of dragging share the type `Drag`, so `place` works
 * with either. Tests that need exact wires load a ready row of parts from session storage, which
 * must be filled before the page opens, and then add the canvas's offset to its own coordinates to
 * get page coordinates. Wires are pulled from anchors, so the pointer rests on a part before it
 * pulls.
 */
import type { Page, Route } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, openBoard } from './support/Board.ts'
import { pictureSize } from './support/pictureSize.ts'

type Point = [x: number, y: number]

/** Presses, moves and lets go, by mouse or by finger; a palm may rest beside it. */
type Drag = (from: Point, to: Point, palm?: Point) => Promise<void>

/**
 * A mouse has no palm beside it, so the third argument is left out.
 */
const dragWithMouse = (page: Page): Drag => async (from, to) => {
  await page.mouse.move(...from)
  await page.mouse.down()
  await page.mouse.move(...to, { steps: 8 })
  await page.mouse.up()
}

async function dragWithFinger(page: Page): Promise<Drag> {
  const session = await page.context().newCDPSession(page)
  // Times are made up, in seconds, and grow by 0.1 with each event through all drags of this
  // function. The speed the browser works out thus doesn't depend on how fast the test runs.
  let timestamp = Date.now() / 1000
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number; id?: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: timestamp += 0.1 })
  return async ([x, y], [toX, toY], palm) => {
    await touch('touchStart', { x, y })
    // The palm has its own id, so it counts as a second touch and not as a jump of the first.
    if (palm) await touch('touchStart', { x: palm[0], y: palm[1], id: 1 })
    // Eight equal steps: from 900 up to 700 the finger passes 875, 850 and so on.
    for (let step = 1; step <= 8; step++) await touch('touchMove', { x: x + ((toX - x) * step) / 8, y: y + ((toY - y) * step) / 8 })
    // A finger that is still moving would throw, and the browser ignores the next tap.
    await touch('touchMove', { x: toX, y: toY + 1 })
    await touch('touchEnd')
  }
}

async function place(page: Page, drag: Drag, part: string, to: Point): Promise<void> {
  const { x, y, width, height } = (await page.getByRole('button', { name: part, exact: true }).boundingBox())!
  await drag([x + width / 2, y + height / 2], to)
}

/**
 * Parts and wires count together, so two parts joined by a wire are 3.
 */
const shown = (page: Page) => page.locator('.lf-node, .lf-edge').count()

it.each(allKinds)('draws a circuit and puts it on the whiteboard of %s', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', kind, '#/physicalMap')
  const drag = dragWithMouse(page)
  const insert = page.getByRole('button', { name: '插入画板' })
  await page.getByRole('button', { name: '保存到模板库' }).waitFor()
  expect(await insert.count()).toBe(kind === 'Browser' ? 0 : 1)
  // An empty canvas has nothing to insert, so the button is there but can't be used yet.
  if (kind !== 'Browser') expect(await insert.isDisabled()).toBe(true)

  await place(page, drag, '1.5V电源', [600, 200])
  await place(page, drag, '灯泡', [800, 200])
  // Anchors come up when the pointer is over a part. A part reaches 32 to each side of its middle,
  // so the wire runs from about 632, right of the source, to about 768, left of the lamp.
  await page.mouse.move(600, 210)
  await page.locator('.lf-anchor').first().waitFor()
  await drag([633, 202], [769, 202])
  await expect.poll(() => shown(page)).toBe(3)

  await page.getByRole('button', { name: '清空全部' }).click()
  await expect.poll(() => shown(page)).toBe(0)
  // Clearing is a single step: going back once returns both parts and the wire.
  await page.getByRole('button', { name: '上一步' }).click()
  await expect.poll(() => shown(page)).toBe(3)
  // The keys work on after a button, and after what had them is gone.
  await page.keyboard.press('Control+Z')
  await expect.poll(() => shown(page)).toBe(2)
  await page.keyboard.press('Control+Y')
  await expect.poll(() => shown(page)).toBe(3)
  await page.mouse.click(600, 200)
  await page.keyboard.press('Delete')
  // The wire can't stay without its source, so deleting one part leaves only the lamp.
  await expect.poll(() => shown(page)).toBe(1)
  await page.keyboard.press('Control+Z')
  await expect.poll(() => shown(page)).toBe(3)
  const selectArea = page.getByRole('button', { name: '选择区域' })
  await selectArea.click()
  await page.mouse.click(900, 500)
  // The button stays pressed only until the area has been chosen, and a plain click on the canvas
  // is enough to end it.
  await selectArea.and(page.locator('[aria-pressed=false]')).waitFor()

  // Nobody has signed in to a plain browser, and drawing there needs no templates.
  expect(await board.requests('getPhysicalDrawingList')).toHaveLength(kind === 'Browser' ? 0 : 1)
  if (kind === 'Browser') return

  // Neither the view nor a label that is still being written changes what arrives.
  await drag([900, 500], [1000, 600])
  // The view has moved by 100 each way, so the lamp dropped at 800, 200 is now met at 900, 300,
  // and the letter becomes its label.
  await page.mouse.dblclick(900, 300)
  await page.keyboard.type('L')
  await insert.click()
  await expect.poll(async () => (await board.host(kind)).handovers).toHaveLength(1)
  const { width, height } = pictureSize((await board.host(kind)).handovers[0]!.picture!)
  // The parts' boxes reach from 568 to 832, and the label out of them.
  expect(width).toBe(264 + 80)
  // Without the label the height would be 144, the parts' 64 and the same 80 as in the width. The
  // label sticks out and makes it more.
  expect(height).toBeGreaterThan(64 + 80)
})

it('keeps what is done before the canvas is there', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const canvas: Route[] = []
  let isLineDead = true
  // The first request fails. Later ones are held in `canvas`, so the test itself decides when the
  // script arrives.
  await board.context.route('**/assets/DiagramCanvas*.js', (route) => (isLineDead ? route.abort() : void canvas.push(route)))
  const page = await board.open('webtool', 'Windows', '#/physicalMap')
  await page.getByText('网络异常').waitFor()
  isLineDead = false
  // The lamp is dropped while there is no canvas to take it.
  await place(page, dragWithMouse(page), '灯泡', [800, 200])
  const { x, y } = (await page.getByRole('button', { name: '开关', exact: true }).boundingBox())!
  await page.mouse.move(x + 20, y + 20)
  await page.mouse.down()
  // The press on the switch is still held down here. The dropped lamp and the held switch must
  // share one request.
  await expect.poll(() => canvas.length).toBe(1)
  await canvas[0]!.continue()
  // The lamp appears at once, while the switch is still in the hand and joins it only when it is
  // let go.
  await expect.poll(() => shown(page)).toBe(1)
  await page.mouse.move(600, 400, { steps: 8 })
  await page.mouse.up()
  await expect.poll(() => shown(page)).toBe(2)
  const lamp = (await page.locator('.lf-node').first().boundingBox())!
  // Rounding to tens allows for a few pixels of adjustment: a middle at 202 counts as 200.
  expect([lamp.x + lamp.width / 2, lamp.y + lamp.height / 2].map((middle) => Math.round(middle / 10) * 10)).toEqual([800, 200])
})

it('draws with a finger, also beside a mouse', async () => {
  const board = await openBoard({ hasTouch: true })
  const page = await board.open('webtool', 'Android', '#/physicalMap')
  const drag = await dragWithFinger(page)
  await page.getByRole('button', { name: '保存到模板库' }).waitFor()
  // Steeply down, where a list would scroll.
  await place(page, drag, '开关', [400, 900])
  // A session of its own keeps the palm down while the finger's session starts and ends its
  // touches.
  const palm = await page.context().newCDPSession(page)
  await palm.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: 1300, y: 500, id: 1 }] })
  await place(page, drag, '灯泡', [800, 900])
  await palm.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await expect.poll(() => shown(page)).toBe(2)
  const lamp = () => page.locator('.lf-node').last().boundingBox()
  const before = (await lamp())!
  // Here the palm comes down after the finger. The lamp must follow the finger by exactly 200, and
  // the way back without a palm must end where it began.
  await drag([800, 900], [800, 700], [1300, 500])
  await expect.poll(lamp).toEqual({ ...before, y: before.y - 200 })
  await drag([800, 700], [800, 900])
  await expect.poll(lamp).toEqual(before)

  await page.mouse.move(1000, 300)
  // The mouse was the last to move, yet the tap that follows must still bring up the anchors.
  await page.mouse.move(1010, 300)
  await page.locator('.lf-node').first().tap()
  await page.locator('.lf-anchor').first().waitFor()
  await drag([432, 900], [770, 900])
  await expect.poll(() => shown(page)).toBe(3)

  // A board may have no keyboard to delete with.
  const deleteSelected = page.getByRole('button', { name: '删除' })
  // The wire runs at a height of 900 and is tapped 4 below it, since a finger seldom hits a thin
  // line.
  await page.touchscreen.tap(600, 904)
  await deleteSelected.and(page.locator('[aria-disabled=false]')).tap()
  await expect.poll(() => shown(page)).toBe(2)
  // With the wire gone nothing is selected, so the button is off again.
  expect(await deleteSelected.getAttribute('aria-disabled')).toBe('true')
  await page.getByRole('button', { name: '上一步' }).tap()
  await expect.poll(() => shown(page)).toBe(3)

  await drag([1000, 500], [1100, 400])
  // The scale stays 1 and the shift to the right is above zero, so one finger on an empty place
  // moves the view and doesn't zoom.
  expect(await page.locator('.lf-canvas-overlay > g').getAttribute('transform')).toMatch(/^matrix\(1,0,0,1,[1-9]/)

  await page.getByRole('button', { name: '选择区域' }).tap()
  await drag([420, 700], [1000, 900])
  const top = async () => (await page.locator('.lf-node').first().boundingBox())!.y
  const topBefore = await top()
  // The finger starts between the two parts, inside the chosen area, and takes the selection up by
  // 200. The check asks for 150, which leaves room for adjustment.
  await drag([700, 760], [700, 560])
  await expect.poll(top).toBeLessThan(topBefore - 150)
})

it('keeps a circuit as a template, but only with its picture', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/physicalMap')
  const save = page.getByRole('button', { name: '保存到模板库' })
  // Saving an empty canvas opens a dialog. It is confirmed here, and the empty list of requests
  // further down shows that nothing was sent for it either.
  await save.click()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).click()

  await page.getByRole('tab', { name: '模板库' }).click()
  await page.getByRole('button', { name: '串联电路' }).click()
  await expect.poll(() => page.locator('.lf-node').count()).toBe(4)
  // The picture can't be stored, so no template may be recorded.
  await board.fault({ path: '/files/', status: 403 })
  await save.click()
  await page.getByText('操作失败').waitFor()
  expect(await board.requests('savePhysicalDrawing')).toEqual([])

  // Two presses are two templates, also while the first is still on its way.
  await board.clearFaults()
  // The delay keeps the first save under way while the second press comes.
  await board.fault({ path: 'getDrawingOssOptions', delayMs: 300 })
  await save.click()
  await save.click()
  await expect.poll(() => board.requests('savePhysicalDrawing')).toHaveLength(2)
  await page.getByText('已保存到模板库-我的模版').waitFor()
  await page.reload()
  await page.getByRole('tab', { name: '模板库' }).click()
  const own = page.getByRole('button', { name: '电路图2' })
  // An image that hasn't loaded has a `naturalWidth` of 0, so this proves that the stored picture
  // can be fetched again.
  await expect.poll(() => own.locator('img').evaluate((cover: HTMLImageElement) => cover.naturalWidth)).toBeGreaterThan(80)
  await own.dblclick()
  await own.click()
  // The circuit has four parts. Eight mean that the double click placed one copy and the single
  // click another; three copies would be twelve.
  await expect.poll(() => page.locator('.lf-node').count()).toBe(8)
  await page.getByRole('button', { name: '上一步' }).click()
  await expect.poll(() => page.locator('.lf-node').count()).toBe(4)

  // The second click of two falls on the next template.
  const { x, y } = (await page.getByRole('complementary').getByRole('button', { name: '删除' }).first().boundingBox())!
  await page.mouse.click(x + 22, y + 22)
  await own.waitFor({ state: 'detached' })
  // The pointer hasn't moved, but the list has closed up beneath it. This press counts as the
  // second of a double click, so it must not delete the template that has taken the place.
  await page.mouse.down({ clickCount: 2 })
  await page.mouse.up({ clickCount: 2 })
  await page.getByRole('tab', { name: '元件库' }).click()
  expect(await board.requests('/resource/del/')).toHaveLength(1)
})

it('moves some parts together, with the wires to the others', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.context.newPage()
  const nodes = [100, 300, 500].map((x, index) => ({ id: `part${index}`, type: 'DengPao', x, y: 100, properties: {} }))
  const edges = [0, 1].map((index) => {
    // Parts stand 200 apart and reach 32 to each side, so the first wire runs from 132 to 268 and
    // the second from 332 to 468.
    const [startPoint, endPoint] = [{ x: 132 + 200 * index, y: 100 }, { x: 268 + 200 * index, y: 100 }]
    return { id: `wire${index}`, type: 'pro-line', sourceNodeId: `part${index}`, targetNodeId: `part${index + 1}`, startPoint, endPoint, properties: {} }
  })
  await page.addInitScript((graph) => sessionStorage.setItem('row', graph), JSON.stringify({ nodes, edges }))
  await page.goto(board.address('webtool', 'Windows', '?filename=row#/physicalMap'))
  const wires = () => page.locator('.lf-edge line').evaluateAll((lines) => lines.map((line) => ['x1', 'y1', 'x2', 'y2'].map((end) => Number(line.getAttribute(end)))))
  const before = [[132, 100, 268, 100], [332, 100, 468, 100]]
  await expect.poll(wires).toEqual(before)

  const { x, y } = (await page.locator('.lf-canvas-overlay').boundingBox())!
  const drag = dragWithMouse(page)
  await page.getByRole('button', { name: '选择区域' }).click()
  // The area ends at 400, so it takes the parts at 100 and 300 and leaves the one at 500.
  await drag([x + 20, y + 20], [x + 400, y + 200])
  await page.mouse.move(x + 200, y + 100)
  await page.mouse.down()
  await page.mouse.move(x + 200, y + 300, { steps: 8 })
  // On the way, the loose end of the outer wire is in the hand already.
  await expect.poll(async () => (await wires())[1]).toEqual([332, 300, 468, 100])
  const isSeenAt = async () => Math.round((await page.locator('.lf-node').first().boundingBox())!.y - y)
  // The part's middle is now at 300 and its top 32 above it, at 268. The same number after letting
  // go shows that nothing jumps at the end.
  expect(await isSeenAt()).toBe(268)
  await page.mouse.up()
  await expect.poll(wires).toEqual([[132, 300, 268, 300], [332, 300, 468, 100]])
  expect(await isSeenAt()).toBe(268)
  await page.getByRole('button', { name: '上一步' }).click()
  // One step back returns both parts and both wires.
  await expect.poll(wires).toEqual(before)

  // A single part stays in the hand, too.
  await drag([x + 500, y + 100], [x + 500, y + 200])
  await expect.poll(wires).toEqual([before[0], [332, 100, 468, 200]])

  // Further wires begin where others end, as in any parallel circuit, and keep their ends when they are moved.
  const bent = page.locator('.lf-edge polyline')
  // Keeps the first and the last point of the path. With four points, indexes 0 and 3 are the ones
  // that 3 divides.
  const endsOf = async (index: number) => (await bent.nth(index).getAttribute('points'))!.split(' ').filter((_, point, all) => point % (all.length - 1) === 0)
  for (const [index, [from, to]] of [[[332, 100], [468, 200]], [[468, 200], [132, 100]]].entries()) {
    // The pointer first goes 20 into the part where the wire starts, to 312 for the first wire and
    // to 488 for the second, so that the anchors are there.
    await page.mouse.move(x + from![0]! + (index ? 20 : -20), y + from![1]!)
    await drag([x + from![0]!, y + from![1]!], [x + to![0]!, y + to![1]!])
    await expect.poll(() => bent.count()).toBe(index + 1)
  }
  await expect.poll(wires).toEqual([before[0], [332, 100, 468, 200]])
  const path = await bent.first().getAttribute('points')
  const ends = await endsOf(0)
  await drag([x + 400, y + 200], [x + 400, y + 300])
  await expect.poll(() => bent.first().getAttribute('points')).not.toBe(path)
  // Pulling the middle of the wire changes the way it takes, but its ends stay at the parts.
  expect(await endsOf(0)).toEqual(ends)

  // Nor does a wire that turns right beside a part's end take the next one's place.
  for (const [index, to] of [332, 132].entries()) {
    // Both wires start at 532, the right end of the last part, and lead back to the left. The
    // second must still find that anchor after the first one has turned there.
    await page.mouse.move(x + 512, y + 200)
    await drag([x + 532, y + 200], [x + to, y + 100])
    await expect.poll(() => bent.count()).toBe(index + 3)
  }
})

it('brings a part that is moved level with its neighbour, though a template lies between the lines of the grid', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.context.newPage()
  const nodes = [147, 347].map((x, index) => ({ id: `part${index}`, type: 'DengPao', x, y: 147, properties: {} }))
  const wire = { id: 'wire', type: 'pro-line', sourceNodeId: 'part0', targetNodeId: 'part1', startPoint: { x: 179, y: 147 }, endPoint: { x: 315, y: 147 }, properties: {} }
  await page.addInitScript((graph) => sessionStorage.setItem('row', graph), JSON.stringify({ nodes, edges: [wire] }))
  await page.goto(board.address('webtool', 'Windows', '?filename=row#/physicalMap'))
  const heights = () => page.locator('.lf-edge line').first().evaluate((line) => ['y1', 'y2'].map((end) => Number(line.getAttribute(end))))
  await expect.poll(heights).toEqual([147, 147])
  const { x, y } = (await page.locator('.lf-canvas-overlay').boundingBox())!
  const drag = dragWithMouse(page)
  await drag([x + 347, y + 147], [x + 447, y + 250])
  // At 250 no neighbour is near, so the part stays where it was dropped.
  await expect.poll(heights).toEqual([147, 250])
  await drag([x + 447, y + 250], [x + 427, y + 151])
  // Dropped at 151, only 4 from its neighbour's 147, the part takes 147 and the wire is level.
  await expect.poll(heights).toEqual([147, 147])

  // A new part, too, before it has a wire.
  await place(page, drag, '开关', [x + 600, y + 150])
  await expect.poll(() => page.locator('.lf-node').count()).toBe(3)
  // The first part is skipped, which leaves the lamp that was moved and the new switch. Plain data
  // is needed because a `DOMRect` doesn't pass out of the page whole.
  const [lamp, contact] = await page.locator('.lf-node').evaluateAll((parts) => parts.slice(1).map((part) => part.getBoundingClientRect().toJSON() as DOMRect))
  expect(contact!.y + contact!.height / 2).toBeCloseTo(lamp!.y + lamp!.height / 2, 0)
})
