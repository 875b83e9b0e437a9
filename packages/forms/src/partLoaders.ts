import { behindFrame } from '@teaching/painted/behindFrame'
import { keepLoading } from '@teaching/painted/keepLoading'
import { type AsyncComponentLoader, type Component, type CSSProperties, defineAsyncComponent, h } from 'vue'
import Spinner from './Spinner.vue'

/** What fails within this time fails for the same reason: the parts of a screen load side by side. */
const sameFailureMs = 3000

/** An app's ways to code that comes late. On a dead line all of them speak. */
export function partLoaders(tellDeadLine: () => void) {
  let toldAt = -sameFailureMs
  function tellOnce(): void {
    if (performance.now() - toldAt < sameFailureMs) return
    toldAt = performance.now()
    tellDeadLine()
  }
  const loaderWith = (style?: CSSProperties) => <Part extends Component>(loader: AsyncComponentLoader<Part>) =>
    defineAsyncComponent({
      loader: () => keepLoading(loader, tellOnce),
      loadingComponent: style && (() => h(Spinner, { style })),
    }) as Part
  return {
    /** A part of a screen. This one and the next four try on until their code is there. */
    loadLater: loaderWith({ margin: 'auto' }),
    /** Without a spinner, for what comes by itself soon. */
    loadQuietly: loaderWith(),
    /** A dialog has no place in the page, so its spinner stands over it. */
    loadDialog: loaderWith({ position: 'fixed', inset: 0, margin: 'auto', color: 'var(--brand)' }),
    /** A page within a layout. */
    behindFrame: (load: () => Promise<Component>) => behindFrame(load, tellOnce),
    /** What a screen shows with code that is no component. */
    loadCode: <Code>(load: () => Promise<Code>, isWanted?: () => boolean) => keepLoading(load, tellOnce, isWanted),
    /** What a press needs at once: it ends there, and the next press asks again. */
    async loadForPress<Code>(load: () => Promise<Code>): Promise<Code> {
      try {
        return await load()
      } catch (error) {
        tellDeadLine()
        throw error
      }
    },
  }
}
