import { Fragment, type Node, type ResolvedPos, Slice } from '@tiptap/pm/model'
import { Selection, TextSelection, type Transaction } from '@tiptap/pm/state'
import { cellAround } from '@tiptap/pm/tables'

const isList = ({ type }: Node) => type.name.endsWith('List')
/** The list that a place lies in, if it lies in one. */
const listAround = ($position: ResolvedPos) => ($position.depth > 2 && isList($position.node(-2)) ? $position.node(-2) : undefined)
export const isLike = (list: Node, other?: Node | null) => isList(list) && other?.type === list.type && other.attrs.listIndent === list.attrs.listIndent

export function joinEqualLists(tr: Transaction, position: number): void {
  const { nodeBefore, nodeAfter } = tr.doc.resolve(position)
  if (nodeBefore && isLike(nodeBefore, nodeAfter)) tr.join(position)
}

/** Ends a list behind some of its entries. The others go on counting. */
export function splitList(tr: Transaction, position: number, { type, attrs }: Node, count: number): void {
  tr.split(position, 1, [{ type, attrs: attrs.start ? { ...attrs, start: Number(attrs.start) + count } : attrs }])
}

/** Texts become entries of a list, without the blank lines between them. */
function asEntries({ content }: Fragment, list: Node): Fragment {
  const entries = content.filter(({ childCount }) => childCount).map((text) => list.firstChild!.type.create(null, text))
  return entries.length ? Fragment.from(list.copy(Fragment.from(entries))) : Fragment.empty
}

/**
 * Erases what is chosen. The first line goes on with what is left of the last one; when nothing is left of the first, the last one
 * stays what it is. The cursor stands before what is left, and the next letter looks like what was erased.
 */
export function eraseChosen(tr: Transaction): Transaction {
  const { selection, selection: { $from, $to } } = tr
  const isInLines = selection instanceof TextSelection && !$from.sameParent($to) && cellAround($from)?.pos === cellAround($to)?.pos
  if (!isInLines) return tr.deleteSelection()
  const rest = $to.parent.content.cut($to.parentOffset)
  const keepsLast = !$from.parentOffset && (rest.size > 0 || !$to.parentOffset)
  const [edge, beyond] = keepsLast ? ['start', 'before'] as const : ['end', 'after'] as const
  const shared = $from.sharedDepth($to.pos)
  const [start, end] = [$from, $to].map(($end) => {
    let { depth } = $end
    let position = $end[edge]()
    while (depth > shared && position === $end[edge](depth)) position = $end[beyond](depth--)
    return position
  }) as [number, number]
  // In one step, lists of different levels would become one.
  const middle = $to.before(shared + 1)
  if (keepsLast) tr.delete($to.start(), $to.pos)
  tr.delete(middle, end).delete(start, middle)
  if (!keepsLast) tr.replaceWith($from.pos, $from.end(), rest)
  tr.setSelection(TextSelection.create(tr.doc, keepsLast ? tr.mapping.map($to.pos) : $from.pos))
  const marks = $from.marksAcross($to)
  return marks ? tr.ensureMarks(marks) : tr
}

/** Takes away the last line, and what holds nothing else. */
function withoutLast(content: Fragment, depth: number): Fragment {
  const last = content.lastChild!
  const rest = depth > 1 ? withoutLast(last.content, depth - 1) : Fragment.empty
  return rest.size ? content.replaceChild(content.childCount - 1, last.copy(rest)) : content.cut(0, content.size - last.nodeSize)
}

/**
 * Puts lines in the place of what is chosen. Pieces merge into the line at the cursor. Whole lines stay lines of their own kind, and
 * so does the one behind them: the engine would make one kind of the other. Answers where they begin; cells and single objects are
 * left to the engine.
 */
export function takePlace(tr: Transaction, { content, openStart, openEnd }: Slice): number | undefined {
  const [first, last] = [content.firstChild, content.lastChild]
  const isObject = first === last && !openStart && !openEnd
  const areCells = first?.type.name === 'tableRow' || (openStart && first?.type.name === 'table') || (openEnd && last?.type.name === 'table')
  if (!(tr.selection instanceof TextSelection) || !first?.isBlock || isObject || areCells) return undefined

  const isChosen = !tr.selection.empty
  const beganInList = Boolean(listAround(tr.selection.$from))
  const { $from } = eraseChosen(tr).selection
  const isEmpty = !$from.parent.content.size
  const list = listAround($from)
  const index = list ? $from.index(-2) : 0

  let end = last!
  for (let depth = 1; depth < openEnd; depth++) end = end.lastChild!
  const words = openEnd ? end.content : Fragment.empty
  let above = openEnd ? withoutLast(content, openEnd) : content
  // Of the last line nothing may have come but its kind. Below a table, teachers write on in plain text.
  let hasLast = words.size > 0 || !openEnd || above.lastChild?.type.name === 'table'
  let lines = hasLast ? content : above
  let slice = new Slice(content, openStart, openEnd)
  const areTexts = lines.content.every(({ type }) => type.name === 'paragraph') && lines.content.some(({ childCount }) => childCount)
  // Where a choice began above the list, they stay texts.
  if (list && beganInList && above.size && areTexts && (hasLast || isEmpty || index || $from.parentOffset)) {
    above = asEntries(above, list)
    lines = asEntries(lines, list)
    slice = new Slice(lines, 3, 3)
    hasLast ||= isEmpty
  }

  const isListForLine = isEmpty && !isChosen && !list && isList(first)
  // The further lines of an entry can't be of another kind.
  const isWithinEntry = list && $from.index(-1) > 0
  if ($from.parentOffset || isWithinEntry || !(above.size || isListForLine)) {
    const { $to } = tr.replaceSelection(slice).selection
    if (listAround($to)) joinEqualLists(tr, $to.after(-2))
    return $from.pos
  }

  const place = index ? $from.before(-1) + 1 : $from.before(list ? -2 : undefined)
  if (index) splitList(tr, place - 1, list!, index)
  const isFilled = isEmpty && hasLast
  if (!isFilled) lines = above
  // Entries that go before the first one are counted from its number on.
  if (list && !index && lines.childCount === 1 && isLike(list, lines.firstChild)) lines = Fragment.from(list.copy(lines.firstChild!.content))
  const behind = place + lines.size
  const start = behind + (list ? 3 : 1)
  tr.insert(place, lines)
  if (isFilled) tr.deleteRange(start - 1, start + 1).setSelection(Selection.near(tr.doc.resolve(behind), -1))
  else tr.insert(start, words).setSelection(TextSelection.create(tr.doc, start + words.size))
  joinEqualLists(tr, behind)
  joinEqualLists(tr, place)
  return place
}
