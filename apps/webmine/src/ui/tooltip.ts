/*
 * Shows a bubble of text beside an element on hover or keyboard focus. Mounting attaches listeners
 * and keeps a small handle for the element, through which later updates change the text and
 * unmounting clears up. Showing and hiding both go through one timer, so the latest event decides.
 */
import type { Placement } from '@floating-ui/dom'
import type { ObjectDirective } from 'vue'
import './tooltip.css'

interface TooltipOptions {
  content: string
  placement?: Placement
  /** Milliseconds before it shows and before it hides. */
  delay?: [show: number, hide: number]
}

/**
 * Keyed weakly, so an entry doesn't keep a removed element in memory.
 */
const attached = new WeakMap<HTMLElement, { setContent(content: string): void; remove(): void }>()

/** A short text beside an element while the pointer or the focus is on it; always plain text. */
export const tooltip: ObjectDirective<HTMLElement, string | TooltipOptions> = {
  mounted: (element, { value }) => void attached.set(element, attach(element, readOptions(value))),
  // Only the text follows an update; placement and delays stay as they were at mounting.
  updated: (element, { value }) => attached.get(element)?.setContent(readOptions(value).content),
  unmounted: (element) => attached.get(element)?.remove(),
}

/**
 * A missing value becomes an empty text, for which no bubble opens.
 */
function readOptions(value: string | TooltipOptions): TooltipOptions {
  return typeof value === 'object' && value !== null ? value : { content: value ?? '' }
}

function attach(element: HTMLElement, { content, placement = 'top', delay: [showDelay, hideDelay] = [300, 0] }: TooltipOptions) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let bubble: HTMLElement | undefined

  // Clearing the timer first lets a quick leave cancel a pending show, and a quick return cancel a
  // pending hide.
  function schedule(work: () => void, delayMs: number): void {
    clearTimeout(timer)
    timer = setTimeout(work, delayMs)
  }

  async function show(): Promise<void> {
    if (bubble || !content) return
    // Set before the wait, so that a second `show` during the positioning finds it and doesn't add
    // another bubble.
    bubble = createBubble(content)
    await place(element, bubble, placement)
  }

  function hide(): void {
    bubble?.remove()
    bubble = undefined
  }

  element.addEventListener('pointerenter', () => schedule(show, showDelay))
  element.addEventListener('focusin', ({ target }) => {
    // A closed dialog gives the focus back to its button, also after a press of mouse or finger.
    if ((target as Element).matches(':focus-visible')) schedule(show, showDelay)
  })
  for (const type of ['pointerleave', 'focusout']) element.addEventListener(type, () => schedule(hide, hideDelay))

  return {
    setContent(next: string) {
      // Kept for the next showing as well, as `show` reads this variable afresh.
      content = next
      if (bubble) bubble.textContent = next
    },
    remove() {
      // Without this, a show still pending would put up a bubble for an element that is gone.
      clearTimeout(timer)
      hide()
    },
  }
}

function createBubble(content: string): HTMLElement {
  const bubble = document.createElement('div')
  bubble.className = 'app-tooltip'
  bubble.setAttribute('role', 'tooltip')
  bubble.textContent = content
  document.body.append(bubble)
  return bubble
}

async function place(element: HTMLElement, bubble: HTMLElement, placement: Placement): Promise<void> {
  // The positioning library is loaded only when a bubble is first shown.
  const { computePosition, flip, offset, shift } = await import('@floating-ui/dom')
  const { x, y } = await computePosition(element, bubble, {
    placement,
    strategy: 'fixed',
    middleware: [offset(8), flip(), shift({ padding: 8 })],
  })
  // Viewport coordinates, in line with the `fixed` strategy: 8 pixels from the element, on the
  // opposite side if the wanted one lacks room.
  Object.assign(bubble.style, { left: `${x}px`, top: `${y}px` })
}
