import type { Page } from 'playwright-core'
import { longestGap, type Smoothness, watchFrames } from './frames.ts'

/** How smooth a folder with thousands of files stays; `address` is the page that shows it. */
export async function benchDriveList(page: Page, address: string): Promise<Smoothness[]> {
  await page.addInitScript('globalThis.__name = (named) => named')
  await page.goto(address)
  await page.locator('.row').first().waitFor()
  const results: Smoothness[] = []
  const measure = async (name: string, work: () => Promise<unknown>) => {
    await page.evaluate(watchFrames)
    await work()
    results.push({ name, longestGap: await page.evaluate(longestGap) })
  }
  await measure('scroll to the end', () => page.evaluate(scrollToEnd))
  await measure('tick a file', () => page.locator('.row input[type=checkbox]').last().click())
  await measure('tick all', () => page.locator('.drive input[type=checkbox]').first().click())
  await measure('rename', async () => {
    await page.locator('.row [aria-haspopup=menu]').last().click()
    await page.getByRole('menuitem').first().click()
    await page.keyboard.type('期中复习')
    await page.keyboard.press('Enter')
    await page.getByText('期中复习').waitFor()
  })
  await measure('sort', async () => {
    await page.getByRole('button', { name: '大小' }).click()
    await page.getByRole('button', { name: '按照大小升序' }).click()
    await page.locator('.row').first().waitFor()
  })
  return results
}

async function scrollToEnd(): Promise<void> {
  const list = document.querySelector('.scroller')!
  while (!list.textContent.includes('已经到底部了') || list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    list.scrollTop += 400
    await new Promise(requestAnimationFrame)
  }
}
