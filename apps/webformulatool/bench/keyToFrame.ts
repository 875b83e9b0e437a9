import type { Page } from 'playwright-core'

const frameMs = 1000 / 60
const presses = 21

/** 10 symbols in the structures of a school formula. */
const unit = String.raw`x^2+\frac{a-1}{\sqrt{b}}=c+`

declare global {
  interface Window {
    /** The work from each key press to the end of its frame, in milliseconds. */
    keyWorkMs: number[]
  }
}

/**
 * The work between a key press and its drawn frame in short and long formulas, as a ratio to one animation frame: up to
 * 1, the next frame shows the key. The page must stand at `address` with any device and protocol.
 */
export async function benchFormula(page: Page, address: string): Promise<{ name: string; ratio: number }[]> {
  await page.goto(address)
  await page.waitForFunction(() => window.formulaEditor?.commands.has('menu.clearType'))
  await page.evaluate(recordKeyWork)
  const rows = []
  for (const symbols of [20, 100, 300]) {
    await page.evaluate(showFormula, unit.repeat(symbols / 10))
    for (let press = 0; press < presses; press++) {
      await page.keyboard.press(press % 2 === 0 ? 'y' : 'Backspace')
      await page.waitForFunction((count) => window.keyWorkMs.length > count, press)
    }
    const work = await page.evaluate(() => window.keyWorkMs.splice(0).sort((one, other) => one - other))
    rows.push({ name: `Formula of ${symbols} symbols`, ratio: work[Math.floor(presses / 2)]! / frameMs })
  }
  return rows
}

/** Shows a formula with the cursor in its middle. */
function showFormula(latex: string): void {
  const editor = window.formulaEditor!
  editor.execCommand('render', latex)
  const { id, content } = editor.requestService('syntax.get.root.group.info')
  editor.requestService('syntax.update.record.cursor', id, Math.floor(content.length / 2))
  editor.requestService('control.update.input')
  editor.requestService('control.reselect')
}

/** Adds up the handling of a key and the frame that follows, without the wait between the two. */
function recordKeyWork(): void {
  window.keyWorkMs = []
  const painted = new MessageChannel()
  let start = 0
  let handledMs = 0
  let frameStart = 0
  painted.port1.addEventListener('message', () => window.keyWorkMs.push(handledMs + performance.now() - frameStart))
  painted.port1.start()
  window.addEventListener('keydown', () => {
    start = performance.now()
    requestAnimationFrame(() => {
      frameStart = performance.now()
      painted.port2.postMessage('')
    })
  }, true)
  // A letter is handled when it has come into the box, Backspace before.
  for (const type of ['keydown', 'input']) {
    window.addEventListener(type, () => { handledMs = performance.now() - start })
  }
}
