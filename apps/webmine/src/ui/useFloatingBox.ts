import { autoUpdate, type ComputePositionConfig, computePosition } from '@floating-ui/dom'
import { type Ref, watch } from 'vue'

/** Keeps a box beside its anchor as long as it is there. A press elsewhere or Escape closes it; what stands around it stays: one press closes one thing. */
export function useFloatingBox(box: Readonly<Ref<HTMLElement | null>>, anchor: () => HTMLElement | null, options: () => Partial<ComputePositionConfig>, close: (isByKey: boolean) => void): void {
  function closeOnEscape(event: KeyboardEvent): void {
    if (event.key !== 'Escape') return
    event.stopPropagation()
    close(true)
  }

  watch(box, (element, _before, onCleanup) => {
    const origin = anchor()
    if (!element || !origin) return

    async function place(): Promise<void> {
      const { x, y } = await computePosition(origin!, element!, options())
      Object.assign(element!.style, { left: `${x}px`, top: `${y}px` })
    }
    function closeOutside({ target }: Event): void {
      if (![origin, element].some((part) => part!.contains(target as Node))) close(false)
    }

    const stopPlacing = autoUpdate(origin, element, place)
    document.addEventListener('pointerdown', closeOutside)
    document.addEventListener('keydown', closeOnEscape, true)
    onCleanup(() => {
      stopPlacing()
      document.removeEventListener('pointerdown', closeOutside)
      document.removeEventListener('keydown', closeOnEscape, true)
    })
  }, { flush: 'post', immediate: true })
}
