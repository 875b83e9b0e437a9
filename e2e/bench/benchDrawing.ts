/*
 * Fills a drawing page with 300 brush strokes, then draws one finer stroke with each of four tools
 * and notes the longest gap between frames. All four strokes take the same way, so the results
 * differ by tool and not by place.
 */
import type { Page } from 'playwright-core'
import { longestGap, type Smoothness, watchFrames } from './frames.ts'

/** How a stroke of each tool follows the pointer when the page already holds hundreds. */
export async function benchDrawing(page: Page, address: string): Promise<Smoothness[]> {
  await page.addInitScript('globalThis.__name = (named) => named')
  await page.goto(address)
  const choose = (tool: string) => page.getByRole('button', { name: tool, exact: true }).click()
  const stroke = async (index: number, steps: number) => {
    // The factors scatter the strokes but give the same place for the same index: 7 starts at
    // (759, 487).
    const [x, y] = [80 + ((index * 97) % 1500), 60 + ((index * 61) % 700)]
    await page.mouse.move(x, y)
    await page.mouse.down()
    await page.mouse.move(x + 200, y + 60, { steps })
    await page.mouse.move(x + 40, y + 120, { steps })
    await page.mouse.up()
  }
  await choose('画笔')
  for (let index = 0; index < 300; index++) await stroke(index, 2)
  const results: Smoothness[] = []
  for (const tool of ['铅笔', '毛笔', '画笔', '橡皮擦']) {
    await choose(tool)
    await page.evaluate(watchFrames)
    await stroke(7, 40)
    results.push({ name: tool, longestGap: await page.evaluate(longestGap) })
  }
  return results
}
