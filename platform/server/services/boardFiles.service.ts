/*
 * Stores drawings by number and draws their thumbnails when asked. The code in the query stands
 * for an owner: opening a drawing takes a code that has one, and overwriting takes that of the
 * drawing's own owner.
 */
import { Answer, file } from '../exchange.ts'
import { defineService } from '../service.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { boards, type Shape } from '../store/boards.ts'

/** Where the boards' editor keeps its drawings. It lets in whom the lesson service gave a code. */
export default defineService({
  base: '/services/boards/files',
  routes: {
    'GET /:id': ({ world, params, query }) => {
      if (!boards(world).ownerOf(query.get('code'))) return new Answer(403, {})
      return boards(world).files.get(Number(params.id)) ?? new Answer(404, {})
    },

    'POST /': (exchange) => {
      const { world, body, query } = exchange
      const store = boards(world)
      const owner = store.ownerOf(query.get('code'))
      const { id: known, heading, shapes } = body as { id?: number; heading: string; shapes: Shape[] }
      // An id that isn't stored has no owner and so fails the same comparison; only a request
      // without an id creates a drawing.
      if (!owner || (known && store.files.get(known)?.owner !== owner)) return new Answer(403, {})
      const id = known ?? store.nextId()
      // Replaces the whole drawing, so heading and shapes must both come with each save.
      store.files.set(id, { id, heading, shapes, owner })
      return { id, thumbnail_url: fileAddress(exchange, `/services/boards/files/${id}/thumbnail`) }
    },

    'GET /:id/thumbnail': ({ world, params }) => {
      const found = boards(world).files.get(Number(params.id))
      return found ? file(picture(found.shapes), 'image/svg+xml') : new Answer(404, {})
    },
  },
})

function picture(shapes: Shape[]): string {
  // Missing points fall back: none at all means 0, 0, and a missing second one equals the first.
  const drawn = shapes.map(({ kind, points: [[x, y] = [0, 0], [toX, toY] = [x, y]] }) => {
    if (kind === 'point') return `<circle cx="${Number(x)}" cy="${Number(y)}" r="6" fill="#1677c8"/>`
    // The first point is the centre, the second lies on the edge: 100, 100 and 130, 140 give a
    // radius of 50.
    if (kind === 'circle') return `<circle cx="${Number(x)}" cy="${Number(y)}" r="${Math.hypot(toX - x, toY - y)}"/>`
    return `<path d="M${Number(x)} ${Number(y)}L${Number(toX)} ${Number(toY)}"/>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 500" width="800" height="500"><path fill="#fff" d="M0 0h800v500H0z"/><g fill="none" stroke="#1677c8" stroke-width="4">${drawn.join('')}</g></svg>`
}
