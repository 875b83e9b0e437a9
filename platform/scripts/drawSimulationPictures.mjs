// Draws the pictures of all simulations anew, from the scenes themselves: `node platform/scripts/drawSimulationPictures.mjs`
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { drawInBrowser } from './drawInBrowser.mjs'

const output = join(import.meta.dirname, '../../apps/webtool/public/static/simulation')
/** Something has begun to move by then. */
const second = 1.3

const pictures = await drawInBrowser(join(import.meta.dirname, '../pages/simulation/pictures.ts'), 'drawPictures', { width: 186, height: 103 }, second)
mkdirSync(output, { recursive: true })
for (const [name, address] of Object.entries(pictures)) writeFileSync(join(output, `${name}.png`), Buffer.from(address.split(',')[1], 'base64'))
console.log(`${Object.keys(pictures).length} pictures`)
