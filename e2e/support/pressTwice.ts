import type { Locator } from 'playwright-core'
import { expect } from 'vitest'

const heldMs = 150

/** Presses twice as fast as a hand does. On a busy machine the page would else take them for two presses of their own. */
export async function pressTwice(target: Locator): Promise<void> {
  const page = target.page()
  await target.hover()
  await expect.poll(() => target.isEnabled()).toBe(true)
  const { x, y, width, height } = (await target.boundingBox())!
  const session = await page.context().newCDPSession(page)
  const start = Date.now()
  const press = (type: 'mousePressed' | 'mouseReleased', clickCount: number, afterMs: number) => session.send('Input.dispatchMouseEvent', {
    type, clickCount, timestamp: (start + afterMs) / 1000, button: 'left', x: x + width / 2, y: y + height / 2,
  })
  for (const clickCount of [1, 2]) {
    await press('mousePressed', clickCount, (clickCount - 1) * heldMs)
    await page.waitForTimeout(heldMs)
    await press('mouseReleased', clickCount, clickCount * heldMs)
  }
  await session.detach()
}
