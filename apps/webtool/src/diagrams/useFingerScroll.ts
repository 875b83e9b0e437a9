import type { Ref } from 'vue'

/**
 * A finger scrolls the list while it moves up and down over it, and takes an entry along where it leaves it.
 * The browser's own scrolling would take the finger away from the entry, so switch it off there (`touch-action: none`).
 */
export function useFingerScroll(list: Readonly<Ref<HTMLElement | null>>) {
  let start = { x: 0, y: 0 }
  let lastY = 0

  function hold({ clientX, clientY }: PointerEvent): void {
    start = { x: clientX, y: clientY }
    lastY = clientY
  }

  function move({ pointerType, clientX, clientY }: PointerEvent): void {
    if (pointerType !== 'touch' || !list.value) return
    const isOverList = clientX < list.value.getBoundingClientRect().right
    const isUpright = Math.abs(clientY - start.y) > Math.abs(clientX - start.x)
    if (isOverList && isUpright) list.value.scrollTop += lastY - clientY
    lastY = clientY
  }

  return { hold, move }
}
