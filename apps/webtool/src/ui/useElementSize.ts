/*
 * Follows an element's content box through one observer, which moves along when the ref changes.
 */
import { onScopeDispose, type Ref, ref, watch } from 'vue'

/** The inner size of an element, in whole pixels. */
export function useElementSize(element: Readonly<Ref<HTMLElement | null>>) {
  const width = ref(0)
  const height = ref(0)
  const observer = new ResizeObserver(([entry]) => {
    width.value = Math.floor(entry!.contentRect.width)
    height.value = Math.floor(entry!.contentRect.height)
  })
  watch(element, (now, before) => {
    // With null in the ref nothing is observed, and both sizes keep their last values.
    if (before) observer.unobserve(before)
    if (now) observer.observe(now)
  }, { immediate: true })
  onScopeDispose(() => observer.disconnect())
  return { width, height }
}
