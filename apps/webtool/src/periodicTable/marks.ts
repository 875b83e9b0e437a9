import { allElements, type ElementRecord } from './elements'
import { type Grid, type GridCell, type Grids, seriesKeys } from './grids'

/** Which elements the table shows: all, the main groups with group 0, or the first twenty. */
export type TableScope = '1' | '2' | '3'

type Area = 'left' | 'middle' | 'right'

/** A group's title in the row of a period would take the period's mark, and the next click on it do nothing. */
function withoutTitles(row: GridCell[] = []): GridCell[] {
  return row.filter((cell) => !cell.isTitle)
}

/** The marks of the table. What is clicked takes the opposite of its own mark, and shares it with what it stands for. */
export class Marks {
  constructor(readonly grids: Grids) {}

  toggleCell(cell: GridCell): void {
    const row = seriesKeys.findIndex((key) => key === cell.id)
    if (row >= 0) this.#mark(!cell.checked, [cell], this.grids.metaTableData[row], this.grids.sequenceAtomTableData[row])
    else this.#mark(!cell.checked, [cell])
  }

  /** The label before the row of a series. */
  toggleSeries(row: number): void {
    const label = this.grids.sequenceAtomTableData[row]![0]!
    this.#mark(!label.checked, [label], this.grids.metaTableData[row])
  }

  /** A period of the full table, with what the present scope hides of it. */
  togglePeriod(period: number): void {
    const { indexTableData, leftTableData, middleTableData, rightTableData, metaTableData } = this.grids
    const label = indexTableData[period - 1]![0]!
    this.#mark(
      !label.checked,
      [label],
      withoutTitles(leftTableData[period]),
      period >= 4 ? middleTableData[period - 3] : [],
      withoutTitles(rightTableData[period]),
      metaTableData[period - 6],
    )
  }

  togglePeriodFirstTwenty(period: number): void {
    const { oneToTwentyIndexTableData, oneToTwentyLeftTableData, oneToTwentyMiddleTableData, oneToTwentyRightTableData } = this.grids
    const label = oneToTwentyIndexTableData[period - 1]![0]!
    this.#mark(
      !label.checked,
      [label],
      oneToTwentyLeftTableData[period],
      period >= 2 ? oneToTwentyMiddleTableData[period - 1] : [],
      oneToTwentyRightTableData[period],
    )
  }

  /** A group by its title, which stands in a column of an area. */
  toggleGroup(title: GridCell, area: Area, column: number, isFirstTwenty: boolean): void {
    const grid = this.#areas(isFirstTwenty)[area]
    const isWide = title.title === 'VIII'
    const cells = grid.flatMap((row) => row.slice(column, column + (isWide ? 3 : 1)))
    const isScandiumGroup = area === 'middle' && !isFirstTwenty && column === 0
    this.#mark(!title.checked, cells, ...(isScandiumGroup ? this.grids.metaTableData : []))
  }

  clearMarks(): void {
    this.#mark(false, ...Object.values(this.grids).flat())
  }

  /** The marked elements by atomic number, whatever the order of marking. */
  marked(scope: TableScope): ElementRecord[] {
    const { left, middle, right } = this.#areas(scope === '3')
    const cells = [left, middle, right, scope === '3' ? [] : this.grids.metaTableData].flat(2)
    const ids = new Set(cells.filter((cell) => cell.checked).map((cell) => cell.id))
    return allElements.filter((element) => ids.has(element.id))
  }

  #areas(isFirstTwenty: boolean): Record<Area, Grid> {
    const { grids } = this
    return isFirstTwenty
      ? { left: grids.oneToTwentyLeftTableData, middle: grids.oneToTwentyMiddleTableData, right: grids.oneToTwentyRightTableData }
      : { left: grids.leftTableData, middle: grids.middleTableData, right: grids.rightTableData }
  }

  #mark(checked: boolean, ...rows: (GridCell[] | undefined)[]): void {
    for (const cell of rows.flat()) if (cell) cell.checked = checked
    // The cell of a series follows its members, the label does not.
    seriesKeys.forEach((key, row) => {
      const cell = this.grids.middleTableData.flat().find(({ id }) => id === key)!
      cell.checked = this.grids.metaTableData[row]!.every((member) => member.checked)
    })
  }
}
