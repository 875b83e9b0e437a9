/*
 * Stores the files a lesson-plan editor uploads, draws its formulas and finds teachers by name.
 * Both upload routes share one function, and the answers are plain objects built here.
 */
import { randomUUID } from 'node:crypto'
import { extname } from 'node:path'
import type { Exchange, UploadedFile } from '../exchange.ts'
import { defineService } from '../service.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { objects } from '../storage/ObjectStore.ts'
import { accounts } from '../store/accounts.ts'

/** What the lesson-plan editor asks besides its plans. It sends no token and wants no envelope. */
export default defineService({
  base: '/services/editor',
  routes: {
    'POST /upload/file': upload,
    'POST /upload/video': upload,

    async 'POST /latex'({ body }) {
      // Loaded on demand, because the module prepares MathJax and its fonts as it loads.
      const { drawFormula } = await import('./editorServices/drawFormula.ts')
      const svg = drawFormula(String(body?.content ?? ''))
      return svg ? { success: true, svg } : { success: false }
    },

    'GET /user/search'({ world, query }) {
      // An empty keyword is part of every name, so it finds all teachers.
      const keyword = (query.get('keyword') ?? '').toLowerCase()
      const found = accounts(world).teachers.filter(({ userName }) => userName.toLowerCase().includes(keyword))
      return { data: found.map(({ userId, userName }) => ({ key: String(userId), name: userName })) }
    },
  },
})

function upload(exchange: Exchange) {
  const { name, type, bytes } = exchange.body.file as UploadedFile
  // The random name keeps equal file names apart; only the ending survives, as in ".png".
  const stored = `editor/${randomUUID()}${extname(name)}`
  objects(exchange.world).put(stored, type, { chunks: [bytes], size: bytes.length })
  return { success: true, data: { url: fileAddress(exchange, `/files/${stored}`) } }
}
