/*
 * Flattens the grids of one scope into a single list of cells, each with its layout position and a
 * click action that calls back into the shared marks. Period labels take column 1, and the other
 * blocks are shifted by fixed offsets so that they line up beside and below one another. Nothing
 * is marked here until a toggle runs.
 */
import type { Grid, GridCell } from './grids'
import type { Marks, TableScope } from './marks'

export interface PlacedCell {
  cell: GridCell
  kind: 'element' | 'title' | 'period' | 'series'
  /** Lines of the table's layout, from 1. */
  column: number
  row: number
  span: number
  toggle(): void
}

function periods(grid: Grid, toggle: (period: number) => void): PlacedCell[] {
  // Row 1 is left free above the labels, so index 0 lands on row 2 but toggles period 1.
  return grid.map(([cell], index) => ({ cell: cell!, kind: 'period', column: 1, row: index + 2, span: 1, toggle: () => toggle(index + 1) }))
}

/** Where a scope shows its cells, and what a click on each of them marks. Gaps stay out. */
export function placeCells(marks: Marks, scope: TableScope): PlacedCell[] {
  const { grids } = marks
  const isFirstTwenty = scope === '3'

  function area(name: 'left' | 'middle' | 'right', grid: Grid, left: number, top: number): PlacedCell[] {
    return grid.flatMap((cells, row) => cells.flatMap((cell, column): PlacedCell[] => {
      // Skipped cells still count in the indexes, so their neighbours keep their columns.
      if (cell.isEmpty || cell.title === '') return []
      const place = { cell, column: left + column, row: top + row, span: cell.title === 'VIII' ? 3 : 1 }
      return cell.isTitle
        ? [{ ...place, kind: 'title', toggle: () => marks.toggleGroup(cell, name, column, isFirstTwenty) }]
        : [{ ...place, kind: 'element', toggle: () => marks.toggleCell(cell) }]
    }))
  }

  if (isFirstTwenty) {
    return [
      ...periods(grids.oneToTwentyIndexTableData, (period) => marks.togglePeriodFirstTwenty(period)),
      ...area('left', grids.oneToTwentyLeftTableData, 2, 1),
      ...area('middle', grids.oneToTwentyMiddleTableData, 3, 2),
      ...area('right', grids.oneToTwentyRightTableData, 9, 1),
    ]
  }
  // Without the middle block, the right one moves up to column 4; scope "1" starts it at 14.
  const mainGroups = [
    ...periods(grids.indexTableData, (period) => marks.togglePeriod(period)),
    ...area('left', grids.leftTableData, 2, 1),
    ...area('right', grids.rightTableData, scope === '1' ? 14 : 4, 1),
  ]
  if (scope === '2') return mainGroups
  return [
    ...mainGroups,
    ...area('middle', grids.middleTableData, 4, 4),
    ...grids.sequenceAtomTableData.map(([cell], row): PlacedCell =>
      ({ cell: cell!, kind: 'series', column: 2, row: 10 + row, span: 2, toggle: () => marks.toggleSeries(row) })),
    // Row 9 is the space between the table and its series.
    ...area('middle', grids.metaTableData, 4, 10),
  ]
}
