/*
 * Turns a press and the drag after it into a selection. The anchor is found once, at the press;
 * `choose` then finds the head and dispatches for the press and each mouse move, until the button
 * is released.
 */
import { TextSelection } from '@tiptap/pm/state'
import { cellAround, CellSelection, inSameTable } from '@tiptap/pm/tables'
import type { EditorView } from '@tiptap/pm/view'

/** Who presses in the white beside a line means that line, and may choose from there on. */
export function chooseFromBeside(view: EditorView, press: MouseEvent): void {
  const findNearest = ({ clientX, clientY }: MouseEvent) => {
    const { left, right, top } = view.dom.getBoundingClientRect()
    // Looks two pixels inside the edges: with the left one at 100, a press at 40 counts as 102.
    return view.posAtCoords({ left: Math.min(Math.max(clientX, left + 2), right - 2), top: Math.max(clientY, top + 2) })?.pos
  }
  const anchor = press.shiftKey ? view.state.selection.anchor : findNearest(press)
  const choose = (event: MouseEvent) => {
    const head = findNearest(event)
    if (anchor === undefined || head === undefined) return
    // An upload may have changed the text meanwhile.
    const { doc, tr } = view.state
    const [$anchor, $head] = [doc.resolve(anchor), doc.resolve(head)]
    const [$first, $last] = [cellAround($anchor), cellAround($head)]
    // Different cells of one table are chosen whole; within a single cell it stays a choice of
    // text.
    const areCells = $first && $last && $first.pos !== $last.pos && inSameTable($first, $last)
    view.dispatch(tr.setSelection(areCells ? new CellSelection($first, $last) : TextSelection.between($anchor, $head)))
  }
  choose(press)
  window.addEventListener('mousemove', choose)
  window.addEventListener('mouseup', () => window.removeEventListener('mousemove', choose), { once: true })
}
