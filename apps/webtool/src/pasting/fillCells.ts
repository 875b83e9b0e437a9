import type { Node, Slice } from '@tiptap/pm/model'
import { EditorState, Selection, type Transaction } from '@tiptap/pm/state'
import { addColumn, addRow, CellSelection, isInTable, mergeCells, type Rect, selectedRect, TableMap } from '@tiptap/pm/tables'
import { Transform } from '@tiptap/pm/transform'

const isEmpty = (cell: Node): boolean => cell.content.size === 2

/** The part of a table that another one takes up from a cell on. */
function placeFor(given: Node, { left, top }: Rect): Rect {
  const { width, height } = TableMap.get(given)
  return { left, top, right: left + width, bottom: top + height }
}

/** Where each cell of a table comes to lie in a part of another one, over and over when that is larger. */
function spread(given: Node, place: Rect): (Rect & { cell: Node })[] {
  const source = TableMap.get(given)
  const cells: (Rect & { cell: Node })[] = []
  for (let y = place.top; y < place.bottom; y += source.height) {
    for (let x = place.left; x < place.right; x += source.width) {
      for (const position of new Set(source.map)) {
        const { left, top, right, bottom } = source.findCell(position)
        cells.push({ cell: given.nodeAt(position)!, left: x + left, top: y + top, right: Math.min(x + right, place.right), bottom: Math.min(y + bottom, place.bottom) })
      }
    }
  }
  return cells.filter(({ left, top }) => left < place.right && top < place.bottom)
}

/** Whether each cell finds one of its own from the cursor on, with nothing written there yet, unless chosen cells have been copied. */
export function mayFill(state: EditorState, given: Node, areChosen: boolean): boolean {
  const { map, table, ...own } = selectedRect(state)
  const place = placeFor(given, own)
  const present = { ...place, right: Math.min(place.right, map.width), bottom: Math.min(place.bottom, map.height) }
  return spread(given, present).every((part) => map.cellsInRect(part).length) && map.cellsInRect(present).every((cell) => {
    const { right, bottom } = map.findCell(cell)
    return right <= place.right && bottom <= place.bottom && (areChosen || isEmpty(table.nodeAt(cell)!))
  })
}

/**
 * Words go from cell to cell, from the cursor on or over all chosen ones, and the table gets the rows and columns that are missing.
 * Its merged cells stay as they are; given ones merge those on which they come to lie.
 */
export function fillCells(state: EditorState, slice: Slice): Transaction | undefined {
  const { tr, selection, schema: { nodes } } = state
  const areChosen = selection instanceof CellSelection
  const isTable = slice.content.childCount === 1 && slice.content.firstChild!.type.name === 'table'
  if (!areChosen && !(isTable && isInTable(state))) return undefined
  const cell = nodes.tableCell!.createAndFill()!
  const given = isTable ? slice.content.firstChild! : nodes.table!.create(null, nodes.tableRow!.create(null, new Transform(cell).replace(0, cell.content.size, slice).doc))

  const own = selectedRect(state)
  const place = areChosen ? own : placeFor(given, own)
  const read = () => {
    const table = tr.doc.nodeAt(own.tableStart - 1)!
    return { ...own, table, map: TableMap.get(table) }
  }
  const { width, height } = own.map
  for (let column = width; column < place.right; column++) addColumn(tr, own, width)
  const wide = read()
  for (let row = height; row < place.bottom; row++) addRow(tr, wide, height)

  const cellAt = (column: number, row: number) => {
    const { tableStart, map } = read()
    return tableStart + map.map[row * map.width + column]!
  }
  const choose = ({ left, top, right, bottom }: Rect) => CellSelection.create(tr.doc, cellAt(left, top), cellAt(right - 1, bottom - 1))
  if (!areChosen) tr.setSelection(choose(place))
  tr.deleteSelection()
  for (const { cell: source, ...part } of spread(given, place)) {
    const position = cellAt(part.left, part.top)
    const filled = tr.doc.nodeAt(position)!
    const end = position + 1 + filled.content.size
    if (!isEmpty(source)) tr.replaceWith(isEmpty(filled) ? position + 1 : end, end, source.content)
    if (source.attrs.background) tr.setNodeAttribute(position, 'background', source.attrs.background)
    // Where merged cells reach further, the choice does so, too.
    const below = EditorState.create({ doc: tr.doc, selection: choose(part) })
    const { left, top, right, bottom } = selectedRect(below)
    if (right - left === part.right - part.left && bottom - top === part.bottom - part.top) mergeCells(below, ({ steps }) => steps.forEach((step) => tr.step(step)))
  }
  const last = cellAt(place.right - 1, place.bottom - 1)
  return tr.setSelection(Selection.near(tr.doc.resolve(last + tr.doc.nodeAt(last)!.nodeSize - 1), -1))
}
