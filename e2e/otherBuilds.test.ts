/*
 * Checks that builds served beside the current one keep to their own: the test builds to the paths
 * of the test services, and the earlier class management to its tabs and addresses.
 */
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

/** Pictures lie at one address for all. */
const shared = /^\/services\/(pictures|apps|pages)\//

it('lets the test builds speak to the services of the test environment alone', async () => {
  const board = await openBoard()
  const signIn = await board.open('webtestlogin', 'Windows')
  await signIn.getByText('请用Velmo授课助手APP或微信扫码登录').waitFor()
  const workbench = await board.open('webtestmine', 'Windows', '#/workbench/index')
  await workbench.getByText('王晓雨').first().waitFor()
  await workbench.getByText('°C').waitFor()
  const resources = await board.open('webtestmine', 'Windows', '#/resource-center/platform')
  await resources.frameLocator('iframe').getByText('王晓雨，欢迎回来').waitFor()

  // Keeps what pages of the test builds have asked for, without the shared pictures, apps and
  // pages, which are the same for all.
  const requests = (await board.requests('/')).filter(({ origin, path }) => origin.includes('//webtest') && !shared.test(path))
  // An empty list would pass the next check without proving anything.
  expect(requests.length).toBeGreaterThan(5)
  expect(requests.map(({ path }) => path).filter((path) => !path.startsWith('/services/testing/'))).toEqual([])
  const production = await board.open('webmine', 'Windows', '#/workbench/index')
  // The weather has to be on screen first; before that, the missing test requests would say
  // nothing about the production build.
  await production.getByText('°C').waitFor()
  const own = (await board.requests('/services/testing/')).filter(({ origin }) => origin.includes('//webmine.'))
  expect(own).toEqual([])
})

it('keeps the earlier class management, with three tabs on every board and the head count at its address', async () => {
  const board = await openBoard()
  const page = await board.open('webtoolclassmanagement', 'Windows', 'earlier/')
  const tabs = page.getByRole('navigation').getByRole('button')
  await tabs.first().waitFor()
  expect(await tabs.allTextContents()).toEqual(['班级学生', '学生点名', '击鼓传花'])
  await page.goto(board.address('webtoolclassmanagement', 'Windows', 'earlier/#/tovin/classManagement/smartCount'))
  // The head count may open with its button or with the camera picture. first() is needed because
  // both can be there at once.
  await page.getByRole('button', { name: '智能统计' }).or(page.locator('video')).first().waitFor()
  const current = await board.open('webtoolclassmanagement', 'Windows')
  await current.getByRole('button', { name: '智能统计' }).waitFor()
})
