import { onScopeDispose } from 'vue'

/**
 * The kit follows all pointers on the page alike: a palm, or another child's finger, would take a part far out of the hand
 * that moves it. So whoever has a part keeps it, and the others wait. Two fingers still zoom, also where parts lie below them.
 */
export function useOneHand(): void {
  let first: { id: number; type: string; isOnPaper: boolean } | undefined
  const waiting = new Set<number>()

  /** A palm that was there before pen or part would go on moving the paper. */
  function leavePaper(pointerId: number): void {
    waiting.add(pointerId)
    document.querySelector('.lf-canvas-overlay > g')?.dispatchEvent(new PointerEvent('pointercancel', { pointerId, bubbles: true }))
    document.dispatchEvent(new PointerEvent('pointerup'))
  }

  function press(event: PointerEvent): void {
    const { pointerId: id, pointerType: type, isPrimary } = event
    const target = event.target as Element
    const paper = target.closest('.lf-graph')?.querySelector('.lf-canvas-overlay')
    const isNewPart = Boolean(target.closest('.part'))
    // Nobody may have told when the last one let go. But a palm beside a pen is no new hand.
    if (!first || (isPrimary && (type !== 'touch' || first.type !== 'pen')) || (first.isOnPaper && isNewPart)) {
      if (!paper && !isNewPart) return
      if (first?.isOnPaper && first.id !== id) leavePaper(first.id)
      first = { id, type, isOnPaper: target === paper }
    } else if (!first.isOnPaper || !paper) waiting.add(id)
    else if (target !== paper) {
      event.stopPropagation()
      paper.dispatchEvent(new PointerEvent(event.type, event))
    }
  }

  function follow(event: PointerEvent): void {
    // The canvas has events of its own.
    if (!event.isTrusted) return
    if (event.type === 'pointerdown') press(event)
    if (waiting.has(event.pointerId)) event.stopPropagation()
    if (event.buttons) return
    waiting.delete(event.pointerId)
    if (first?.id === event.pointerId) first = undefined
  }

  const types = ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const
  for (const type of types) window.addEventListener(type, follow, true)
  onScopeDispose(() => {
    for (const type of types) window.removeEventListener(type, follow, true)
  })
}
