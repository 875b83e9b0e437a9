import { type AsyncComponentLoader, type Component, defineAsyncComponent, h } from 'vue'
import Spinner from './Spinner.vue'

const retryDelayMs = 3000

/** A part of a screen whose code comes when it is shown. On a dead line it tries on, and tells so once. */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>, tellDeadLine: () => void): Part {
  return defineAsyncComponent({
    loader,
    loadingComponent: () => h(Spinner, { style: { margin: 'auto' } }),
    onError(_error, retry, _fail, attempts) {
      if (attempts === 1) tellDeadLine()
      setTimeout(retry, retryDelayMs)
    },
  }) as Part
}
