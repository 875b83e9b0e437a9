import { keepLoading } from '@teaching/painted/keepLoading'
import { type AsyncComponentLoader, type Component, type CSSProperties, defineAsyncComponent, h } from 'vue'
import Spinner from './Spinner.vue'

/** For parts of a screen whose code comes when they are shown. On a dead line they try on, and tell so once. */
export function partLoaders(tellDeadLine: () => void) {
  const loaderWith = (style?: CSSProperties) => <Part extends Component>(loader: AsyncComponentLoader<Part>) =>
    defineAsyncComponent({
      loader: () => keepLoading(loader, tellDeadLine),
      loadingComponent: style && (() => h(Spinner, { style })),
    }) as Part
  return {
    loadLater: loaderWith({ margin: 'auto' }),
    /** Without a spinner, for what comes by itself soon. */
    loadQuietly: loaderWith(),
    /** A dialog has no place in the page, so its spinner stands over it. */
    loadDialog: loaderWith({ position: 'fixed', inset: 0, margin: 'auto', color: 'var(--brand)' }),
  }
}
