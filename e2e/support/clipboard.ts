import type { Page } from 'playwright-core'

export interface ClipboardFile { name: string; type: string; base64: string }

/** Pastes at the cursor what a program has put onto the clipboard: texts by their types, and files. */
export async function paste(page: Page, texts: Record<string, string>, files: ClipboardFile[] = []): Promise<void> {
  await page.evaluate(([given, list]) => {
    const clipboardData = new DataTransfer()
    for (const [type, text] of Object.entries(given)) clipboardData.setData(type, text)
    for (const { name, type, base64 } of list) {
      clipboardData.items.add(new File([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))], name, { type }))
    }
    document.activeElement!.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  }, [texts, files] as const)
}

/** What the page puts onto the clipboard for the present selection. Editors hear of a new one only after the key that makes it. */
export async function copy(page: Page): Promise<Record<string, string>> {
  const copied = await page.waitForFunction(() => {
    const clipboardData = new DataTransfer()
    document.activeElement!.dispatchEvent(new ClipboardEvent('copy', { clipboardData, bubbles: true, cancelable: true }))
    return clipboardData.types.length && Object.fromEntries([...clipboardData.types].map((type) => [type, clipboardData.getData(type)]))
  })
  return copied.jsonValue() as Promise<Record<string, string>>
}
