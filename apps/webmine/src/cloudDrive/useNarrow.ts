import { onScopeDispose, ref, type ShallowRef, watch } from 'vue'

/** Whether the drive is too narrow for the sizes of its files. */
export function useNarrow(element: Readonly<ShallowRef<HTMLElement | null>>) {
  const isNarrow = ref(false)
  const observer = new ResizeObserver(([entry]) => { isNarrow.value = entry!.contentRect.width < 560 })
  watch(element, (now) => { if (now) observer.observe(now) })
  onScopeDispose(() => observer.disconnect())
  return isNarrow
}
