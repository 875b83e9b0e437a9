import { onScopeDispose, ref } from 'vue'

const delayMs = 5000

/** The overlay that takes the panel's place a while after the start. `isUnderWay` tells whether there is a time to show. */
export function useCompactOverlay(isUnderWay: () => boolean) {
  const isCompact = ref(false)
  let delay: ReturnType<typeof setTimeout> | undefined

  function cancel(): void {
    clearTimeout(delay)
  }

  /** While the teacher still sets a time, the panel stays. */
  function showSoon(): void {
    cancel()
    if (isUnderWay()) delay = setTimeout(() => { isCompact.value = isUnderWay() }, delayMs)
  }

  function leave(): void {
    isCompact.value = false
    showSoon()
  }

  onScopeDispose(cancel)
  return { isCompact, cancel, showSoon, leave }
}
