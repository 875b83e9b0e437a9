/*
 * Answers requests for single pages of presentations and books with SVG pictures. The three routes
 * differ in the list they search and the page size; picture then finds the volume, builds its
 * pages and draws the one asked for.
 */
import { Answer } from '../exchange.ts'
import { defineService } from '../service.ts'
import { drawPage, type PageSize } from './library/drawPage.ts'
import { coursewares, electronicBooks, registeredId, type Volume } from './library/Library.ts'

const slide: PageSize = { width: 960, height: 540, fontSize: 30 }
const bookPage: PageSize = { width: 720, height: 1000, fontSize: 22 }

/** The pages of presentations and books, as pictures. */
export default defineService({
  base: '/services/library',
  routes: {
    'GET /coursewares/:id/:page': ({ params }) => picture(coursewares, slide, params),
    'GET /registered/:id/:page': ({ params }) => {
      // Turns a registered id back into the library's own. If none fits, the id becomes the text
      // "undefined", which matches no volume and ends in the 404.
      const courseware = coursewares.find(({ id }) => registeredId(id) === Number(params.id))
      return picture(coursewares, slide, { ...params, id: String(courseware?.id) })
    },
    'GET /books/:id/:page': ({ params }) => picture(electronicBooks, bookPage, params),
  },
})

async function picture(volumes: Volume[], size: PageSize, { id, page }: Record<string, string>): Promise<Answer> {
  const volume = volumes.find((candidate) => candidate.id === Number(id))
  // Pages count from 1 in the address, and parseInt stops at the first character that is no digit,
  // so "3.svg" gives index 2.
  const html = volume?.pages()[Number.parseInt(page!, 10) - 1]
  const headers = { 'access-control-allow-origin': '*' }
  if (!volume || !html) return new Answer(404, {}, headers)
  const drawing = await drawPage(size, volume.textbook.path[1]!.dictName, html)
  return new Answer(200, Buffer.from(drawing), { ...headers, 'content-type': 'image/svg+xml' })
}
