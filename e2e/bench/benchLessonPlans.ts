import type { Page } from 'playwright-core'
import { measureKeys } from './keyWork.ts'

/** Ten blocks as a teacher writes them. */
export const passage = [
  '<h2>教学过程</h2>',
  '<p>请同学们拿出准备好的圆形纸片，<strong>先对折一次</strong>，再说一说每一份是它的几分之几，并和同桌交换意见。</p>'.repeat(4),
  '<ul><li>能读写简单的分数</li><li>会比较分子是 1 的分数的大小</li></ul>',
  '<p style="text-indent: 2em;">小结：把一个物体<span style="color: #e03131;">平均</span>分成几份，其中的一份就是它的几分之一。</p>'.repeat(4),
].join('')

export interface PlanSpeed {
  name: string
  firstTextMs: number
  keyRatio: number
}

/** Opens plans of some length in the editor and types in their middle. `store` keeps a plan and gives its address. */
export async function benchLessonPlans(page: Page, store: (content: string) => Promise<string>): Promise<PlanSpeed[]> {
  const speeds: PlanSpeed[] = []
  for (const blocks of [300, 3000]) {
    const address = await store(passage.repeat(blocks / 10))
    await page.goto('about:blank')
    await page.goto(address)
    const heading = page.locator('.ProseMirror h2')
    await heading.first().waitFor()
    const firstTextMs = await page.evaluate(() => performance.now())
    await heading.nth(blocks / 20).click()
    speeds.push({ name: `plan of ${blocks} blocks`, firstTextMs, keyRatio: await measureKeys(page) })
  }
  return speeds
}
