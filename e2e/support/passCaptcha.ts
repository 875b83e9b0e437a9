import type { Page } from 'playwright-core'
import type { Board } from './Board.ts'

/** Clicks the shape that the sign-in app's captcha asks for, and gives the code that the account gets then. */
export async function passCaptcha(board: Board, page: Page, account: string): Promise<string> {
  const picture = page.locator('.captcha .picture')
  await picture.waitFor()
  await picture.click({ position: await board.switch('captchaTarget') as { x: number; y: number } })
  await page.getByText(/验证码发送成功|Verification code sent/).waitFor()
  return String(await board.switch('sentCode', account))
}
