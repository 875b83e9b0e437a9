import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Answer } from '../exchange.ts'
import { defineService } from '../service.ts'
import { contentType, findFile } from '../staticFiles.ts'

const folder = join(import.meta.dirname, '../pictures')

/** Pictures that records point to: avatars, covers and the like. */
export default defineService({
  base: '/services/pictures',
  routes: {
    async 'GET /*'({ params }) {
      const found = await findFile(folder, params.rest!)
      // Pages make pictures and PDFs of what they show.
      const headers = { 'access-control-allow-origin': '*' }
      return found ? new Answer(200, await readFile(found), { ...headers, 'content-type': contentType(found) }) : new Answer(404, {}, headers)
    },
  },
})
