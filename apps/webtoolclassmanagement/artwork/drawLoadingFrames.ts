/**
 * Draws the frames of the loading view: a monster that hops on the spot and blinks now and then.
 * Run it from the repo's root after a change: npx tsx apps/webtoolclassmanagement/artwork/drawLoadingFrames.ts
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from 'playwright-core'
import { encodePng } from './encodePng.ts'

/**
 * Resolved from this script's own folder, so the frames land in the same place wherever it is
 * started.
 */
const folder = join(import.meta.dirname, '../public/loading')
const sizePx = 144
/**
 * A whole number of hops, 96 / 16 = 6, so the last frame runs on into the first without a jump.
 */
const frameCount = 96
const framesPerHop = 16
/**
 * First and last frame of each blink, both included: 22 to 25 closes the eyes for four frames.
 */
const blinks = [[22, 25], [70, 73], [76, 78]] as const

const openEyes = `
  <g fill="#fff"><circle cx="47" cy="66" r="10"/><circle cx="73" cy="66" r="10"/></g>
  <g fill="#2c3a57"><circle cx="48" cy="67" r="5"/><circle cx="72" cy="67" r="5"/></g>`
const closedEyes = `
  <path d="M39 67c4 4 12 4 16 0M65 67c4 4 12 4 16 0" fill="none" stroke="#2c3a57" stroke-width="4" stroke-linecap="round"/>`

function drawFrame(frame: number): string {
  const phase = (frame % framesPerHop) / framesPerHop
  // The first quarter of a hop is spent on the ground, where this stays 0; then it rises towards
  // 1. Frame 10 has phase 0.625 and is halfway through its flight.
  const flight = Math.max(0, (phase - 0.25) / 0.75)
  // A parabola that is 0 at take-off and landing and 1 in the middle: 4 * 0.5 * 0.5.
  const height = 4 * flight * (1 - flight)
  // Positive values press the body flat, at most 0.16 in the middle of the ground time; negative
  // ones stretch it in the air. Both formulas give 0 where they meet, so the shape doesn't jump.
  const squash = phase < 0.25 ? Math.sin((phase / 0.25) * Math.PI) * 0.16 : -0.07 * height
  const blinking = blinks.some(([from, to]) => frame >= from && frame <= to)
  // The last translate puts the point between the feet at the origin, so scaling keeps the feet in
  // place. Width grows as height shrinks, and the shadow gets smaller as the body rises.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${sizePx}" height="${sizePx}" viewBox="0 0 144 144">
    <ellipse cx="72" cy="134" rx="${38 - 14 * height}" ry="${6 - 2 * height}" fill="#c9dcf0"/>
    <g transform="translate(72 ${134 - 30 * height}) scale(${0.78 * (1 + squash)} ${0.78 * (1 - squash)}) translate(-60 -126)">
      <path d="M46 38C44 26 38 20 31 18M74 38c2-12 8-18 15-20" fill="none" stroke="#1486fa" stroke-width="4.5" stroke-linecap="round"/>
      <circle cx="30" cy="17" r="6" fill="#ffc94d"/><circle cx="90" cy="17" r="6" fill="#ffc94d"/>
      <path d="M20 120V74a40 40 0 0 1 80 0v46z" fill="#3d9dfb"/>
      <path d="M36 120v-8a24 24 0 0 1 48 0v8z" fill="#bfe0ff"/>
      <path d="M30 118h22a4 4 0 0 1 0 8H30a4 4 0 0 1 0-8zM68 118h22a4 4 0 0 1 0 8H68a4 4 0 0 1 0-8z" fill="#1486fa"/>
      ${blinking ? closedEyes : openEyes}
      <path d="M49 82c5 9 17 9 22 0z" fill="#2c3a57"/><path d="M57 82h6v5h-6z" fill="#fff"/>
    </g>
  </svg>`
}

/**
 * playwright-core brings no browser of its own, so one must be installed.
 */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
const page = await browser.newPage()
mkdirSync(folder, { recursive: true })
for (let frame = 0; frame < frameCount; frame++) {
  // This function runs inside the browser and can't see the script's variables, so the drawing and
  // size are passed in.
  const pixels = await page.evaluate(async ({ svg, size }) => {
    const image = new Image()
    // Encoding is needed because a bare # in the colours would end the address.
    image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`
    await image.decode()
    const context = Object.assign(document.createElement('canvas'), { width: size, height: size }).getContext('2d')!
    context.drawImage(image, 0, 0)
    // Spread into a plain array of numbers, four for each pixel, as encodePng takes them.
    return [...context.getImageData(0, 0, size, size).data]
  }, { svg: drawFrame(frame), size: sizePx })
  // Two padded digits suffice for frames 0 to 95: frame 7 becomes jiazai_00007.png.
  writeFileSync(join(folder, `jiazai_000${String(frame).padStart(2, '0')}.png`), encodePng(pixels, sizePx))
}
await browser.close()
