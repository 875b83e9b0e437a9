/*
 * Lists the platform's boards by chapter and keeps each teacher's own list of records. A record
 * only describes a board; its drawing is a file, and thumbnails are addressed by the file's id.
 * Changes read the teacher's list, build a new one and hand it back to the store whole. Since the
 * user id comes from the token, a request can't name another teacher's list.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { boards, type BoardRecord, chapters } from '../store/boards.ts'
import { withOldToken } from '../store/signedIn.ts'

/**
 * Takes the request first and the file's id later, so that the store can be given a ready function
 * from id to address.
 */
const thumbnail = (exchange: Exchange) => (srcId: number) => fileAddress(exchange, `/services/boards/files/${srcId}/thumbnail`)

/** Drawing boards of the platform by textbook chapter, and the teachers' own. */
export default defineService({
  base: '/services/lessons/cloudClass',
  routes: {
    'GET /class/resource/getDictPhaseList': withOldToken(() => oldSystem.success(
      ['小学', '初中', '高中'].map((cnCodeName, index) => ({ id: index + 1, cnCodeName, parentId: 0 })),
    )),

    'GET /drawing/resource/getChaters': withOldToken(({ query }) => {
      const phase = Number(query.get('phaseId'))
      // The phase is worked into each id, so that the same chapters differ between phases. In
      // phase 2, chapter 3 gets 203 and its second name 2031. The last digit counts the names,
      // which leaves room for ten in a chapter.
      return oldSystem.success(chapters.map(({ id, chapterName, versionId, names }) => ({
        id: phase * 100 + id,
        chapterName,
        versionId: phase * 10_000 + versionId,
        children: names.map((name, index) => ({ id: phase * 1000 + id * 10 + index, chapterName: name, versionId: phase * 10_000 + versionId + index, children: [] })),
      })))
    }),

    'GET /drawing/resource/getOauth': withOldToken(({ world }, { userId }) => oldSystem.success({ code: boards(world).codeOf(String(userId)) })),

    'GET /drawing/resource/getResourcess/:index/:size': withOldToken((exchange, { userId }) => {
      const { world, query, params } = exchange
      const isOwn = query.get('authority') === 'user'
      const all = isOwn ? boards(world).own(String(userId)) : boards(world).ofVersion(Number(query.get('versionId')), thumbnail(exchange))
      // Pages count from 1: index 2 with size 10 starts at record 10. The total is that of the
      // whole list, not of the page.
      const start = (Number(params.index) - 1) * Number(params.size)
      return oldSystem.success({ total: all.length, list: all.slice(start, start + Number(params.size)) })
    }),

    'GET /drawing/resource/selectById/:id': withOldToken((exchange, { userId }) => {
      const id = Number(exchange.params.id)
      const store = boards(exchange.world)
      const file = store.files.get(id)
      // A file without an owner belongs to the platform. It has no record in the teacher's list,
      // so one is made here, with the file's id in both places.
      const shared = file && !file.owner && { id, srcId: id, resourceName: file.heading, isShare: 1, path: thumbnail(exchange)(id) }
      // The teacher's own record wins over a shared file with the same id.
      const found = store.own(String(userId)).find((record) => record.id === id) ?? shared
      return found ? oldSystem.success(found) : oldSystem.refusal('画板不存在')
    }),

    'POST /drawing/resource/saveOrUpdate': withOldToken(({ world, body }, { userId }) => {
      const store = boards(world)
      const own = store.own(String(userId))
      // The id is taken out, so that spreading the fields later can't change it.
      const { id, ...fields } = body as Partial<BoardRecord> & Omit<BoardRecord, 'id'>
      if (id && !own.some((record) => record.id === id)) return oldSystem.refusal('画板不存在')
      // An edit keeps the record's place and the fields that the body leaves out; a new record
      // gets its own id and goes to the front.
      store.keep(String(userId), id
        ? own.map((record) => (record.id === id ? { ...record, ...fields } : record))
        : [{ id: store.nextId(), ...fields }, ...own])
      return oldSystem.success()
    }),

    'DELETE /drawing/resource/delUserResource': withOldToken(({ world, body }, { userId }) => {
      const own = boards(world).own(String(userId))
      // The id may come as text, hence the conversion. An id that isn't in the list changes
      // nothing and still counts as success.
      boards(world).keep(String(userId), own.filter(({ id }) => id !== Number(body.id)))
      return oldSystem.success()
    }),

    'POST /drawing/resource/addNote': withOldToken(({ world }) => oldSystem.success(++boards(world).opened)),
  },
})
