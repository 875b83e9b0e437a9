import type { Node, ResolvedPos } from '@tiptap/pm/model'
import type { Transform } from '@tiptap/pm/transform'

/** The place of a line in a list. Its number isn't kept: it is the count of the list's lines above. */
export interface ListLine {
  kind: 'bullet' | 'number' | 'task'
  level: number
  /** Lines with the same id are one list, whatever stands between them. It isn't stored. */
  id: number
  /** With which number the list begins. */
  start: number
  /** The same of the list that a copied line comes from: `start` is its own number then. */
  begins?: number
  /** The class that a stored list came with. */
  listClass?: string
}

export const deepestLevel = 8

export const listOf = (node?: Node | null): ListLine | null => (node?.attrs.list as ListLine | undefined) ?? null
/** Lines of the same kind and level. */
export const isAlike = (line: ListLine | null | undefined, other?: ListLine | null): boolean => Boolean(line && line.kind === other?.kind && line.level === other.level)
/** Lines that follow each other so are stored as one list. */
export const isOneList = (line: ListLine | null | undefined, other: ListLine | null): boolean => isAlike(line, other) && line!.id === other!.id

/** Lines are carried from one plan to another. */
export const newListId = (): number => Math.random()

/** Numbers the lines of one text, cell or quote from its top on. Below a line of a higher level the deeper ones begin anew. */
export function countLines(lines: (ListLine | null)[]): number[] {
  const lists = new Map<number, number[]>()
  return lines.map((line) => {
    if (!line) return 0
    const { id, kind, level, start } = line
    const numbers = lists.get(id)?.slice(0, level + 1) ?? []
    const isBegun = numbers.some((number) => number !== undefined)
    const number = (numbers[level] ?? (isBegun ? 0 : start - 1)) + 1
    if (kind === 'number') numbers[level] = number
    lists.set(id, numbers)
    return number
  })
}

/** The list that a new line stands in. Deeper lines may come between, and below it other new ones, with notes if its list goes on behind them. */
function findNeighbour(lines: (ListLine | null)[], index: number, areOld: boolean[]): ListLine | undefined {
  const own = lines[index]!
  const end = lines.findLastIndex((line) => line?.id === own.id)
  const isPassed = (other: number) => (lines[other]?.level ?? 0) > own.level || (other > index && !areOld[other] && (lines[other] || other < end))
  for (const by of [-1, 1]) {
    let beside = index + by
    while (isPassed(beside)) beside += by
    if (isAlike(lines[beside], own) && areOld[beside]) return lines[beside]!
  }
  return undefined
}

/** The list that a new line counts in: that of its neighbours, or one from which its number goes on. Otherwise it begins one. */
export function findList($place: ResolvedPos, isNew: (position: number) => boolean, isBack = false): ListLine {
  const { children } = $place.parent
  const index = $place.index()
  const lines = children.map(listOf)
  const [above, own] = [lines.slice(0, index), lines[index]!]
  let end = $place.start()
  const areOld = children.map(({ nodeSize }) => {
    end += nodeSize
    return !isNew(end - nodeSize)
  })
  const neighbour = findNeighbour(lines, index, areOld)
  if (neighbour) return neighbour

  const find = (...lists: (ListLine | null | undefined)[]) => lists.find((list) => {
    // Where bullets like these stand right above, they have been parted.
    if (!list || own.kind !== 'number') return list && !isAlike(list, own)
    const { id, start } = list
    return countLines([...above.filter((line) => line?.id === id), { ...own, id, start }]).at(-1) === own.start
  })
  const further = own.start > 1 ? above.toReversed().find((line) => isAlike(line, own) || (line && line.level < own.level)) : null
  if (!own.begins) return find(above.at(-1), further) ?? own
  const home = { ...own, start: own.begins }
  return find(above.at(-1), isBack ? home : null, further) ?? { ...home, id: newListId() }
}

/**
 * Finds the lists of new lines. In stored plans and other programs each part of a list is one of its own. Lines that come back to where
 * they were cut go on in their lists; elsewhere these count without them.
 */
export function joinLists(tr: Transform, isNew: (position: number) => boolean = () => true, isBack = false): Transform {
  const found = new Map<number, ListLine>()
  tr.doc.descendants((node, position) => {
    const own = listOf(node)
    if (!own || !isNew(position)) return
    const list = found.get(own.id) ?? findList(tr.doc.resolve(position), isNew, isBack)
    found.set(own.id, list)
    const { id, start } = list
    if (id !== own.id || start !== own.start || own.begins) tr.setNodeAttribute(position, 'list', { ...own, id, start, begins: undefined })
  })
  return tr
}
