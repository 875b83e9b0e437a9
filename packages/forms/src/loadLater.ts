import { type AsyncComponentLoader, type Component, defineAsyncComponent } from 'vue'

const retryDelayMs = 3000

/** A part of a screen whose code comes when it is shown. On a dead line it tries on, and tells so once. */
export function loadLater<Part extends Component>(loader: AsyncComponentLoader<Part>, tellDeadLine: () => void): Part {
  return defineAsyncComponent({
    loader,
    onError(_error, retry, _fail, attempts) {
      if (attempts === 1) tellDeadLine()
      setTimeout(retry, retryDelayMs)
    },
  }) as Part
}
