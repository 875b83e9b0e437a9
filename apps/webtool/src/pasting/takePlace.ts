import { Fragment, type Node, type ResolvedPos, Slice } from '@tiptap/pm/model'
import { Selection, TextSelection, type Transaction } from '@tiptap/pm/state'
import { cellAround } from '@tiptap/pm/tables'
import { joinLists, listOf } from './listLines'

// Lists of plans are lines that stand beside the others. In questions they are stored, and edited, as lists that hold paragraphs.
export const isList = ({ type }: Node) => type.name.endsWith('List')
/** The list that holds the paragraph at a place. */
const listAround = ($place: ResolvedPos) => ($place.depth > 2 && isList($place.node(-2)) ? $place.node(-2) : undefined)

function joinEqualLists(tr: Transaction, position: number): void {
  const { nodeBefore, nodeAfter } = tr.doc.resolve(position)
  if (nodeBefore && isList(nodeBefore) && nodeBefore.type === nodeAfter?.type) tr.join(position)
}

/** An option of a question, its answer, or a picture or formula without words. */
const isPartOfQuestion = ({ textContent }: Node) => /^($|([A-H]|答\s*案|解\s*析)\s*[、.．:：])/.test(textContent)

/** Texts become entries of the list at a place, without the blank lines between them. What belongs to a question stays below its entry in a plan. */
function asEntries({ content }: Fragment, { parent }: ResolvedPos, list?: Node): Fragment {
  const texts = content.filter(({ childCount }) => childCount)
  if (!texts.length) return Fragment.empty
  if (list) return Fragment.from(list.copy(Fragment.from(texts.map((text) => list.firstChild!.type.create(null, text)))))
  const beginsQuestion = !isPartOfQuestion(texts[0]!)
  return Fragment.from(texts.map((text) =>
    text.type.create({ ...text.attrs, list: beginsQuestion && isPartOfQuestion(text) ? null : listOf(parent) }, text.content)))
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
  if (keepsLast) tr.delete($to.start(), $to.pos)
  // In one step, lists of different kinds would become one.
  const middle = $to.before(shared + 1)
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
export function takePlace(tr: Transaction, { content, openStart, openEnd }: Slice, isBack = false): number | undefined {
  const [first, last] = [content.firstChild, content.lastChild]
  const isObject = first === last && !openStart && !openEnd
  const areCells = first?.type.name === 'tableRow' || (openStart && first?.type.name === 'table') || (openEnd && last?.type.name === 'table')
  if (!(tr.selection instanceof TextSelection) || !first?.isBlock || isObject || areCells) return undefined
  // Whole lines of a plan end where the next one begins, which comes as an empty entry of a question's list.
  if (openEnd === 1 && isList(last!) && last!.lastChild?.lastChild?.content.size === 0) openEnd = 3

  const isChosen = !tr.selection.empty
  const isInList = ($place: ResolvedPos) => Boolean(listOf($place.parent) ?? listAround($place))
  const beganInList = isInList(tr.selection.$from)
  const { $from } = eraseChosen(tr).selection
  const list = listAround($from)
  const index = list ? $from.index(-2) : 0
  const isEmpty = !$from.parent.content.size

  let end = last!
  for (let depth = 1; depth < openEnd; depth++) end = end.lastChild!
  // A line of a plan's list is a whole list in a question, which doesn't merge into the line at the cursor.
  const isOpen = openEnd > 0 && end.isTextblock
  const words = isOpen ? end.content : Fragment.empty
  let above = isOpen ? withoutLast(content, openEnd) : content
  const isBlank = isEmpty && !isChosen && !isInList($from) && $from.parent.type.name !== 'heading'
  // Words that come alone leave a line what it is. Only a plan's steps and headings keep their kind on a blank one: answers are words.
  if (words.size && !above.size && (!isBlank || isList(first))) {
    tr.replaceSelection(new Slice(words, 0, 0))
    return $from.pos
  }
  // Of the last line nothing may have come but its kind. Below a table, teachers write on in plain text.
  let hasLast = words.size > 0 || !isOpen || above.lastChild?.type.name === 'table'
  let lines = hasLast ? content : above
  let slice = new Slice(content, openStart, isOpen ? openEnd : 0)
  const areTexts = lines.content.every((line) => line.type.name === 'paragraph' && !listOf(line)) && lines.content.some(({ childCount }) => childCount)
  // Where a choice began above the list, they stay texts.
  if (isInList($from) && beganInList && above.size && areTexts && (hasLast || isEmpty || index || $from.parentOffset)) {
    above = asEntries(above, $from, list)
    lines = asEntries(lines, $from, list)
    slice = new Slice(lines, list ? 3 : 1, list ? 3 : 1)
    hasLast ||= isEmpty
  }

  const join = (start: number, behind: number) => joinLists(tr, (position) => position >= start && position < behind, isBack)
  const isListForLine = isBlank && listOf(first)
  // The further lines of an entry can't be of another kind.
  const isWithinEntry = list && $from.index(-1) > 0
  if ($from.parentOffset || isWithinEntry || !(above.size || isListForLine)) {
    const { $to } = tr.replaceSelection(slice).selection
    if (listAround($to)) joinEqualLists(tr, $to.after(-2))
    // An empty line has become what came.
    join(isEmpty ? $from.before() : $from.pos, tr.selection.to)
    return $from.pos
  }

  const place = index ? $from.before(-1) + 1 : $from.before(list ? -2 : undefined)
  // The entries behind go on counting.
  if (index) tr.split(place - 1, 1, [{ type: list!.type, attrs: list!.attrs.start ? { ...list!.attrs, start: Number(list!.attrs.start) + index } : list!.attrs }])
  const isFilled = isEmpty && hasLast
  if (!isFilled) lines = above
  // Entries that go before the first one are counted from its number on.
  if (list && !index && lines.childCount === 1 && lines.firstChild!.type === list.type) lines = Fragment.from(list.copy(lines.firstChild!.content))
  const behind = place + lines.size
  const start = behind + (list ? 3 : 1)
  tr.insert(place, lines)
  if (isFilled) tr.deleteRange(start - 1, start + 1).setSelection(Selection.near(tr.doc.resolve(behind), -1))
  else tr.insert(start, words).setSelection(TextSelection.create(tr.doc, start + words.size))
  joinEqualLists(tr, behind)
  joinEqualLists(tr, place)
  join(place, behind)
  return place
}
