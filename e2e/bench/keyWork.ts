import type { Page } from 'playwright-core'

const frameMs = 1000 / 60
const presses = 21

/**
 * The page's median work for a key press, from the event to the painted frame, as a ratio to the time of one frame:
 * up to 1, the next frame shows the key.
 */
export async function measureKeys(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable')
  const workMs = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000
  }
  const works: number[] = []
  for (let press = 0; press < presses; press++) {
    const before = await workMs()
    await page.keyboard.press(press % 2 === 0 ? 'y' : 'Backspace')
    await page.evaluate(() => new Promise((resolve) => { requestAnimationFrame(() => requestAnimationFrame(resolve)) }))
    works.push(await workMs() - before)
  }
  await session.detach()
  return works.toSorted((one, other) => one - other)[Math.floor(presses / 2)]! / frameMs
}
