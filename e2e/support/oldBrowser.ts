import { createReadStream, createWriteStream, existsSync, mkdirSync, renameSync } from 'node:fs'
import { join } from 'node:path'
import { pipeline } from 'node:stream/promises'
import { createBrotliDecompress } from 'node:zlib'
import { type Browser, chromium } from 'playwright-core'
import { afterAll } from 'vitest'

const packages = join(import.meta.dirname, '../../node_modules')
const packed = join(packages, 'chrome-aws-lambda/bin/chromium.br')
const cache = join(packages, '.cache')
const executablePath = join(cache, 'chromium-87')

/**
 * The oldest web view of a whiteboard: Chromium 87, which a package brings for Linux on 64-bit Intel. Undefined, with a
 * word in the log, where that doesn't run. The test driver's locators need a newer one: look by `waitForFunction`.
 */
export async function launchOldBrowser(): Promise<Browser | undefined> {
  try {
    if (!existsSync(executablePath)) await unpack()
    const browser = await chromium.launch({ executablePath, // With graphics half of the starts hang.
      args: ['--no-sandbox', '--disable-gpu'] })
    afterAll(() => browser.close())
    return browser
  } catch (error) {
    console.warn(`Chromium 87 doesn't run here, so its tests are left out: ${(error as Error).message.slice(0, 400)}`)
    return undefined
  }
}

async function unpack(): Promise<void> {
  mkdirSync(cache, { recursive: true })
  const unfinished = `${executablePath}-${process.pid}`
  await pipeline(createReadStream(packed), createBrotliDecompress(), createWriteStream(unfinished, { mode: 0o755 }))
  renameSync(unfinished, executablePath)
}
