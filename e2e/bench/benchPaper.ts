import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { longestGap, type Smoothness, watchFrames } from './frames.ts'

/** How smoothly a paper is composed of the questions in the basket. */
export async function benchComposing(page: Page, address: string, questions: number): Promise<Smoothness[]> {
  await page.addInitScript('globalThis.__name = (named) => named')
  await page.goto(address)
  const cards = page.getByRole('article')
  await cards.nth(questions - 1).waitFor()
  await page.locator('.el-switch').click()
  const measure = async (name: string, work: () => Promise<unknown>) => {
    await page.evaluate(watchFrames)
    await work()
    // The stores are written when the teacher pauses.
    await page.waitForTimeout(1500)
    return { name, longestGap: await page.evaluate(longestGap) }
  }
  const scores = page.locator('aside').getByRole('textbox')
  const move = await measure('move a question', () => cards.first().getByText('下移题目').click())
  const score = await measure('change a score', async () => {
    await scores.nth(1).fill('5')
    await page.keyboard.press('Tab')
  })
  return [move, score]
}

/** Milliseconds for each sheet of the composed paper, from the press on the button to the file. */
export async function benchPaperPdf(page: Page): Promise<number> {
  for (const score of await page.locator('aside > ul > li > div').getByRole('textbox').all()) await score.fill('500')
  await page.keyboard.press('Tab')
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByLabel('作业名称').fill('单元练习')
  await page.locator('.el-select', { has: page.getByLabel('选择班级') }).click()
  await page.getByRole('option').first().click()
  await page.getByLabel('作业名称').click()
  const start = Date.now()
  const [download] = await Promise.all([page.waitForEvent('download', { timeout: 120_000 }), page.getByRole('button', { name: '保存并布置' }).click()])
  const duration = Date.now() - start
  return duration / countSheets(await readFile(await download.path(), 'latin1'))
}

/** The same for a lesson plan, which goes to the storage, too. `downloads` are the addresses that the host was given. */
export async function benchPlanPdf(page: Page, address: string, downloads: () => Promise<string[]>): Promise<number> {
  await page.goto(address)
  await page.locator('.ProseMirror h2').first().waitFor()
  const before = (await downloads()).length
  const start = Date.now()
  await page.getByRole('button', { name: '文件' }).click()
  await page.getByText('保存到本地').click()
  while ((await downloads()).length === before) await page.waitForTimeout(20)
  const duration = Date.now() - start
  return duration / countSheets(await page.evaluate(async (file) => (await fetch(file)).text(), (await downloads()).at(-1)!))
}

/** Each sheet is a picture. */
const countSheets = (pdf: string): number => [...pdf.matchAll(/\/Width \d+\s+\/Height/g)].length
