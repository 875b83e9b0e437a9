// Writes the files of all 3D models anew, from their shapes in `platform/models`: `node platform/scripts/drawModels.mjs`
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { drawInBrowser } from './drawInBrowser.mjs'

const output = join(import.meta.dirname, '../server/pictures/models')

const files = await drawInBrowser(join(import.meta.dirname, '../models/drawModels.ts'), 'drawModels')
rmSync(output, { recursive: true, force: true })
for (const [address, content] of Object.entries(files)) {
  const path = join(output, decodeURIComponent(address))
  mkdirSync(dirname(path), { recursive: true })
  writeFileSync(path, content.startsWith('data:') ? Buffer.from(content.split(',')[1], 'base64') : content)
}
console.log(`${Object.keys(files).length} files`)
