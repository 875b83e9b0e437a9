/*
 * Measures the longest gap between frames while a file list is scrolled to its end and then used.
 * `measureStep` starts the watch in the page, does the work and reads the gap. `benchDriveList`
 * begins with `benchScrolling`, which opens the page, and ticks, renames and sorts on that same
 * page, so each step meets the list as the step before left it.
 */
import type { Page } from 'playwright-core'
import { longestGap, type Smoothness, watchFrames } from './frames.ts'

/** How smooth a long list stays while all of it comes; `address` is the page that shows it. */
export async function benchScrolling(page: Page, address: string): Promise<Smoothness> {
  await page.addInitScript('globalThis.__name = (named) => named')
  await page.goto(address)
  await page.locator('.row').first().waitFor()
  return measureStep(page, 'scroll to the end', () => page.evaluate(scrollToEnd))
}

async function measureStep(page: Page, name: string, work: () => Promise<unknown>): Promise<Smoothness> {
  await page.evaluate(watchFrames)
  await work()
  return { name, longestGap: await page.evaluate(longestGap) }
}

/** The same for a folder with thousands of files, and for what is done there. */
export async function benchDriveList(page: Page, address: string): Promise<Smoothness[]> {
  const results = [await benchScrolling(page, address)]
  const measure = async (name: string, work: () => Promise<unknown>) => results.push(await measureStep(page, name, work))
  await measure('tick a file', () => page.locator('.row input[type=checkbox]').last().click())
  await measure('tick all', () => page.locator('.drive input[type=checkbox]').first().click())
  await measure('rename', async () => {
    await page.locator('.row [aria-haspopup=menu]').last().click()
    await page.getByRole('menuitem').first().click()
    await page.keyboard.type('期中复习')
    await page.keyboard.press('Enter')
    // The wait belongs to the measured work, so the gap covers the time until the new name shows.
    await page.getByText('期中复习').waitFor()
  })
  await measure('sort', async () => {
    await page.getByRole('button', { name: '大小' }).click()
    await page.getByRole('button', { name: '按照大小升序' }).click()
    await page.locator('.row').first().waitFor()
  })
  return results
}

/**
 * It is sent to the page as source text, so it can use nothing from this module.
 */
async function scrollToEnd(): Promise<void> {
  const list = document.querySelector('.scroller')!
  // Both conditions are needed: the closing text can be in the list before the view has reached
  // it. One pixel is allowed for, as `scrollTop` can be a fraction.
  while (!list.textContent.includes('已经到底部了') || list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    list.scrollTop += 400
    await new Promise(requestAnimationFrame)
  }
}
