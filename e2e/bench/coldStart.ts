import { gzipSync } from 'node:zlib'
import type { Browser } from 'playwright-core'

export interface Start {
  /** From the navigation to the painted first control. */
  usableMs: number
  /** What the first screen loads, as a server would compress it. */
  gzippedKb: number
}

declare global {
  interface Window {
    usableAt?: number
  }
}

/** Opens a page with an empty cache until the element of `usable` is painted, and gives the median of several runs. */
export async function measureStart(browser: Browser, address: string, usable: string, runs = 7): Promise<Start> {
  const starts: Start[] = []
  for (let run = 0; run < runs; run++) starts.push(await startOnce(browser, address, usable))
  return starts.toSorted((one, other) => one.usableMs - other.usableMs)[Math.floor(runs / 2)]!
}

async function startOnce(browser: Browser, address: string, usable: string): Promise<Start> {
  const context = await browser.newContext({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
  const page = await context.newPage()
  // Whiteboards have modest processors.
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  // The script runner names functions with a helper that pages don't have.
  await page.addInitScript('globalThis.__name = (named) => named')
  await page.addInitScript((selector) => {
    const look = () => {
      const found = document.querySelector(selector)
      if (found?.getBoundingClientRect().width) requestAnimationFrame(() => { window.usableAt = performance.now() })
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  }, usable)
  const sizes: Promise<number>[] = []
  page.on('response', (response) => {
    if (!/__host|\/services\//.test(response.url())) sizes.push(response.body().then((body) => gzipSync(body).length, () => 0))
  })
  await page.goto(address)
  const usableMs = await (await page.waitForFunction(() => window.usableAt)).jsonValue() ?? Number.NaN
  const gzippedKb = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1024
  await context.close()
  return { usableMs, gzippedKb }
}
