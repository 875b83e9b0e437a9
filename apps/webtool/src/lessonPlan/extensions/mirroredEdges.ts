import { Extension } from '@tiptap/core'
import { Plugin } from '@tiptap/pm/state'
import { columnResizingPluginKey } from '@tiptap/pm/tables'
import type { EditorView } from '@tiptap/pm/view'

const mirrored = new WeakSet<Event>()

/** Gives the table engine an event as if it had happened on the other side of `middle`. */
function mirror(event: MouseEvent, middle: number, target: EventTarget): void {
  const { type, clientX, clientY, buttons, which } = event
  const copy = new MouseEvent(type, { clientX: 2 * middle - clientX, clientY, buttons, button: which - 1, bubbles: true, cancelable: true })
  mirrored.add(copy)
  target.dispatchEvent(copy)
}

function takeOver(view: EditorView, event: MouseEvent): boolean {
  const cell = (event.target as Element).closest('td, th')
  if (!cell || mirrored.has(event) || getComputedStyle(cell).direction !== 'rtl') return false
  const isOnEdge = (columnResizingPluginKey.getState(view.state)?.activeHandle ?? -1) > -1
  const isPressed = event.type === 'mousedown'
  if (isPressed && !isOnEdge) return false
  const { left, right } = cell.getBoundingClientRect()
  const middle = (left + right) / 2
  // Before the engine, which listens to the window from the press on.
  if (isPressed) followDrag(middle)
  mirror(event, middle, event.target!)
  if (isPressed) event.preventDefault()
  return true
}

function followDrag(middle: number): void {
  const follow = (event: MouseEvent) => {
    if (mirrored.has(event)) return
    event.stopImmediatePropagation()
    if (event.type === 'mouseup' || !event.which) for (const type of ['mousemove', 'mouseup'] as const) window.removeEventListener(type, follow, true)
    mirror(event, middle, window)
  }
  for (const type of ['mousemove', 'mouseup'] as const) window.addEventListener(type, follow, true)
}

/** The table engine looks for the edge of a column on its right. In a table that runs from right to left it is on the other side. */
export const MirroredEdges = Extension.create({
  name: 'mirroredEdges',
  priority: 1000,
  addProseMirrorPlugins: () => [new Plugin({ props: { handleDOMEvents: { mousemove: takeOver, mousedown: takeOver } } })],
})
