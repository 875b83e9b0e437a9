/**
 * Draws the faces of all keys into one picture for each device, with the typesetter that draws the formulas.
 * Run it from the repo's root after a change of the keys: npx tsx apps/webformulatool/artwork/drawKeySprites.ts
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { Window } from 'happy-dom'
import type { Device } from '../src/engine/index.ts'

// The typesetter looks for its page while it loads.
const window = new Window()
Object.assign(globalThis, { window, document: window.document })

const { categories } = await import('../src/keyboard/Constant.ts')
const { readKeys } = await import('../src/keyboard/keyLayout.ts')
const { facePositions } = await import('../src/keyboard/facePositions.ts')
const { drawFace } = await import('./drawFace.ts')

const pictures: Record<Device, { width: number; height: number; face: { width: number; height: number; type: number } }> = {
  android: { width: 1352, height: 2776, face: { width: 148, height: 122, type: 52 } },
  pc: { width: 664, height: 1234, face: { width: 83, height: 64, type: 28 } },
}

for (const [device, { width, height, face }] of Object.entries(pictures)) {
  const faces = categories.flatMap(readKeys).flatMap((row, y) =>
    row.map((key, x) => {
      const place = facePositions[device as Device]({ x, y })
      return drawFace(key, { ...face, ...place })
    }),
  )
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" fill="#2b3344">\n${faces.join('\n')}\n</svg>\n`
  writeFileSync(join(import.meta.dirname, `../public/pictures/keys-${device}.svg`), svg)
}
