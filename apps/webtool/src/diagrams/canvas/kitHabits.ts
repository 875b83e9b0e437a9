import { ElementState, type LogicFlow, ModelType } from '@logicflow/core'
import { TextNewModel } from '../shapes/baseModels'
import { comeLevel } from './comeLevel'
import { moveTogether } from './moveTogether'

/** Where the flow-chart kit behaves otherwise than a teacher expects. */
export const kitHabits = [
  keepOrder, keepStoredPlaces, useDeleteKey, keepPartInHand, keepAnchorInHand, keepLabelInHand, dropEmptyText, undoTheLatest, comeLevel, moveTogether, forgetTheMouse, forgetTheGone,
]

/** Selecting or dragging an element doesn't raise it. */
function keepOrder({ graphModel }: LogicFlow): void {
  graphModel.toFront = () => {}
}

/** The grid is for the hand; what was stored between its lines comes back there. */
function keepStoredPlaces({ graphModel }: LogicFlow): void {
  const show = graphModel.graphDataToModel.bind(graphModel)
  graphModel.graphDataToModel = (data) => {
    graphModel.editConfigModel.updateEditConfig({ snapGrid: false })
    try {
      show(data)
    } finally {
      graphModel.editConfigModel.updateEditConfig({ snapGrid: true })
    }
  }
}

/** The kit knows Backspace only, and would take back a deletion together with what came just before it. */
function useDeleteKey(kit: LogicFlow): void {
  const { container, keyboard } = kit
  container.addEventListener('keydown', ({ key }) => {
    if (key === 'Backspace' || key === 'Delete') noteHistory(kit)
  }, { capture: true })
  keyboard.on('delete', () => {
    keyboard.mousetrap.trigger('backspace')
    return false
  })
}

/** The kit counts a movement from its first step on, which is long with a finger: the part would lag behind by it. */
function keepPartInHand(kit: LogicFlow): void {
  let held = { x: 0, y: 0 }
  kit.on('node:mousedown', ({ e: { clientX: x, clientY: y } }) => { held = { x, y } })
  kit.on('node:dragstart', ({ e }) => {
    Object.defineProperties(e, { clientX: { value: held.x }, clientY: { value: held.y } })
  })
}

/** A quick hand is off the node before its wire begins, and the node would take its anchors away again. */
function keepAnchorInHand(kit: LogicFlow): void {
  kit.on('anchor:mousedown', ({ nodeModel }) => kit.selectElementById(nodeModel.id))
}

const isLabel = (target: EventTarget | null) => (target as Element).matches('.lf-text-input')

/** Whoever leaves the canvas in the middle of a label, or presses Escape, has written it; a quick double click lets one write at all. */
function keepLabelInHand(kit: LogicFlow): void {
  const { container, graphModel } = kit
  const finish = () => graphModel.textEditElement?.setElementState(ElementState.DEFAULT)
  container.addEventListener('focusout', ({ target, relatedTarget }) => {
    if (isLabel(target) && !container.contains(relatedTarget as Node | null)) finish()
  })
  container.addEventListener('keydown', ({ key, target }) => {
    if (key !== 'Escape' || !isLabel(target)) return
    finish()
    container.focus({ preventScroll: true })
  }, { capture: true })
  kit.on('node:dbclick', ({ data: { id } }) => requestAnimationFrame(() => {
    const label = container.querySelector<HTMLElement>('.lf-text-input')
    // The first click gives the focus to the node one frame later.
    label?.focus()
    const node = kit.getNodeModelById(id)
    // What is written takes the place of the word that stood for it.
    if (label && node instanceof TextNewModel && node.isUnwritten) getSelection()?.selectAllChildren(label)
  }))
}

/** Nobody sees a text that has been emptied, and the next step back would fill it again with the word for it. */
function dropEmptyText(kit: LogicFlow): void {
  kit.on('text:update', ({ data: { id, text } }) => {
    if (!text.trim() && kit.getNodeModelById(id)?.modelType === ModelType.TEXT_NODE) kit.deleteNode(id)
  })
}

/** The kit notes a change a little later; whoever replaces or undoes at once would lose it. */
export function noteHistory({ history, graphModel }: LogicFlow): void {
  const now = graphModel.modelToHistoryData()
  if (now) history.add(now)
}

function undoTheLatest(kit: LogicFlow): void {
  for (const step of ['undo', 'redo'] as const) {
    const take = kit[step].bind(kit)
    kit[step] = () => {
      noteHistory(kit)
      take()
      // The element that has the keys may go with this step.
      if (kit.container.contains(document.activeElement)) kit.container.focus({ preventScroll: true })
    }
  }
}

/** The kit takes a mouse that hovers, or has left the canvas, for one of two fingers, and would zoom under the other. */
function forgetTheMouse({ container }: LogicFlow): void {
  container.addEventListener('pointermove', (event) => {
    if (!event.buttons) event.stopPropagation()
  }, { capture: true })
  container.addEventListener('pointerleave', ({ pointerId }) => {
    container.querySelector('.lf-canvas-overlay > g')?.dispatchEvent(new PointerEvent('pointercancel', { pointerId, bubbles: true }))
  })
}

/** Every part waits for another mode of stacking, which never comes, and would be kept for it when it is gone. */
function forgetTheGone(kit: LogicFlow): void {
  kit.on('history:change', () => kit.graphModel.eventCenter.off('overlap:change'))
}
