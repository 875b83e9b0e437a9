import type { Page } from 'playwright-core'

/** Milliseconds from the click to the pictures of twenty ticked questions in the whiteboard, which `countInserted` counts. */
export async function benchQuestions(page: Page, address: string, countInserted: () => Promise<number>): Promise<number> {
  await page.goto(address)
  const ticks = page.getByRole('checkbox')
  // The further questions come as the list reaches its end.
  for (let index = 0; index < 20; index++) {
    await ticks.nth(index).click()
    await page.keyboard.press('End')
  }
  const start = Date.now()
  await page.getByText('插入试题').click()
  while (!await countInserted()) await page.waitForTimeout(20)
  return Date.now() - start
}
