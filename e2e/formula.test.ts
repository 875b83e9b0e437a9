/*
 * Tests the formula page, both in the hosts that open it and in a frame as another page embeds it.
 * Formulas are entered by the keys on the screen and by the real keyboard, then compared as LaTeX,
 * which sourceOf reads from the editor itself. What the page hands over is read from the calls
 * that the board records for a host, or from the messages that reach the framing page. Most tests
 * wait until the editor has the focus before they type; the last two hold the typesetter back or
 * stop it, to see what the page does without it.
 */
import type { Frame, Page, Route } from 'playwright-core'
import { expect, it } from 'vitest'
import { type Board, hostKinds, openBoard } from './support/Board.ts'
import type { HostKind } from '../platform/hosts/types.ts'

/**
 * The envelope of what the page exchanges with the Android host and with a framing page. The type
 * says what is meant, and the body is missing where there is nothing to tell.
 */
interface Message {
  type: string
  headers: { reqId: string }
  data: { body?: Record<string, string> }
}

/**
 * Opens the page and returns when it can be typed into. Tests that need the time before that open
 * the page themselves.
 */
async function openFormula(board: Board, kind: HostKind, route: string): Promise<Page> {
  const page = await board.open('webformulatool', kind, route)
  await page.getByRole('button', { name: '常用' }).waitFor()
  await untilFocused(page)
  return page
}

/** The typesetter comes after the keyboard, and the cursor with it. */
const untilFocused = (page: Page | Frame) => page.locator('.formula-editor-input-box:focus').waitFor({ state: 'attached' })

async function pressKeys(page: Page | Frame, ...keys: string[]): Promise<void> {
  // Keys are named by what they insert. The match is exact, since x would also be found within
  // longer names.
  for (const key of keys) await page.getByRole('button', { name: key, exact: true }).first().click()
}

function sourceOf(page: Page | Frame): Promise<string> {
  // Asks the editor for its source, because the drawn formula doesn't tell how it is written.
  return page.evaluate(() => (window as unknown as { formulaEditor: { execCommand(name: string): string } }).formulaEditor.execCommand('get.source'))
}

/** The width and height that a PNG tells of itself. */
function sizeOf(png: string): number[] {
  const bytes = Buffer.from(png.replace(/^data:image\/png;base64,/, ''), 'base64')
  // A PNG begins with 8 bytes of signature, then 4 for the length and 4 for the name of its first
  // chunk. So the width stands at byte 16 and the height at byte 20, both with the high byte
  // first.
  return [bytes.readUInt32BE(16), bytes.readUInt32BE(20)]
}

it.each(hostKinds)('hands a formula to the %s host as SVG, PNG and LaTeX, and writes on', async (kind) => {
  const board = await openBoard()
  const page = await openFormula(board, kind, '?device=pc')
  await pressKeys(page, 'x', '=', '\\frac □□')
  // From behind the fraction one step left leads into the denominator, where a is typed. Two more
  // lead past the a and into the numerator for the 1.
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('a')
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('1')
  const formula = 'x=\\frac {1}{a}'
  expect(await sourceOf(page)).toBe(formula)
  // The Qt host comes a while after the page.
  if (kind === 'QT') await page.waitForFunction(() => 'qtCore' in window)

  await pressKeys(page, '确定')
  // SubmitData is the last of the three calls, so once it is there the other two can be read as
  // well.
  await expect.poll(() => board.calls(kind, 'SubmitData')).toHaveLength(1)
  const { calls } = await board.host(kind)
  const submitted = calls.filter(({ name }) => name.includes('Submit'))
  const [svg, png] = submitted.map(({ args }) => args[0] as string) as [string, string]
  // The order of the calls counts as well as their content: the SVG, the PNG, then PNG and formula
  // together. All three carry the same LaTeX.
  expect(submitted.map(({ name, args }) => [name, ...args])).toEqual([
    ['SubmitSvgData', svg, formula],
    ['NewSubmitData', png, formula],
    ['SubmitData', { formulaSrc: png, formula }],
  ])
  // The size in the SVG must be that of the PNG, and neither the cursor nor a view box may have
  // been handed over with the drawing.
  const [width, height] = sizeOf(png)
  expect(svg).toContain(`style="overflow: visible" width="${width}" height="${height}">`)
  expect(svg).toContain('transform="translate( 0 0 )"')
  expect(svg).not.toMatch(/viewBox|formula-editor-cursor|<defs/)

  // Handing over must not move the cursor. It still stands behind the 1, so the numerator becomes
  // 12.
  await pressKeys(page, '2')
  expect(await sourceOf(page)).toBe('x=\\frac {12}{a}')
  await pressKeys(page, '取消')
  await expect.poll(() => board.calls(kind, 'CloseWindow')).toHaveLength(1)
})

it('takes a root of several parts by keys alone, and opens the way out while there is a formula', async () => {
  const board = await openBoard()
  const page = await openFormula(board, 'Browser', '?device=pc')
  const confirm = page.getByRole('button', { name: '确定' })
  const colour = () => confirm.evaluate((button) => getComputedStyle(button).backgroundColor)
  const [grey, blue] = ['rgb(221, 221, 221)', 'rgb(25, 140, 255)']
  // Grey while there is nothing to hand over. Polled later on, as the colour may follow the key a
  // little late.
  expect(await colour()).toBe(grey)
  await page.keyboard.type('x')
  await expect.poll(colour).toBe(blue)
  await page.keyboard.press('Backspace')
  await expect.poll(colour).toBe(grey)

  await pressKeys(page, '\\sqrt □')
  // Steps into the root, so that the power is put inside it.
  await page.keyboard.press('ArrowLeft')
  await pressKeys(page, '□^2')
  // Three steps back lead through the exponent into the empty base, where b is typed. Three steps
  // forward lead out of the power again but not out of the root, so -4ac still stands under it.
  for (let step = 0; step < 3; step++) await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('b')
  for (let step = 0; step < 3; step++) await page.keyboard.press('ArrowRight')
  await page.keyboard.type('-4ac')
  expect(await sourceOf(page)).toBe('\\sqrt {{b}^{2}-4ac}')
})

it('takes a press on the cursor bar for one on the slot under it', async () => {
  const board = await openBoard()
  const page = await openFormula(board, 'Browser', '?device=pc')
  await pressKeys(page, '\\frac □□')
  await page.keyboard.press('ArrowLeft')
  await page.keyboard.type('12')
  await page.keyboard.press('ArrowLeft')
  // The cursor stands between 1 and 2, and its bar covers that place. The position is kept, as the
  // double press further down aims at the same spot.
  const bar = (await page.locator('rect.formula-editor-cursor').boundingBox())!
  await page.mouse.click(bar.x + bar.width / 2, bar.y + bar.height / 2)
  await page.keyboard.type('3')
  // The press must leave the cursor between the two digits, so 3 makes 132 of 12.
  expect(await sourceOf(page)).toBe('\\frac {\\placeholder }{132}')
  // A double press takes the whole slot, and 4 replaces 132.
  await page.mouse.dblclick(bar.x + bar.width / 2, bar.y + bar.height / 2)
  await page.keyboard.type('4')
  expect(await sourceOf(page)).toBe('\\frac {\\placeholder }{4}')
})

it('opens the last formula of the Windows host with the cursor at its end, for both keyboards', async () => {
  const board = await openBoard()
  const first = await openFormula(board, 'Windows', '?device=pc')
  // The root is left empty on purpose of the check below: its open slot must come back as a
  // placeholder.
  await pressKeys(first, 'x', '\\sqrt □', '确定')
  await expect.poll(() => board.calls('Windows', 'SubmitSvgData')).toHaveLength(1)

  // The host now answers a little later, so the page has to wait for the formula instead of
  // starting empty.
  await board.changeHost('Windows', { answerDelayMs: 100 })
  const page = await openFormula(board, 'Windows', '?device=pc&formula=last')
  await expect.poll(() => sourceOf(page)).toBe('x\\sqrt {\\placeholder }')
  // One sign from the screen and one from the real keyboard. Both must land at the end, behind the
  // root and not in it.
  await pressKeys(page, '+')
  await page.keyboard.type('1')
  expect(await sourceOf(page)).toBe('x\\sqrt {\\placeholder }+1')
})

it('talks with the Android host, whose channel comes late, and hands over when that asks for it', async () => {
  const board = await openBoard({ hasTouch: true, viewport: { width: 1080, height: 700 } })
  const page = await openFormula(board, 'Android', '?device=android')
  const sent = async () => (await board.calls('Android', 'sendAction')).map(([message]) => message as Message)
  // The page has to greet the host in this order, and nothing may get lost although the channel
  // opens late.
  await expect.poll(async () => (await sent()).map(({ type }) => type)).toEqual(['common.requestFunctions', 'common.setType', 'common.ready'])
  await page.getByRole('button', { name: '代数' }).tap()
  await page.getByRole('button', { name: '\\pi', exact: true }).tap()
  // The host asks for the formula here; no key for handing over is pressed on the page.
  await board.run('Android', 'webformulatool', 'insertWhiteBroad')
  await expect.poll(() => board.calls('Android', 'NewSubmitData')).toEqual([[expect.stringContaining('data:image/png'), '\\pi ']])
  // The first three messages are the greeting checked above. After it come the change of keyboard,
  // the key and the formula.
  expect((await sent()).slice(3).map(({ type, data }) => [type, data.body])).toEqual([
    ['common.setType', { type: 'algebra' }],
    ['common.selectKey', { key: '\\pi' }],
    ['common.setFormula', { formulaSrc: expect.any(String), formula: '\\pi ' }],
  ])
})

/** A page that frames the formula page as the lesson plan does, and reopens it with the formula that it keeps. */
async function openFrame(board: Board, kept: Message): Promise<{ frame: Frame; last(): Promise<Message> }> {
  const page = await board.context.newPage()
  await page.setContent('<iframe id="latex-iframe" style="border: 0; width: 960px; height: 596px"></iframe>')
  await page.evaluate(([address, message]) => {
    const element = document.querySelector('iframe')!
    // Both listeners are set before the frame gets its address, so neither its load nor its first
    // message can be missed. The kept message goes in as it was stored, just under the type for
    // reading.
    element.addEventListener('load', () => element.contentWindow!.postMessage({ ...message, type: 'common.readFormula' }, '*'))
    window.addEventListener('message', ({ data }) => Object.assign(window, { last: data }))
    element.src = address
  }, [board.address('webformulatool', 'Browser', '?device=pc&protocol=iframe&width=864'), kept] as const)
  const frame = await (await page.waitForSelector('iframe')).contentFrame()
  await frame!.getByRole('button', { name: '常用' }).waitFor()
  await untilFocused(frame!)
  // Each message replaces the one before, so last() tells the newest. Callers poll for the type
  // they expect before they use the body.
  return { frame: frame!, last: () => page.evaluate(() => (window as unknown as { last: Message }).last) }
}

it('opens the stored formula of a lesson plan for a change, however early it comes and whatever it holds', async () => {
  const board = await openBoard()
  // A stored formula can hold anything, here a link that would run a script. It must be shown
  // without a link or a script in the drawing.
  const formula = '\\begin{cases}x=1\\\\y=\\href{javascript:alert(1)}{2}\\end{cases}'
  const { frame, last } = await openFrame(board, { type: 'common.setFormula', headers: { reqId: '1' }, data: { body: { formula } } })
  await expect.poll(() => sourceOf(frame)).toContain('\\begin{cases}')
  expect(await frame.locator('svg a, svg script').count()).toBe(0)
  await frame.page().keyboard.press('ArrowRight')
  await frame.page().keyboard.type('+z')
  const changed = await sourceOf(frame)
  // The middle is left open, as the source of the link need not come back as it was written. What
  // counts is that +z stands behind the whole system of equations.
  expect(changed).toMatch(/^\\begin\{cases\}x=1.*\\end\{cases\}\+z$/)
  await pressKeys(frame, '确定')
  await expect.poll(async () => (await last()).type).toBe('common.setFormula')
  const stored = await last()
  expect(stored.data.body).toEqual({ formulaSrc: expect.stringContaining('data:image/png'), formula: changed })

  // What was handed over is opened once more in a new frame and must give the same source, so
  // storing and reopening changes nothing.
  const again = await openFrame(board, stored)
  await expect.poll(() => sourceOf(again.frame)).toBe(changed)
  await pressKeys(again.frame, '取消')
  await expect.poll(async () => (await again.last()).type).toBe('common.closeModal')
})

it('shows all of a tall formula and the cursor of a wide one, and brings the page back after its picture', async () => {
  const board = await openBoard({ viewport: { width: 1080, height: 700 } })
  const page = await openFormula(board, 'Browser', '?device=android&protocol=documentEvent')
  // On this route the formula comes as an event on the document. It is sent from inside the page,
  // in the same envelope as in a frame.
  const show = (formula: string) => page.evaluate((text) => {
    document.dispatchEvent(new CustomEvent('documentMessage', { detail: { type: 'common.readFormula', headers: {}, data: { body: { formula: text } } } }))
  }, formula)
  const boxOf = async (selector: string) => (await page.locator(selector).boundingBox())!
  const canvas = await boxOf('.formula-editor-canvas-container')

  await show('\\begin{matrix}1\\\\2\\\\3\\\\4\\\\\\frac{5}{6}\\end{matrix}')
  const tall = await boxOf('[data-root]')
  expect(tall.y).toBeGreaterThanOrEqual(canvas.y)
  // All five rows must lie within the canvas. One pixel is allowed for rounding at the lower edge.
  expect(tall.y + tall.height).toBeLessThanOrEqual(canvas.y + canvas.height + 1)

  // 160 signs are far wider than the canvas. After 12 is typed at the end, the cursor must be in
  // the right half of it, so the view has moved along.
  await show('x+y='.repeat(40))
  await page.keyboard.press('ArrowRight')
  await page.keyboard.type('12')
  const cursor = await boxOf('.formula-editor-cursor')
  expect(cursor.x).toBeGreaterThan(canvas.x + canvas.width / 2)
  expect(cursor.x).toBeLessThan(canvas.x + canvas.width)

  const formula = await sourceOf(page)
  // Saving puts a picture in place of the page. Escape has to bring back the editor with its
  // cursor, and the 3 typed then goes to the end of the formula.
  await page.keyboard.press('Control+S')
  await page.locator('body > img:only-child').waitFor()
  await page.keyboard.press('Escape')
  await page.keyboard.type('3')
  expect(await sourceOf(page)).toBe(`${formula}3`)
})

it('keeps what is pressed and typed before the typesetter is there', async () => {
  const board = await openBoard()
  const typesetter: Route[] = []
  // Each request for the typesetter is kept and not answered, so the page stays without it until
  // the test lets it go on.
  await board.context.route('**/assets/Paper*.js', (route) => void typesetter.push(route))
  const page = await board.open('webformulatool', 'Windows', '?device=pc')
  await pressKeys(page, 'x', '=', '8', '\\frac □□')
  await page.locator('.formula-editor-ui-keyboard-page-list-item-delete').click()
  // Deleting has removed the fraction, so this makes x=81{23. Backspace takes the 3, two steps
  // left and one right lead behind the brace, and y gives x=81{y2. In the source the brace is
  // written as \{.
  await page.keyboard.type('1{23')
  for (const key of ['Backspace', 'ArrowLeft', 'ArrowLeft', 'ArrowRight']) await page.keyboard.press(key)
  await pressKeys(page, 'y', '红色')
  // Pressed twice while nothing can be drawn yet. The formula must be handed over once, after the
  // typesetter has come.
  await page.getByRole('button', { name: '确定' }).dblclick()
  await typesetter[0]!.continue()
  await expect.poll(() => board.calls('Windows', 'SubmitData')).toEqual([[{ formulaSrc: expect.any(String), formula: 'x=81\\{y2' }]])
  expect(await page.locator('html').getAttribute('lang')).toBe('zh-CN')
})

it('says so when the typesetter does not load', async () => {
  const board = await openBoard()
  await board.context.route('**/assets/Paper*.js', (route) => route.abort())
  const page = await board.open('webformulatool', 'Browser', '?device=pc')
  expect(await page.getByRole('alert').textContent()).toContain('公式编辑器无法打开')
  // Without the typesetter no key could do anything, so the message stands there without a
  // keyboard.
  expect(await page.getByRole('button').count()).toBe(0)
})
