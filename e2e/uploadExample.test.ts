/*
 * Sends files from the upload example page, first with typed credentials and then with a fetched
 * token. One page serves both halves, so the second starts from what the first left behind.
 */
import { expect, it } from 'vitest'
import { openBoard } from './support/Board.ts'

it('sends files with credentials typed by hand, and tells what they lack', async () => {
  const board = await openBoard()
  const page = await board.open('webmine', 'Windows', '#/upload/example')
  const start = page.getByRole('button', { name: '开始上传' })
  const choose = (name: string, bytes: number) => page.getByLabel('选择要上传的文件').setInputFiles({ name, mimeType: 'text/plain', buffer: Buffer.alloc(bytes, 'x') })
  await choose('课文.txt', 5)
  await start.click()
  await page.getByRole('alert').getByText('请填写完整的阿里云OSS配置信息').waitFor()
  for (const [label, value] of [['区域', 'local'], ['Access Key ID', 'LOCAL-KEY'], ['Access Key Secret', 'local-secret'], ['Bucket', 'files']]) {
    await page.getByLabel(label!).fill(value!)
  }
  await start.click()
  const address = await page.getByRole('status').getByRole('link').getAttribute('href')
  // Five bytes of x were chosen, and the link must give back exactly those.
  expect(await page.evaluate(async (url) => (await fetch(url)).text(), address!)).toBe('xxxxx')

  await page.getByText('Google Drive', { exact: true }).click()
  await page.getByRole('button', { name: '获取Token' }).click()
  await page.getByText('Token已自动填入表单').waitFor()
  await start.click()
  // The file from the first upload no longer counts after the change of service.
  await page.getByRole('alert').getByText('请选择要上传的文件').waitFor()
  await board.fault({ path: 'upload_id=', status: 500, times: 1 })
  // The name looks like markup and must appear as plain text.
  await choose('<img src=x>.txt', 6 * 1024 * 1024)
  await page.getByText('可恢复上传').click()
  await start.click()
  await page.getByRole('status').getByText('文件名: <img src=x>.txt').waitFor()
  // The session is opened, the data fails, a query learns what has arrived (308), and the rest
  // completes the file.
  expect((await board.requests('/services/google/')).map(({ method, status }) => `${method} ${status}`)).toEqual(['POST 200', 'PUT 500', 'PUT 308', 'PUT 200'])
})
