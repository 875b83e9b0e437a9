import { chromium } from 'playwright-core'
import { build } from 'vite'

/** Runs one exported function of a module in a real browser, which alone can draw as the apps do. */
export async function drawInBrowser(entry, name, ...args) {
  const [{ output: [{ code }] }] = await build({
    configFile: false,
    logLevel: 'warn',
    define: { 'import.meta.env.VITE_MODEL_FILES': '"."' },
    build: { write: false, lib: { entry, formats: ['iife'], name: 'drawing' } },
  })
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'],
  })
  try {
    const page = await browser.newPage()
    await page.addScriptTag({ content: code })
    return await page.evaluate(([drawing, values]) => globalThis.drawing[drawing](...values), [name, args])
  } finally {
    await browser.close()
  }
}
