/*
 * Fills the bar of a mind map with buttons for editing, undoing and fitting the view. A list
 * describes the tools, the buttons are made from it in the same order, and `refresh` enables them
 * to suit the chosen topic. It runs once at the start and again whenever the map reports a change
 * of selection.
 */
import plus from '@teaching/artwork/icons/plus.svg?raw'
import trash from '@teaching/artwork/icons/trash.svg?raw'
import type MindElixir from 'mind-elixir'
import { texts } from '../texts'

const drawn = (path: string) =>
  `<svg viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round"><path d="${path}"/></svg>`

/** A whiteboard has no keyboard at hand: everything has a button. */
export function addTools(map: MindElixir, bar: HTMLElement, report: () => void): void {
  // Asked anew at each use, as the selection changes; undefined when nothing is chosen.
  const chosen = () => map.currentNodes[0]
  // `needs` says when a tool can be used: 'topic' wants a chosen topic, 'branch' one that has a
  // parent, and without it the button stays enabled. Adding a child needs nothing because it falls
  // back to the root, which is looked up at the click and so belongs to the map shown then.
  const tools = [
    { title: texts.child, icon: plus, run: () => map.addChild(chosen() ?? map.findEle(map.nodeData.id)) },
    { title: texts.sibling, icon: drawn('M4 7h9M4 17h9M17 9v8M13 13h8'), needs: 'branch', run: () => map.insertSibling('after') },
    { title: texts.edit, icon: drawn('M4 20h4L19 9l-4-4L4 16zM13 7l4 4'), needs: 'topic', run: () => map.beginEdit() },
    { title: texts.remove, icon: trash, needs: 'branch', run: () => map.removeNodes(map.currentNodes) },
    // Steps back and forth aren't operations of their own.
    { title: texts.undo, icon: drawn('M9 7 4 12l5 5M4 12h10a6 6 0 0 1 6 6'), run: () => { map.undo(); report() } },
    { title: texts.redo, icon: drawn('m15 7 5 5-5 5M20 12H10a6 6 0 0 0-6 6'), run: () => { map.redo(); report() } },
    { title: texts.fit, icon: drawn('M4 9V4h5M15 4h5v5M20 15v5h-5M9 20H4v-5'), run: () => map.scaleFit() },
  ]
  const buttons = tools.map(({ title, icon, run }) => {
    const button = document.createElement('button')
    button.type = 'button'
    button.innerHTML = icon
    // Must follow `innerHTML`, which would wipe out the title.
    button.append(title)
    button.addEventListener('click', () => void run())
    return button
  })

  function refresh(): void {
    const topic = chosen()
    for (const [index, { needs }] of tools.entries()) {
      // With the root chosen, editing is possible but adding a sibling and removing are not, as it
      // has no parent. With nothing chosen, all three are disabled.
      buttons[index]!.disabled = needs === 'topic' ? !topic : needs === 'branch' && (!topic || !topic.nodeObj.parent)
    }
  }

  bar.append(...buttons)
  bar.hidden = false
  map.bus.addListener('selectNodes', refresh)
  map.bus.addListener('unselectNodes', refresh)
  // No selection event has come yet, so the first state is set by hand.
  refresh()
}
