import { existsSync } from 'node:fs'
import { type Browser, chromium } from 'playwright-core'
import { afterAll } from 'vitest'

/** Debian's Chromium needs no setting. */
const executablePath = [process.env.CHROMIUM, '/usr/bin/chromium'].find((path) => path && existsSync(path))

let launched: Promise<Browser> | undefined

/** The worker's browser, with a camera that shows a test picture. */
export function browser(): Promise<Browser> {
  launched ??= chromium.launch({
    executablePath,
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      '--disable-background-networking',
      '--autoplay-policy=no-user-gesture-required',
      // As on a touch board: a swipe to the side goes back, unless the page forbids it.
      '--overscroll-history-navigation=1',
    ],
  })
  return launched
}

afterAll(async () => {
  const running = await launched
  launched = undefined
  await running?.close()
})
