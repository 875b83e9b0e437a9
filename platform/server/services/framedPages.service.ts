import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { Answer, file } from '../exchange.ts'
import { defineService } from '../service.ts'
import { contentType, findFile } from '../staticFiles.ts'

const folder = join(import.meta.dirname, '../../dist/pages')

/** Pages and scripts of others that the apps frame or load; they are made in `platform/pages`. */
export default defineService({
  base: '/services/pages',
  routes: {
    /** One page shows all simulations, each behind its own number. */
    'GET /simulation/:id': async () => file(await readFile(join(folder, 'simulation/index.html')), 'text/html; charset=utf-8'),

    async 'GET /*'({ params }) {
      const found = await findFile(folder, params.rest!)
      return found ? file(await readFile(found), contentType(found)) : new Answer(404, {})
    },
  },
})
