/*
 * Checks how the files of a pack are tallied into labels and a quote total, and what a quote of
 * the whole pack adds.
 */
import { expect, it } from 'vitest'
import type { ResourcePack } from '../../resourceShare/shareAttentionApi'
import { listedPack, quotedOnce } from './listedPack'

it('counts the files of a pack by kinds, and a quote of all of them once', () => {
  // The index serves as the total, so the five files carry 0 to 4, which makes 10.
  const relateList = ['1', '8', '1', '99', '7'].map((quoteType, total) => ({ quoteType, total }))
  const pack = listedPack({ noteId: 8001, relateList } as ResourcePack)
  // Type 99 is unknown and gets the fallback label, which is spelled differently from that of type
  // 7, so they stay apart.
  expect(pack.tagList.map(({ label, count }) => `${label} ${count}`)).toEqual(['课件 2', '试卷 1', '其他 1', '其它 1'])
  expect(pack.referenceTotal).toBe(10)
  const { referenceTotal, relateList: files } = quotedOnce(pack)
  expect([referenceTotal, files!.map(({ total }) => total)]).toEqual([11, [1, 2, 3, 4, 5]])
  expect(listedPack({ noteId: 8002 } as ResourcePack)).toMatchObject({ referenceTotal: 0, tagList: [] })
})
