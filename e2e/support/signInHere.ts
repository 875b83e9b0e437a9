import type { Page } from 'playwright-core'
import type { Board } from './Board.ts'

/** Signs a teacher in at the teacher space's own sign-in page, as in a plain browser, and waits for the drive. */
export async function signInHere(board: Board, page: Page, account = '13800000001', password = 'lesson-2026'): Promise<void> {
  await page.getByRole('tab', { name: '账号登录' }).click()
  await page.getByPlaceholder('手机号码 / 邮箱').fill(account)
  await page.getByPlaceholder('密码').fill(password)
  await page.getByPlaceholder('验证码').first().fill(String(await board.switch('loginCode')))
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.getByText('GB / 5GB').waitFor()
}
