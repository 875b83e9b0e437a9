// Draws the pictures of all simulations anew, from the scenes themselves: `node platform/scripts/drawSimulationPictures.mjs`
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import { build } from 'vite'

const simulations = join(import.meta.dirname, '../pages/simulation')
const output = join(import.meta.dirname, '../../apps/webtool/public/static/simulation')
const size = { width: 186, height: 103 }
/** Something has begun to move by then. */
const second = 1.3

const [{ output: [{ code }] }] = await build({
  configFile: false,
  logLevel: 'warn',
  build: { write: false, lib: { entry: join(simulations, 'pictures.ts'), formats: ['iife'], name: 'simulation' } },
})
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
const page = await browser.newPage()
await page.addScriptTag({ content: code })
const pictures = await page.evaluate(([size, second]) => globalThis.simulation.drawPictures(size, second), [size, second])
await browser.close()

mkdirSync(output, { recursive: true })
for (const [name, address] of Object.entries(pictures)) writeFileSync(join(output, `${name}.png`), Buffer.from(address.split(',')[1], 'base64'))
console.log(`${Object.keys(pictures).length} pictures`)
