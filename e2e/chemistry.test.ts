/*
 * Draws chemical formulas with mouse and keyboard and checks them in three places: as nodes and
 * edges on the canvas, as pictures handed to the host, and as drawings that are saved or loaded.
 * Parts are dragged from the side list to page coordinates, and later steps find them again by
 * those coordinates or by their text. Ready-made drawings come in through session storage, under
 * the key that the address names as `filename`, and must be stored before the page loads. The
 * canvas redraws in its own time, so counts and texts are polled.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { allKinds, openBoard } from './support/Board.ts'
import { pictureSize } from './support/pictureSize.ts'

async function drag(page: Page, from: [x: number, y: number], to: [x: number, y: number]): Promise<void> {
  await page.mouse.move(...from)
  await page.mouse.down()
  // The way is cut into eight moves, so that the page sees a drag and not one jump.
  await page.mouse.move(...to, { steps: 8 })
  await page.mouse.up()
}

async function place(page: Page, part: string, to: [x: number, y: number]): Promise<void> {
  // The name must match exactly, because one part's name can be contained in another's. Looking
  // only in the side region keeps out toolbar buttons of the same name, such as 下标.
  const { x, y, width, height } = (await page.getByRole('complementary').getByRole('button', { name: part, exact: true }).boundingBox())!
  await drag(page, [x + width / 2, y + height / 2], to)
}

const middleOf = async (page: Page, text: string) => {
  const { x, y, width, height } = (await page.locator('.lf-node').getByText(text, { exact: true }).last().boundingBox())!
  // Whole pixels let positions be compared with `toEqual` after a move.
  return [Math.round(x + width / 2), Math.round(y + height / 2)]
}

it.each(allKinds)('writes an equation, and puts it on the whiteboard where the %s host takes it', async (kind) => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', kind, '#/chemicalFormula')
  const save = page.getByRole('button', { name: '保存到公式库' })
  // With nothing drawn, saving only brings up the request to write something first.
  await save.click()
  await page.getByText('请编写模版！').waitFor()
  await place(page, '氢气', [500, 200])
  await place(page, '加热等号', [600, 200])
  await place(page, '上标', [700, 200])
  await page.mouse.dblclick(700, 200)
  await page.locator('.lf-graph input').first().fill('Ca')
  // Tab leads from the letters to the small number, which is emptied before 2+ is typed. The click
  // on an empty place then ends the writing.
  await page.keyboard.press('Tab')
  await page.keyboard.press('Backspace')
  await page.keyboard.type('2+')
  await page.mouse.click(900, 500)
  await page.locator('.lf-node').getByText('Ca2+').waitFor()

  const insert = page.getByRole('button', { name: '插入画板' })
  expect(await insert.count()).toBe(kind === 'Windows' ? 1 : 0)
  // The other hosts have no insert button, so their case ends here.
  if (kind !== 'Windows') return
  await insert.click()
  await expect.poll(async () => (await board.host(kind)).handovers).toHaveLength(1)
  const { width } = pictureSize((await board.host(kind)).handovers[0]!.picture!)
  // The outer parts were dropped 200 apart, so a narrower picture would have lost one of them.
  expect(width).toBeGreaterThan(200)

  // A step back puts other elements behind the same formulas; what is written then counts all the same, to its last letter.
  await page.keyboard.press('Control+Z')
  await page.locator('.lf-node').getByText('X2').waitFor()
  await page.mouse.dblclick(700, 200)
  await page.locator('.lf-graph input').first().fill('C17H35COOC17H35COO')
  // Escape closes the field but keeps its text, as the wider picture and the saved body both have
  // to show.
  await page.keyboard.press('Escape')
  await insert.click()
  await expect.poll(async () => (await board.host(kind)).handovers).toHaveLength(2)
  // Compared with the first picture, since a name that was cut off would leave the width nearly as
  // it was.
  expect(pictureSize((await board.host(kind)).handovers[1]!.picture!).width).toBeGreaterThan(width + 50)
  await save.click()
  await expect.poll(async () => JSON.stringify((await board.requests('saveChemistryDrawing'))[0]?.body)).toContain('C17H35COOC17H35COO')
})

it('keeps letters of a formula together, also as a template', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/chemicalFormula')
  await page.getByRole('toolbar').getByRole('button', { name: '下标' }).dblclick()
  await page.getByRole('button', { name: '保存到公式库' }).click()
  await page.getByText('已保存到公式库-我的公式').waitFor()
  await page.getByRole('button', { name: '清空全部' }).click()
  // After a reload the template can only come from what was saved, not from the page's memory.
  await page.reload()
  await page.getByRole('tab', { name: '公式库' }).click()
  await page.getByRole('button', { name: '化学式1' }).click()
  // One formula is three nodes: the group, whose own text is empty, the x and the 2. The double
  // click on the toolbar button therefore made one formula, as two would be six.
  await expect.poll(() => page.locator('.lf-node').count()).toBe(3)

  const [letter, script] = [await middleOf(page, 'x'), await middleOf(page, '2')]
  // An empty place of the group's box.
  await drag(page, [letter[0]! - 20, letter[1]! + 20], [letter[0]! + 180, letter[1]! + 220])
  const moved = await middleOf(page, 'x')
  // The drag is 200 long, and the limit of 150 leaves room for the canvas to adjust the place. The
  // 2 gets no such room: it must have moved by exactly as much as the x.
  expect(moved[0]! - letter[0]!).toBeGreaterThan(150)
  expect(await middleOf(page, '2')).toEqual([script[0]! + moved[0]! - letter[0]!, script[1]! + moved[1]! - letter[1]!])

  // What is taken back after such a move can come again.
  await page.getByRole('tab', { name: '元素库' }).click()
  // A fourth node gives the two buttons something to take back and bring again while the moved
  // group stays.
  await place(page, '氢气', [1000, 200])
  await page.getByRole('button', { name: '上一步' }).click()
  await expect.poll(() => page.locator('.lf-node').count()).toBe(3)
  await page.getByRole('button', { name: '下一步' }).click()
  await expect.poll(() => page.locator('.lf-node').count()).toBe(4)
  await page.keyboard.press('Control+Z')
  await expect.poll(() => page.locator('.lf-node').count()).toBe(3)

  // A copy is whole, even when the first one is gone.
  await page.mouse.click(moved[0]! - 20, moved[1]! + 20)
  await page.keyboard.press('Control+C')
  // Deleting the group takes its letters along, so the paste can't lean on anything that is still
  // on the canvas.
  await page.keyboard.press('Delete')
  await expect.poll(() => page.locator('.lf-node').count()).toBe(0)
  await page.keyboard.press('Control+V')
  await expect.poll(() => page.locator('.lf-node').allTextContents()).toEqual(['', 'x', '2'])

  // The first number takes the place of the word for a text.
  await place(page, '文本', [1000, 500])
  await page.mouse.dblclick(1000, 500)
  // Typing waits until the word is selected. Sooner, the 3 could be lost or be added to the word
  // instead of replacing it.
  await expect.poll(() => page.evaluate(() => String(getSelection()))).toBe('文本')
  await page.keyboard.type('3')
  await page.mouse.click(1200, 600)
  await expect.poll(() => page.locator('.lf-node').allTextContents()).toEqual(['', 'x', '2', '3'])

  // An emptied letter is gone, too.
  const [x, y] = await middleOf(page, '2')
  await page.mouse.dblclick(x!, y!)
  // The field is open, so this selects the text in it and not the nodes on the canvas.
  await page.keyboard.press('Control+A')
  await page.keyboard.press('Delete')
  await page.mouse.click(1200, 600)
  await expect.poll(() => page.locator('.lf-node').allTextContents()).toEqual(['', 'x', '3'])
})

it('changes the small number of a formula with a sign close by', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/chemicalFormula')
  await place(page, '下标', [500, 200])
  // Dropped only 20 to the right of the formula, the sign lies close to the small number, and the
  // double click must still reach the number.
  await place(page, '沉淀符号', [520, 200])
  const [x, y] = await middleOf(page, '2')
  await page.mouse.dblclick(x!, y!)
  // Only the 2 is selected, not the X before it, so typing 3 gives X3.
  await expect.poll(() => page.evaluate(() => String(getSelection()))).toBe('2')
  await page.keyboard.type('3')
  await page.keyboard.press('Enter')
  await expect.poll(() => page.locator('.lf-node').allTextContents()).toEqual(['X3', ''])
  // Where the sign's condition will stand.
  await page.mouse.dblclick(520, 182)
  await page.keyboard.type('60')
  await page.mouse.click(900, 500)
  await expect.poll(() => page.locator('.lf-node').allTextContents()).toEqual(['X3', '60'])
})

it('joins each copy of a template', async () => {
  const board = await openBoard()
  const page = await board.open('webtool', 'Windows', '#/chemicalFormula')
  await page.getByRole('tab', { name: '公式库' }).click()
  // Three clicks give three wires, one for each copy. The same template is taken twice to see that
  // the second copy gets a wire of its own.
  for (const template of ['反应关系图', '反应关系图', '化学键']) await page.getByRole('button', { name: template }).click()
  await expect.poll(() => page.locator('.lf-edge').count()).toBe(3)
  // One step back takes away the last copy's wire, and one step forward brings it again.
  await page.keyboard.press('Control+Z')
  await expect.poll(() => page.locator('.lf-edge').count()).toBe(2)
  await page.keyboard.press('Control+Y')
  await expect.poll(() => page.locator('.lf-edge').count()).toBe(3)
  const wire = page.locator('.lf-edge line').first()
  const before = await wire.getAttribute('y1')
  const { x, y } = (await page.locator('.lf-node').first().boundingBox())!
  await drag(page, [x + 20, y + 15], [x + 20, y + 315])
  // Only the start of the wire follows the node that is dragged down by 300. The other end is
  // joined to a node that stays, so `y2` keeps the old height.
  await expect.poll(() => wire.getAttribute('y1')).not.toBe(before)
  expect(await wire.getAttribute('y2')).toBe(before)
})

it('runs nothing that a drawing of others brings', async () => {
  // The first characters would close an attribute if this text were pasted into markup. The images
  // after it can't load, so their handlers would set `ran`.
  const markup = '"/><image href="x" onerror="ran=1"/><img src="x" onerror="ran=1">'
  const record = { dangerouslySetInnerHTML: { __html: markup } }
  // Each entry puts the markup, or a record holding it, where a drawing keeps a style, a size, a
  // text or a colour. The last one goes through `JSON.parse`, which makes `__proto__` a plain key
  // of the object; in a literal it would set the prototype instead.
  const attacks = [
    { style: record },
    { style: markup, textStyle: markup },
    { textStyle: record, backgroundColor: record, fontFamily: record },
    { nodeSize: { width: markup, height: markup } },
    { innerHTML: markup, outerHTML: markup, onclick: 'ran=1', ...record },
    { text1: markup, sub1: markup, text2: markup, sub2: markup, backgroundColor: markup, fontColor: markup, borderColor: markup },
    JSON.parse(`{ "__proto__": ${JSON.stringify({ style: record })} }`) as object,
  ]
  const types = [
    'triangle', 'cylinde', 'star', 'divide', 'pro-rect', 'pro-circle', 'pro-diamond', 'pro-text', 'icon-message', 'image-user',
    'SubTextNode', 'SuperTextNode', 'H2OTextComp', 'LineArrowRight', 'Equivalent1', 'yuansu', 'my-group', 'html',
  ]
  // Each type meets each set of properties, 18 times 7 nodes. Columns lie 50 apart and rows 90, so
  // the last node, column 17 and row 6, stands at 910, 600.
  const nodes = types.flatMap((type, column) => attacks.map((properties, row) => {
    const [x, y] = [60 + 50 * column, 60 + 90 * row]
    return { id: `${type}${row}`, type, x, y, text: { x, y, value: markup }, properties }
  }))
  // Each edge starts at the triangle of its own row and ends at the same rectangle, so both ends
  // exist among the nodes.
  const edges = ['pro-polyline', 'pro-line', 'pro-bezier'].flatMap((type) => attacks.map((properties, row) =>
    ({ id: `${type}${row}`, type, sourceNodeId: `triangle${row}`, targetNodeId: 'pro-rect0', properties })))

  const board = await openBoard()
  // The same nodes and edges come a second time as a template, since a drawing can reach the
  // canvas both ways.
  const drawingList = [{ resourceId: 1, name: 'a', resourceName: '别人的公式', coverPath: markup, nodes, edges }]
  await board.context.route('**/getChemistryDrawingList*', (route) => route.fulfill({ json: { success: true, state: '1', code: '', data: { drawingList } } }))
  const page = await board.context.newPage()
  await page.addInitScript((graph) => sessionStorage.setItem('graph', graph), JSON.stringify({ nodes, edges }))
  await page.goto(board.address('webtool', 'Windows', '?filename=graph#/chemicalFormula'))

  const elements = page.locator('.lf-node, .lf-edge')
  async function pressEverything(): Promise<unknown> {
    // All 147 elements must be there first, or a missing one would pass as harmless.
    await expect.poll(() => elements.count()).toBe(nodes.length + edges.length)
    return elements.locator('*').evaluateAll((pieces) => {
      // Every inner piece is clicked, because a handler could sit on any of them. The result is
      // the value of `ran` and the number of pieces that carry a handler or a source.
      for (const piece of pieces) piece.dispatchEvent(new MouseEvent('click', { bubbles: true }))
      return [(window as { ran?: unknown }).ran, pieces.filter((piece) => piece.matches('[onerror], [onclick], [src]')).length]
    })
  }
  expect(await pressEverything()).toEqual([undefined, 0])
  await page.getByRole('button', { name: '清空全部' }).click()
  // The canvas has to be empty before the template comes, as both ways bring the same number of
  // elements.
  await expect.poll(() => elements.count()).toBe(0)
  await page.getByRole('tab', { name: '公式库' }).click()
  await page.getByRole('button', { name: '别人的公式' }).click()
  expect(await pressEverything()).toEqual([undefined, 0])
})

it('shows a kept drawing without the part that it does not know, and keeps that part', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.context.newPage()
  // The page has no element for `laser`. Of three nodes and two edges it shows two nodes and the
  // edge between them, which makes the 3 below.
  const nodes = ['pro-rect', 'pro-circle', 'laser'].map((type, index) => ({ id: type, type, x: 200 + 200 * index, y: 200, properties: {} }))
  const edges = ['pro-circle', 'laser'].map((id) => ({ id: `to ${id}`, type: 'pro-line', sourceNodeId: 'pro-rect', targetNodeId: id, properties: {} }))
  await page.addInitScript((graph) => sessionStorage.setItem('graph', graph), JSON.stringify({ nodes, edges }))
  await page.goto(board.address('webtool', 'Windows', '?filename=graph#/chemicalFormula'))
  await page.getByText('有1个元件无法显示').waitFor()
  expect(await page.locator('.lf-node, .lf-edge').count()).toBe(3)

  // The last node shown is the circle. Its edge goes with it, so only the rectangle is left to
  // see.
  await page.locator('.lf-node').last().click()
  await page.keyboard.press('Delete')
  await expect.poll(() => page.locator('.lf-node, .lf-edge').count()).toBe(1)
  await page.getByRole('button', { name: '下载' }).click()
  // The download button writes the drawing back under the key it came from. The hidden node and
  // its edge are still in it, and the deleted circle is not.
  const kept = await page.evaluate(() => JSON.parse(sessionStorage.getItem('graph')!) as Record<'nodes' | 'edges', { id: string }[]>)
  expect([...kept.nodes, ...kept.edges].map(({ id }) => id)).toEqual(['pro-rect', 'laser', 'to laser'])
})
