import type { Page } from 'playwright-core'
import { longestGap, type Smoothness, watchFrames } from './frames.ts'

/** How a brush stroke follows the pointer on a fresh page and after a thousand others. */
export async function benchCopybook(page: Page, address: string): Promise<Smoothness[]> {
  await page.addInitScript('globalThis.__name = (named) => named')
  await page.goto(address)
  // The pages to trace are still coming otherwise.
  await page.waitForLoadState('networkidle')
  const stroke = async (index: number, steps: number) => {
    const [x, y] = [80 + ((index * 97) % 1500), 60 + ((index * 61) % 700)]
    await page.mouse.move(x, y)
    await page.mouse.down()
    await page.mouse.move(x + 200, y + 60, { steps })
    await page.mouse.up()
  }
  const measure = async (name: string) => {
    await page.evaluate(watchFrames)
    await stroke(7, 80)
    return { name, longestGap: await page.evaluate(longestGap) }
  }
  const first = await measure('the first')
  for (let index = 0; index < 1000; index++) await stroke(index, 1)
  return [first, await measure('after a thousand others')]
}
