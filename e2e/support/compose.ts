import type { Page } from 'playwright-core'

/** Types into the field with the focus as a Chinese input method does: the last of the steps is what it settles on. */
export async function compose(page: Page, ...steps: string[]): Promise<void> {
  const session = await page.context().newCDPSession(page)
  for (const text of steps.slice(0, -1)) {
    await session.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Process', windowsVirtualKeyCode: 229 })
    await session.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  }
  await session.send('Input.insertText', { text: steps.at(-1)! })
}
