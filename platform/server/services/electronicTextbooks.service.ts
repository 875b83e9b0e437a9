/*
 * Lists electronic textbooks by page pictures, with the dictionary by which clients narrow them.
 * The dictionary is reshaped from phase, course, edition, grade and volume to phase, course,
 * volume and edition. placeOf gives each book the same ids, so what a client picks in getDicts can
 * come back as the filters of page.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { dictionary } from '../store/exercises/curriculum.ts'
import { withOldToken } from '../store/signedIn.ts'
import { fileAddress } from '../storage/fileAddress.ts'
import { electronicBooks, type Volume } from './library/Library.ts'

/** An edition stands below its grade here, once for each. */
const editionId = (volumeId: number) => 2000 + volumeId

/**
 * The path runs phase, course, edition, grade, volume. The volume's id serves as gradeId, since
 * getDicts merges grade and volume into one entry, and editionId is derived from it: volume 31
 * gives edition 2031.
 */
function placeOf({ textbook: { path } }: Volume): Record<string, number> {
  const [phase, course, , , volume] = path.map(({ id }) => id)
  return { phaseId: phase!, subjectId: course!, gradeId: volume!, editionId: editionId(volume!) }
}

/** Textbooks as pictures of their pages. */
export default defineService({
  base: '/services/lessons/cloudClass/electronic/learning/material',
  routes: {
    'GET /getDicts': withOldToken(() => oldSystem.success(dictionary.map(({ id, dictName, children: courses = [] }) => ({
      id,
      cnCodeName: dictName,
      children: courses.map((course) => ({
        id: course.id,
        cnCodeName: course.dictName,
        children: course.children!.flatMap((edition) => edition.children!.flatMap((grade) => grade.children!.map((volume) => ({
          id: volume.id,
          cnCodeName: grade.dictName + volume.dictName,
          children: [{ id: editionId(volume.id), cnCodeName: edition.dictName, children: [] }],
        })))),
      })),
    })))),

    /** An empty field leaves its filter open, and page size 0 gives all. */
    'GET /page': withOldToken((exchange) => {
      const { query } = exchange
      // A book must match every field that is filled in; a value that is no number matches none.
      const found = electronicBooks.filter((book) =>
        Object.entries(placeOf(book)).every(([field, id]) => !query.get(field) || Number(query.get(field)) === id))
      // A missing pageSize also becomes 0 and so gives all. Pages count from 1: index 2 with size
      // 10 shows the books at 10 to 19.
      const size = Number(query.get('pageSize'))
      const start = (Number(query.get('pageIndex')) - 1) * size
      const shown = size ? found.slice(start, start + size) : found
      return oldSystem.success({
        list: shown.map(({ id, title }) => ({ id, resourceName: title, coverPath: pageAddress(exchange, id, 1) })),
        total: found.length,
      })
    }),

    'GET /getResourcePreviewByResourceId': withOldToken((exchange) => {
      // An unknown id succeeds with null. Pages serve only to be counted here, as their addresses
      // come from their places, starting at 1.
      const book = electronicBooks.find(({ id }) => id === Number(exchange.query.get('id')))
      return oldSystem.success(book?.pages().map((_page, index) =>
        ({ filePath: pageAddress(exchange, book.id, index + 1), title: book.title })) ?? null)
    }),
  },
})

const pageAddress = (exchange: Exchange, id: number, page: number) => fileAddress(exchange, `/services/library/books/${id}/${page}.svg`)
