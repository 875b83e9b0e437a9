/*
 * Starts each app in a page stripped of newer built-in functions, and expects its sign to appear
 * without an uncaught error.
 */
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

/** Leaves a page what the web view of an old whiteboard has. */
function forgetNewFunctions(): void {
  // Typed arrays share a prototype that has no global name, hence the detour. Deleting a name that
  // a target lacks does no harm, so all names are tried on all targets.
  for (const target of [Array.prototype, String.prototype, Object.getPrototypeOf(Uint8Array.prototype), Object, AbortSignal.prototype, crypto, Crypto.prototype, globalThis]) {
    for (const name of ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'hasOwn', 'throwIfAborted', 'randomUUID', 'structuredClone']) {
      Reflect.deleteProperty(target, name)
    }
  }
}

it.each([
  ['weblogin', '', 'button'],
  ['webmine', '#/workbench/index', 'text=我的应用'],
  ['webmine', '#/creation/home', '.row'],
  ['webtool', '#/calculator', 'output'],
  ['webtool', '#/editor', '.ProseMirror'],
  ['webtool', '#/physicalMap', 'canvas, svg.lf-graph, .lf-graph'],
  ['webtoolclassmanagement', '', 'button'],
  ['webformulatool', '?device=pc', 'button, canvas'],
])('%s%s starts on a whiteboard with an old browser', async (app, route, sign) => {
  const board = await openBoard()
  // Has to be registered before the page loads, so that it runs ahead of the app's own scripts.
  await board.context.addInitScript(forgetNewFunctions)
  const page = await board.context.newPage()
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(error.message))
  await page.goto(board.address(app, 'Windows', route))
  await page.locator(sign).first().waitFor()
  expect(errors).toEqual([])
})
