import { logFailure } from '@teaching/failure-log'
import { behindFrame } from '@teaching/painted/behindFrame'
import { keepLoading } from '@teaching/painted/keepLoading'
import { type AsyncComponentLoader, type Component, type CSSProperties, defineAsyncComponent, h } from 'vue'
import Spinner from './Spinner.vue'

/** What fails within this time fails for the same reason: the parts of a screen load side by side. */
const sameFailureMs = 3000

/** What is used of an app's router. */
interface PageRouter {
  onError(handle: (error: unknown, to: { fullPath: string }, from: { matched: unknown[] }) => void): unknown
  replace(path: string): Promise<unknown>
}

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
    /** A part of a screen. This one and the next four try on until their code is there. A template ref holds the spinner till then. */
    loadLater: loaderWith({ margin: 'auto' }),
    /** Without a spinner, for what comes by itself soon. */
    loadQuietly: loaderWith(),
    /** A dialog has no place in the page, so its spinner stands over it. */
    loadDialog: loaderWith({ position: 'fixed', inset: 0, margin: 'auto', color: 'var(--brand)' }),
    /** A page within a layout. */
    behindFrame: (load: () => Promise<Component>) => behindFrame(load, tellOnce),
    /** Each page's code comes when the page is opened. The teacher stays where they are; a first page comes when it can. */
    tellFailedPages(router: PageRouter): void {
      let isFirstComing = false
      async function bringFirst(path: string): Promise<void> {
        isFirstComing = true
        await keepLoading(() => router.replace(path))
        isFirstComing = false
      }
      router.onError((error, to, from) => {
        if (isFirstComing) return
        logFailure('open a page', error)
        tellOnce()
        if (!from.matched.length) void bringFirst(to.fullPath)
      })
    },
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
