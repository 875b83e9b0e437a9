import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Answer, file } from '../exchange.ts'
import { defineService } from '../service.ts'
import { contentType, findFile } from '../staticFiles.ts'

const folder = join(import.meta.dirname, '../pictures')

/** Pictures that records point to: avatars, covers and the like. */
export default defineService({
  base: '/services/pictures',
  routes: {
    async 'GET /*'({ params }) {
      const found = await findFile(folder, params.rest!)
      return found ? file(await readFile(found), contentType(found)) : new Answer(404, {})
    },
  },
})
