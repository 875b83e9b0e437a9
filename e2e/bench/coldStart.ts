import { gzipSync } from 'node:zlib'
import type { Browser, Response } from 'playwright-core'
import { median } from './median.ts'

export interface Start {
  /** From the navigation to the painted first control. */
  usableMs: number
  /** What the first screen loads, as a server would compress it. */
  gzippedKb: number
}

const sign = 'usable after '

/**
 * Starts a page and the empty one in turns, as the machine's other work comes and goes. The medians still differ by
 * 0.1 from run to run.
 */
export async function compareStart(browser: Browser, empty: string, address: string, usable: string, rounds = 9): Promise<Start & { ratio: number }> {
  const pairs: { start: Start; ratio: number }[] = []
  for (let round = 0; round < rounds; round++) {
    const { usableMs } = await startOnce(browser, empty, '.ready')
    const start = await startOnce(browser, address, usable)
    pairs.push({ start, ratio: start.usableMs / usableMs })
  }
  return {
    ratio: median(pairs.map(({ ratio }) => ratio)),
    usableMs: median(pairs.map(({ start }) => start.usableMs)),
    gzippedKb: median(pairs.map(({ start }) => start.gzippedKb)),
  }
}

/** Opens a page with an empty cache until the element of `usable` is painted. */
export async function startOnce(browser: Browser, address: string, usable: string): Promise<Start> {
  const context = await browser.newContext({ locale: 'zh-CN', viewport: { width: 1920, height: 1080 } })
  const page = await context.newPage()
  // Whiteboards have modest processors.
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  // The page itself tells when: looking from outside would take its time. An urgent task comes right after the frame's
  // paint, before the pictures that the new elements load.
  await page.addInitScript(`{
    const tell = () => console.log('${sign}' + performance.now())
    const look = () => {
      if (document.querySelector(${JSON.stringify(usable)})?.getBoundingClientRect().width) scheduler.postTask(tell, { priority: 'user-blocking' })
      else requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  }`)
  const told = page.waitForEvent('console', (message) => message.text().startsWith(sign))
  const replies: Response[] = []
  page.on('response', (reply) => {
    if (!/__host|\/services\//.test(reply.url())) replies.push(reply)
  })
  await page.goto(address, { waitUntil: 'commit' })
  const usableMs = Number((await told).text().slice(sign.length))
  const sizes = await Promise.all(replies.map((reply) => reply.body().then((body) => gzipSync(body).length, () => 0)))
  await context.close()
  return { usableMs, gzippedKb: sizes.reduce((sum, size) => sum + size, 0) / 1024 }
}
