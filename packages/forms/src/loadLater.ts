import { type AsyncComponentLoader, type Component, defineAsyncComponent, h } from 'vue'
import Spinner from './Spinner.vue'

const retryDelayMs = 3000

/**
 * A part of a screen whose code comes when it is shown. On a dead line it tries on, and tells so once.
 * A dialog has no place in the page, so its spinner stands over it.
 */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>, tellDeadLine: () => void, isDialog = false): Part {
  const style = { margin: 'auto', ...(isDialog && { position: 'fixed', inset: 0, color: 'var(--brand)' }) }
  return defineAsyncComponent({
    loader,
    loadingComponent: () => h(Spinner, { style }),
    onError(_error, retry, _fail, attempts) {
      if (attempts === 1) tellDeadLine()
      setTimeout(retry, retryDelayMs)
    },
  }) as Part
}
