export type AtomType = 'metal' | 'transition' | 'non-metal' | 'rare-gas' | 'synthetic'

export interface GridCell {
  /** An element's number, the key of a series, a period's number, or nothing for titles and gaps. */
  id: string
  atomType?: AtomType
  isEmpty?: boolean
  isTitle?: boolean
  title?: string
  checked: boolean
}

export type Grid = GridCell[][]

/** The series that stand in one cell of the table and in a row of their own below it. */
export const seriesKeys = ['la~lu', 'lc~lr'] as const

const atomTypes: Record<string, AtomType> = { M: 'metal', T: 'transition', N: 'non-metal', R: 'rare-gas', S: 'synthetic' }

/**
 * Rows by lines, cells by bars: "3 M" is element 3, a metal; "II A" the title of a group; "-" a gap;
 * "+" an empty title under the wide one before it.
 */
function grid(text: string): Grid {
  return text.trim().split('\n').map((row) => row.split('|').map((cell) => readCell(cell.trim())))
}

function readCell(text: string): GridCell {
  const [, id, type] = /^(\d+|l.~l.) ([MTNRS])$/.exec(text) ?? []
  if (id && type) return { id, atomType: atomTypes[type]!, checked: false }
  if (text === '-') return { id: '', isEmpty: true, isTitle: false, checked: false }
  return { id: '', isEmpty: false, isTitle: true, title: text === '+' ? '' : text, checked: false }
}

function periods(count: number): Grid {
  return Array.from({ length: count }, (_, index) => [{ id: String(index + 1), checked: false }])
}

function series(from: number, to: number): string {
  return Array.from({ length: to - from + 1 }, (_, index) => `${from + index} T`).join('|')
}

/** Fresh layout grids, without marks. */
export function createGrids() {
  return {
    indexTableData: periods(7),
    leftTableData: grid(`
      I A  | -
      1 N  | II A
      3 M  | 4 M
      11 M | 12 M
      19 M | 20 M
      37 M | 38 M
      55 M | 56 M
      87 M | 88 M
    `),
    middleTableData: grid(`
      III B   | IV B  | V B   | VI B  | VII B | VIII  | +     | +     | I B   | II B
      ${series(21, 30)}
      ${series(39, 48)}
      la~lu T | ${series(72, 80)}
      lc~lr T | ${series(104, 112)}
    `),
    rightTableData: grid(`
      -     | -     | -     | -     | -     | 0
      III A | IV A  | V A   | VI A  | VII A | 2 R
      5 N   | 6 N   | 7 N   | 8 N   | 9 N   | 10 R
      13 M  | 14 N  | 15 N  | 16 N  | 17 N  | 18 R
      31 M  | 32 M  | 33 N  | 34 N  | 35 N  | 36 R
      49 M  | 50 M  | 51 M  | 52 N  | 53 N  | 54 R
      81 M  | 82 M  | 83 M  | 84 M  | 85 N  | 86 R
      113 S | 114 S | 115 S | 116 S | 117 N | 118 R
    `),
    metaTableData: grid(`
      ${series(57, 71)}
      ${series(89, 103)}
    `),
    sequenceAtomTableData: seriesKeys.map((id): GridCell[] => [{ id, atomType: 'transition', checked: false }]),
    oneToTwentyIndexTableData: periods(4),
    oneToTwentyLeftTableData: grid(`
      I A
      1 N
      3 M
      11 M
      19 M
    `),
    oneToTwentyMiddleTableData: grid(`
      II A | III A | IV A | V A  | VI A | VII A
      4 M  | 5 N   | 6 N  | 7 N  | 8 N  | 9 N
      12 M | 13 M  | 14 N | 15 N | 16 N | 17 N
      20 M
    `),
    oneToTwentyRightTableData: grid(`
      0
      2 R
      10 R
      18 R
    `),
  }
}

export type Grids = ReturnType<typeof createGrids>
