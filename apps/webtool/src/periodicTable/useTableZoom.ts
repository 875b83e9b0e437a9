import { nextTick, onMounted, onScopeDispose, type Ref, ref } from 'vue'
import { useElementSize } from '../ui/useElementSize'

const step = 0.1
/** How far the teacher can zoom in beyond the fitting size. */
const reserve = 0.30000000000000004
/** Height that the controls below the table need. */
const controlsHeight = 150

/** The size of the table in its window. It fits at first and after every change of the window. */
export function useTableZoom(container: Readonly<Ref<HTMLElement | null>>, content: Readonly<Ref<HTMLElement | null>>) {
  const zoom = ref(1)
  const fittedScale = ref(1)
  /** The content's own size, whatever the zoom. */
  const { width, height } = useElementSize(content)

  function fitTable(): void {
    if (!container.value || !content.value) return
    const { clientWidth, clientHeight } = container.value
    const { offsetWidth, offsetHeight } = content.value
    fittedScale.value = Math.min(clientWidth / offsetWidth, (clientHeight - controlsHeight) / offsetHeight)
    zoom.value = fittedScale.value
  }

  function zoomTable(change: 'in' | 'out' | 'reset'): void {
    if (change === 'reset') zoom.value = fittedScale.value
    if (change === 'in' && zoom.value < fittedScale.value + reserve) zoom.value += step
    if (change === 'out' && zoom.value > 1) zoom.value = Math.max(1, zoom.value - step)
  }

  onMounted(async () => {
    await nextTick()
    fitTable()
  })
  window.addEventListener('resize', fitTable)
  onScopeDispose(() => window.removeEventListener('resize', fitTable))

  return { zoom, width, height, zoomTable }
}
