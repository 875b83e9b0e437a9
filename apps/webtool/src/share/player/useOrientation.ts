/*
 * Follows window.orientation in a ref and calls onTurn on each change, until the surrounding
 * effect scope ends.
 */
import { onScopeDispose, ref } from 'vue'

/** Whether the phone lies. Browsers that don't tell count as lying. */
export function useOrientation(onTurn: () => void) {
  const isHorizon = ref(![0, 180].includes(angle() as number))

  function follow(): void {
    // NaN is in neither list, so without an angle the ref keeps its value and onTurn still runs.
    const now = angle() ?? Number.NaN
    if ([0, 180].includes(now)) isHorizon.value = false
    else if ([90, -90].includes(now)) isHorizon.value = true
    onTurn()
  }

  window.addEventListener('orientationchange', follow)
  onScopeDispose(() => window.removeEventListener('orientationchange', follow))
  return isHorizon
}

function angle(): number | undefined {
  return (window as { orientation?: number }).orientation
}
