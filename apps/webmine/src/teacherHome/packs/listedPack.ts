import type { ResourcePack } from '../../resourceShare/shareAttentionApi'
import { PackTypeConverter } from './packTypes'

export interface ListedPack extends ResourcePack {
  /** As text, as all requests want it. */
  id: string
  /** How often it has been quoted: a quote of the whole pack counts once. */
  referenceTotal: number
  /** What it holds, by kinds. */
  tagList: { label: string; count: number }[]
}

/** Test papers have no label among the quote types. */
const labelOf = (quoteType: string) => (quoteType === '8' ? '试卷' : PackTypeConverter.getLabelByValue(quoteType, false) ?? '其他')

export function listedPack(pack: ResourcePack): ListedPack {
  const files = pack.relateList ?? []
  const counts = new Map<string, number>()
  for (const { quoteType } of files) counts.set(String(quoteType), (counts.get(String(quoteType)) ?? 0) + 1)
  return {
    ...pack,
    id: String(pack.noteId),
    referenceTotal: files.reduce((sum, { total }) => sum + (Number(total) || 0), 0),
    tagList: [...counts].map(([quoteType, count]) => ({ label: labelOf(quoteType), count })),
  }
}

/** After a quote of all its files. */
export function quotedOnce({ referenceTotal, relateList }: ListedPack): Partial<ListedPack> {
  return { referenceTotal: referenceTotal + 1, relateList: relateList?.map((file) => ({ ...file, total: (Number(file.total) || 0) + 1 })) }
}
