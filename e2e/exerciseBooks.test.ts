import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

it('gives a class its first homework, and shows it in the records', async () => {
  const board = await openBoard({ viewport: { width: 1280, height: 720 } })
  const page = await board.open('webtool', 'Windows', '#/exercise-book')
  const ticks = page.getByRole('main').getByRole('checkbox')
  await ticks.nth(2).waitFor()

  await board.fault({ path: 'addQuestionExerciseRelate', status: 500, times: 1 })
  await ticks.nth(2).click()
  await page.getByText('服务器错误').waitFor()
  await expect.poll(() => ticks.nth(2).getAttribute('aria-checked')).toBe('false')

  // As fast as a hand can, and a hand can't do it faster.
  await ticks.first().evaluate((first: HTMLElement, second) => { first.click(); (second as HTMLElement).click() }, await ticks.nth(1).elementHandle())
  await page.getByText('2 /50').waitFor()
  await page.reload()
  await expect.poll(() => ticks.evaluateAll((all) => all.map((tick) => tick.getAttribute('aria-checked')))).toEqual(['true', 'true', 'false', 'false', 'false'])

  await page.getByRole('button', { name: '布置作业' }).click()
  await page.getByRole('button', { name: '电子作业' }).click()
  const publish = page.getByRole('button', { name: '发布' })
  await publish.click()
  await page.getByText('请填写作业名称').waitFor()
  await page.getByLabel('作业标题').fill('天地人')
  await page.locator('.el-select', { has: page.getByLabel('选择班级') }).click()
  await page.getByRole('option', { name: '三年级1班' }).click()
  await page.getByLabel('作业标题').click()
  // The homework exists although its code can't be drawn: nobody may give it twice.
  await board.fault({ path: 'qrCodePicture', status: 503, times: 1 })
  await publish.dblclick()
  await page.getByText('作业已布置').waitFor()
  await page.getByText('0 /50').waitFor()

  await page.getByRole('link', { name: '布置记录' }).click()
  const record = page.getByRole('article').filter({ hasText: '天地人' })
  await expect.poll(() => record.count()).toBe(1)
  await record.getByRole('button', { name: '分享作业' }).click()
  await page.getByRole('dialog').getByText('作业名称: 天地人').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: '查看作题报告' }).last().click()
  await page.getByText('第一名').waitFor()
  await page.getByRole('tab', { name: '学生作答情况' }).click()
  await expect.poll(() => page.getByRole('row').count()).toBeGreaterThan(20)
})
