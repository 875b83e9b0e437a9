import { computed, onScopeDispose, ref, type ShallowRef, watch } from 'vue'

/** Lines drawn ahead on either side, so that quick scrolling finds them there. */
const ahead = 6

interface Lines {
  count: number
  /** Pixels; the same for all. */
  height: number
}

/** Which lines of a long list are in view: only these are drawn, however many there are. */
export function useShownLines(scroller: Readonly<ShallowRef<HTMLElement | null>>, lines: () => Lines) {
  const top = ref(0)
  const viewHeight = ref(0)

  const measure = () => { top.value = scroller.value?.scrollTop ?? 0 }
  const observer = new ResizeObserver(([entry]) => {
    viewHeight.value = entry!.contentRect.height
    measure()
  })
  watch(scroller, (now, _before, onCleanup) => {
    if (!now) return
    observer.observe(now)
    now.addEventListener('scroll', measure, { passive: true })
    onCleanup(() => {
      observer.unobserve(now)
      now.removeEventListener('scroll', measure)
    })
  }, { flush: 'post', immediate: true })
  onScopeDispose(() => observer.disconnect())

  const first = computed(() => Math.max(0, Math.min(lines().count, Math.floor(top.value / lines().height)) - ahead))
  /** The line behind the last one. */
  const end = computed(() => Math.min(lines().count, Math.ceil((top.value + viewHeight.value) / lines().height) + ahead))
  return { first, end, viewHeight }
}
