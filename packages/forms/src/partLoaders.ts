import { type AsyncComponentLoader, type Component, type CSSProperties, defineAsyncComponent, h } from 'vue'
import Spinner from './Spinner.vue'

const retryDelayMs = 3000

/** For parts of a screen whose code comes when they are shown. On a dead line they try on, and tell so once. */
export function partLoaders(tellDeadLine: () => void) {
  const loaderWith = (style?: CSSProperties) => <Part extends Component>(loader: AsyncComponentLoader<Part>) =>
    defineAsyncComponent({
      loader,
      loadingComponent: style && (() => h(Spinner, { style })),
      onError(_error, retry, _fail, attempts) {
        if (attempts === 1) tellDeadLine()
        setTimeout(retry, retryDelayMs)
      },
    }) as Part
  return {
    loadLater: loaderWith({ margin: 'auto' }),
    /** Without a spinner, for what comes by itself soon. */
    loadQuietly: loaderWith(),
    /** A dialog has no place in the page, so its spinner stands over it. */
    loadDialog: loaderWith({ position: 'fixed', inset: 0, margin: 'auto', color: 'var(--brand)' }),
  }
}
