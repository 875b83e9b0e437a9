/*
 * Checks how the webtool and the formula page take fingers on a touch screen. The strokes are sent
 * as raw touch events through a DevTools session, while plain presses use tap(). The tests make
 * sure that swiping and pinching neither leave nor zoom the page, that a stroke doesn't swallow
 * the next press, and that a field pressed with a finger takes the keyboard.
 */
import type { Page } from 'playwright-core'
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

type Place = [x: number, y: number]

/** Moves fingers over the page, each from its first place to its second. */
async function move(page: Page, ...fingers: [from: Place, to: Place][]): Promise<void> {
  // Playwright's own touchscreen can tap but not drag, so the events go to the browser directly.
  const session = await page.context().newCDPSession(page)
  const steps = 20
  // Step 0 puts the fingers down and steps 1 to 20 move them in equal parts: from 300 to 1100 that
  // is 40 pixels a step.
  for (let step = 0; step <= steps; step++) {
    const touchPoints = fingers.map(([from, to], id) => {
      const [x, y] = from.map((start, axis) => start + (to[axis]! - start) * step / steps)
      return { id, x: x!, y: y! }
    })
    await session.send('Input.dispatchTouchEvent', { type: step ? 'touchMove' : 'touchStart', touchPoints })
  }
  // The end of a touch is sent with an empty list, which lifts all the fingers at once.
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

it.each([
  ['webtool', '#/calculator', '#/timer'],
  ['webformulatool', '?device=pc', '#'],
])('%s stays as it is under swipes and under two fingers', async (app, before, now) => {
  const board = await openBoard({ hasTouch: true, viewport: { width: 1280, height: 720 } })
  const page = await board.open(app, 'Windows', before)
  await page.locator('button').first().waitFor()
  // Changing the hash adds an entry to the history, so there is a page that a swipe could lead
  // back to.
  await page.evaluate((hash) => { location.hash = hash }, now)
  const address = page.url()
  await page.waitForLoadState('networkidle')
  // Begins to listen before the strokes. A navigation within 1.5 seconds gives true, and running
  // out of time gives false, which is the good end.
  const left = page.waitForEvent('framenavigated', { timeout: 1500 }).then(() => true, () => false)
  await move(page, [[300, 200], [1100, 200]])
  // Two fingers move apart, from 100 to 500 pixels. The scale must still be 1 afterwards.
  await move(page, [[500, 200], [300, 200]], [[600, 200], [800, 200]])
  expect([await left, page.url(), await page.evaluate(() => visualViewport!.scale)]).toEqual([false, address, 1])
})

it('takes the first press after a quick stroke', async () => {
  const board = await openBoard({ hasTouch: true, viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Android', '#/artboard')
  const eraser = page.getByRole('button', { name: '橡皮擦' })
  await eraser.waitFor()
  await move(page, [[300, 200], [900, 280]])
  // Follows the stroke without a wait, because a press that comes this soon is the one that could
  // get lost.
  await eraser.tap()
  await expect.poll(() => eraser.getAttribute('aria-pressed')).toBe('true')
})

it('takes the time that is typed on a keyboard after the press of a finger', async () => {
  const board = await openBoard({ hasTouch: true, viewport: { width: 1366, height: 768 } })
  const page = await board.open('webtool', 'Android', '#/exercise-book')
  await page.getByRole('main').getByRole('checkbox').first().tap()
  await page.getByText('1 /50').waitFor()
  await page.getByRole('button', { name: '布置作业' }).tap()
  await page.getByRole('button', { name: '电子作业' }).tap()
  const end = page.locator('input[aria-label="截至时间"]')
  await end.tap()
  // Typed without a colon: 2130 has to become 21:30:00.
  await page.keyboard.type('2130', { delay: 60 })
  await page.keyboard.press('Tab')
  await expect.poll(() => end.inputValue()).toBe('21:30:00')
})
