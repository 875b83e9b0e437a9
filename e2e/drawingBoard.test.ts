/*
 * Draws on the artboard with mouse, pen and touch, and judges the result by reading pixels of the
 * lower canvas. The tests go through pages, undo, eraser, memory and the picture handed to the
 * host. Points are given in page pixels, and the helpers turn them into canvas pixels. Many checks
 * look a few pixels below the path of the pointer, and they depend on the order of strokes before
 * them, since each undo takes back the latest step.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, openBoard } from './support/Board.ts'
import { pictureSize } from './support/pictureSize.ts'

const route = '#/artboard'

async function draw(page: Page, ...points: [x: number, y: number][]): Promise<void> {
  await page.mouse.move(...points[0]!)
  await page.mouse.down()
  // Eight moves for each stretch, like a hand that isn't rushed; the test of the quick hand sends
  // its moves itself.
  for (const point of points.slice(1)) await page.mouse.move(...point, { steps: 8 })
  await page.mouse.up()
}

/** Whether anything is drawn within a few pixels of a place. */
function isPainted(page: Page, x: number, y: number): Promise<boolean> {
  return page.locator('.lower-canvas').evaluate((canvas: HTMLCanvasElement, place) => {
    // The canvas may have more pixels than its place on the page. With a factor of 2, the place
    // (300, 205) gives a square of 16 by 16 canvas pixels starting at (592, 402).
    const scale = canvas.width / canvas.clientWidth
    const { data } = canvas.getContext('2d')!.getImageData((place.x - 4) * scale, (place.y - 4) * scale, 8 * scale, 8 * scale)
    // Untouched pixels are zero in all four values, so one other value is enough, and opaque white
    // counts as painted too.
    return data.some(Boolean)
  }, { x, y })
}

const tool = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

it.each(allKinds)('draws, and hands the page over where the %s host takes pictures', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 }, deviceScaleFactor: 2 })
  const page = await board.open('webtool', kind, route)
  await tool(page, '画笔')
  await draw(page, [200, 200], [400, 200])
  expect(await isPainted(page, 300, 205)).toBe(true)

  const takesPictures = kind === 'Windows' || kind === 'QT'
  // count doesn't wait, so this text shows first that the tools for a host are there. A plain
  // browser doesn't get it.
  if (kind !== 'Browser') await page.getByText('收起').waitFor()
  expect(await page.getByText('下载', { exact: true }).count()).toBe(takesPictures ? 1 : 0)
  if (!takesPictures) return
  await page.getByText('下载', { exact: true }).click()
  await expect.poll(() => board.calls(kind, 'SaveImage')).toHaveLength(1)
  // The viewport of 1280 by 720 times the factor of 2: the picture keeps the full sharpness of the
  // screen.
  expect(pictureSize((await board.calls(kind, 'SaveImage'))[0]![0] as string)).toEqual({ width: 2560, height: 1440 })
})

it('keeps a stroke on the page where it was drawn, also when the page changes before the finger lifts', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Browser', route)
  await tool(page, '毛笔')
  await draw(page, [200, 200], [400, 200])
  await page.mouse.move(200, 400)
  await page.mouse.down()
  await page.mouse.move(400, 400, { steps: 8 })
  // Clicks from inside the page, because the button of the mouse is still down. A click by the
  // mouse itself would end the stroke first.
  await page.getByText('新增').evaluate((button: HTMLElement) => button.click())
  await page.mouse.move(600, 400, { steps: 8 })
  await page.mouse.up()
  // The new page shows neither the finished stroke, nor the interrupted one, nor the part moved
  // after the change, at x = 550.
  expect([await isPainted(page, 300, 200), await isPainted(page, 300, 400), await isPainted(page, 550, 400)]).toEqual([false, false, false])

  await page.getByText('上一页').click()
  expect([await isPainted(page, 300, 200), await isPainted(page, 300, 400)]).toEqual([true, true])
  await tool(page, '撤销')
  // The interrupted stroke is a step of its own on the old page, so one undo removes it and leaves
  // the first.
  expect([await isPainted(page, 300, 200), await isPainted(page, 300, 400)]).toEqual([true, false])
})

it('leaves a line that can be seen however quick the hand, and in its colour after a press on the wheel', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Browser', route)
  await page.getByRole('img', { name: '调色盘' }).click()
  await page.mouse.move(200, 200)
  await page.mouse.down()
  // One move for each 200 pixels. The pixel read at x = 500 lies between two of them and has
  // colour only if the gap is filled.
  for (const x of [400, 600, 800]) await page.mouse.move(x, 200)
  await page.mouse.up()
  const [red, green, blue, alpha] = await page.locator('.lower-canvas').evaluate((canvas: HTMLCanvasElement) => [...canvas.getContext('2d')!.getImageData(500, 200, 1, 1).data])
  expect(Math.max(red!, green!, blue!)).toBeLessThan(80)
  // An empty pixel is 0, 0, 0, 0 and would pass as dark, so the opacity has to be checked as well.
  expect(alpha).toBeGreaterThan(100)
})

it('draws with the pen alone while a palm rests on the board', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Browser', route)
  await tool(page, '画笔')
  await page.locator('.upper-canvas').evaluate((canvas) => {
    // Builds the events by hand, since the mouse of the test can't be pen and palm at once. Each
    // has its own pointerId, and both claim to be primary, so that mark can't tell them apart.
    const point = (type: string, pointerType: string, x: number, y: number) => canvas.dispatchEvent(new PointerEvent(type, {
      pointerType, pointerId: pointerType === 'pen' ? 1 : 2, isPrimary: true, clientX: x, clientY: y, bubbles: true, cancelable: true,
    }))
    point('pointerdown', 'pen', 200, 200)
    point('pointermove', 'pen', 300, 200)
    point('pointerdown', 'touch', 400, 500)
    point('pointermove', 'touch', 410, 500)
    point('pointerup', 'touch', 410, 500)
    // The pen goes on from x = 300 after the palm has lifted; the end of the touch must not end
    // its stroke.
    point('pointermove', 'pen', 500, 200)
    point('pointerup', 'pen', 500, 200)
  })
  // The first place lies on the part drawn after the palm, and the last is where the palm rested.
  expect([await isPainted(page, 400, 205), await isPainted(page, 400, 400), await isPainted(page, 405, 502)]).toEqual([true, false, false])
  await tool(page, '撤销')
  // This place was drawn before the palm came down. One undo clears it, so the touch hasn't split
  // the stroke in two.
  expect(await isPainted(page, 250, 205)).toBe(false)
})

it('erases what an undo has brought back, and leaves it erased on other pages’ return', async () => {
  const board = await openBoard({ deviceScaleFactor: 2 })
  const page = await board.open('webtool', 'Browser', route)
  // Two places on the first stroke: the eraser crosses it at 250 and stays away from 500.
  const look = async () => [await isPainted(page, 250, 208), await isPainted(page, 500, 208)]
  await tool(page, '画笔')
  await draw(page, [200, 200], [600, 200])
  await draw(page, [200, 300], [600, 300])
  // Takes the second stroke away and leaves the first for the eraser.
  await tool(page, '撤销')
  await tool(page, '橡皮擦')
  await page.mouse.click(250, 208)
  await draw(page, [250, 150], [250, 260])
  expect(await look()).toEqual([false, true])
  // Presses twice, yet a single step back must lead to the drawing again.
  await page.getByText('新增').dblclick()
  await page.getByText('上一页').click()
  expect(await look()).toEqual([false, true])
  // The first undo brings back what was rubbed out, the second removes the stroke itself.
  await tool(page, '撤销')
  expect(await look()).toEqual([true, true])
  await tool(page, '撤销')
  expect(await look()).toEqual([false, false])
  // The tap of the eraser was no step.
  expect(await page.getByRole('button', { name: '撤销' }).isDisabled()).toBe(true)
})

it('takes no more memory the longer a child draws and rubs out, and still takes back every step', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.context.newPage()
  // Has to be in place before the page runs its own code, so the page is opened by hand here and
  // not through board.open.
  await page.addInitScript(() => {
    // createElement needs the document as its this, which a bare reference would lose.
    const create = document.createElement.bind(document)
    // Weak references don't keep a canvas alive, so the measuring doesn't add to what it measures.
    // A collected one counts as zero.
    const canvases: WeakRef<HTMLCanvasElement>[] = []
    document.createElement = ((...of: Parameters<typeof create>) => {
      const element = create(...of)
      if (element instanceof HTMLCanvasElement) canvases.push(new WeakRef(element))
      return element
    }) as typeof create
    Object.assign(window, { keptPixels: () => canvases.reduce((sum, each) => sum + (each.deref()?.width ?? 0) * (each.deref()?.height ?? 0), 0) })
  })
  await page.goto(board.address('webtool', 'Browser', route))
  const engine = await board.context.newCDPSession(page)
  // The size in whole pages of 921,600 pixels. The limit of 6 below is less than the 6.5 pages
  // that 26 strokes of a quarter page each would need if all were kept as pictures.
  const keptPages = async () => {
    // Canvases nobody uses would still be counted until they are collected, so the collection is
    // forced.
    await engine.send('HeapProfiler.collectGarbage')
    return await page.evaluate('keptPixels()') as number / (1280 * 720)
  }
  const look = async () => [await isPainted(page, 300, 55), await isPainted(page, 350, 60), await isPainted(page, 1000, 500)]
  await tool(page, '画笔')
  // y runs from 20 to 395 in steps of 15, which makes 26 strokes, each falling by 150 pixels on
  // its way to the right.
  for (let y = 20; y < 410; y += 15) await draw(page, [40, y], [1200, y + 150])
  await tool(page, '橡皮擦')
  // Eight strokes of the eraser, at x = 300 to 1000. They cross the first and third place of look,
  // while x = 350 lies between two of them.
  for (let x = 300; x < 1100; x += 100) await draw(page, [x, 10], [x, 590])
  expect(await look()).toEqual([false, true, false])
  // Each of the 26 strokes covers a quarter of the page.
  await expect.poll(keptPages).toBeLessThan(6)

  const undo = page.getByRole('button', { name: '撤销' })
  // All presses happen in one go inside the page, with no time between them to finish drawing.
  const takeBack = (steps: number) => undo.evaluate((button: HTMLElement, times) => { for (let step = 0; step < times; step++) button.click() }, steps)
  // Takes back the eight strokes of the eraser, so all three places are painted again.
  await takeBack(8)
  expect(await look()).toEqual([true, true, true])
  // 25 of the 26 strokes go. The first one remains and passes near (300, 55) and (350, 60), but
  // far above (1000, 500).
  await takeBack(25)
  expect([...await look(), await undo.isDisabled()]).toEqual([true, true, false, false])
  await takeBack(1)
  expect([...await look(), await undo.isDisabled()]).toEqual([false, false, false, true])
})

it('hands over the colouring picture below the drawing, and says so when its file is missing', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', route)
  // Two quick presses must leave one dialog, which a single Escape clears.
  await page.getByRole('button', { name: '绘本' }).dblclick()
  await page.getByRole('dialog').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await tool(page, '绘本')
  await tool(page, '植物')
  await tool(page, '树')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await tool(page, '红色')
  await tool(page, '画笔')
  await draw(page, [600, 300], [700, 300])

  // Fails one request only, so the next download finds the file.
  await page.route(/plant2.*\.svg/, (request) => request.fulfill({ status: 404 }), { times: 1 })
  await page.getByText('下载', { exact: true }).click()
  await page.getByText('图片下载失败，请重试').waitFor()
  // The mask must go after a failure as well, or it would cover the button for the next try.
  await page.locator('.el-loading-mask').waitFor({ state: 'detached' })
  expect(await board.calls('Windows', 'SaveImage')).toEqual([])

  // The second press comes while the picture is made.
  await page.getByText('下载', { exact: true }).evaluate((button: HTMLElement) => button.focus())
  await page.keyboard.press('Enter')
  await page.keyboard.press('Enter')
  await page.locator('.el-loading-mask').waitFor({ state: 'detached' })
  expect(await board.calls('Windows', 'SaveImage')).toHaveLength(1)
  const handedOver = (await board.calls('Windows', 'SaveImage'))[0]![0] as string
  const colors = await page.evaluate(async (address) => {
    const image = new Image()
    image.src = address
    // Drawing before the picture is decoded would leave the canvas empty.
    await image.decode()
    const context = Object.assign(document.createElement('canvas'), { width: image.width, height: image.height }).getContext('2d')!
    context.drawImage(image, 0, 0)
    const at = (x: number, y: number) => [...context.getImageData(x, y, 1, 1).data]
    return { stroke: at(650, 308), picture: at(640, 420), beside: at(100, 100) }
  }, handedOver)
  // The painting brush lets a little of the picture through.
  const red = [234, 42, 46, 255].map((value) => expect.closeTo(value, -1))
  // A precision of -1 allows a difference below 5 for each value of the red. The place beside the
  // picture stays transparent, so no white ground may be laid under the whole page.
  expect(colors).toEqual({ stroke: red, picture: [255, 255, 255, 255], beside: [0, 0, 0, 0] })
})

it('folds the tools, moves their button, and picks a colour from the drawing by touch', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 }, hasTouch: true })
  const page = await board.open('webtool', 'Android', route)
  await page.getByRole('button', { name: '绿色', exact: true }).tap()
  // The ink brush leaves gaps between its hairs.
  await page.getByRole('button', { name: '画笔' }).tap()
  await draw(page, [300, 200], [500, 200])
  // Changes the colour after the stroke. Were green still chosen, the check of the picker would
  // pass without anything being picked.
  await page.getByRole('button', { name: '黑色' }).tap()
  await expect.poll(() => isPainted(page, 400, 200)).toBe(true)
  await page.getByRole('button', { name: '吸取颜色' }).dblclick()
  await page.touchscreen.tap(400, 200)
  await expect.poll(() => page.getByRole('button', { name: '绿色', exact: true }).getAttribute('aria-pressed')).toBe('true')

  const fold = page.getByRole('button', { name: '收起工具栏' })
  const mini = page.getByRole('button', { name: '展开工具栏' })
  await fold.tap()
  await mini.tap()
  await fold.tap()
  // A long press is a drag: the tools stay folded.
  await mini.click({ delay: 200 })
  // A box exists only while the small button is shown, so this also relies on the tools having
  // stayed folded.
  const before = (await mini.boundingBox())!
  await page.mouse.down()
  // The pointer still rests on the middle of the button after the long press. It goes 100 pixels
  // to the right and well beyond the upper edge.
  await page.mouse.move(before.x + before.width / 2 + 100, -200, { steps: 8 })
  // The button follows sideways by the full 100 pixels but stops at y = 0, so it can't be lost
  // outside the window.
  expect(await mini.boundingBox()).toMatchObject({ x: before.x + 100, y: 0 })
})
