import { loadFeedback } from '@teaching/dialog/loadFeedback'
import { logFailure } from '@teaching/failure-log'
import { followPages, keepFocus } from '@teaching/kept-focus'
import { whenIdle } from '@teaching/painted/whenIdle'
import { guardPresses } from '@teaching/press'
import { type App as VueApp, createApp } from 'vue'
import App from '../App.vue'
import type { ChildAppData } from '../env'
import Icon from '../ui/Icon.vue'
import SvgIcon from '../ui/SvgIcon.vue'
import { initWebViewEnv } from './host'
import { followHostSession } from './http/session'
import { LocalI18n } from './locale/LocalI18n'
import { installRouterGuard, ownHistory, router } from './router'
import { stores } from './stores/container'
import { useUserStoreWithOut } from './stores/user'
import { isEmbedded } from './surroundings'

let app: VueApp | undefined

/** Alone the app mounts at once; embedded, the teacher space's container mounts and unmounts it. */
export function startApp(): void {
  if (openRouteOfPath()) return
  installRouterGuard()
  followHostSession()
  if (isEmbedded) {
    Object.assign(window, { [`micro-app-${window.__MICRO_APP_NAME__}`]: { mount, unmount } })
  } else {
    // The container does it for its whole page.
    guardPresses()
    keepFocus()
    followPages(router)
    mount()
  }
}

/** Whiteboards keep links to drawing boards with the route as a path. The page opens anew with the route behind "#". */
function openRouteOfPath(): boolean {
  const { origin, pathname, search } = location
  const route = '/previewNetpad'
  // The router has put its "#/" behind the address by now.
  if (!pathname.endsWith(route)) return false
  // A path that begins with two slashes would name another site.
  location.replace(`${origin}${pathname.slice(0, -route.length)}/#${route}${search}`)
  return true
}

function mount(): void {
  const mounting = createApp(App)
  const texts = LocalI18n.crateInstance()
  app = mounting
  app.use(stores)
  app.use(texts.i18n)
  if (isEmbedded) followContainer()
  app.use(router)
  app.component('SvgIcon', SvgIcon)
  app.component('Icon', Icon)
  void initWebViewEnv()
  // The router loads the page meanwhile. Nobody sees texts that change.
  void texts.start(askLanguage()).then(() => {
    // The container may have left by now.
    if (app !== mounting) return
    app.mount('#prepared-instruction-app')
    whenIdle(() => void loadFeedback())
  })
}

/** The Qt host gives no answer. */
async function askLanguage(): Promise<unknown> {
  return window._webview?.getLanguage()
}

function unmount(): void {
  window.removeEventListener('appstate-change', showContainerRoute)
  window.microApp?.removeDataListener(takeToken)
  app?.unmount()
  app = undefined
  ownHistory?.destroy()
}

/** The container hands over the token and the route, anew each time it shows the app again. A new token comes at once. */
function followContainer(): void {
  const route = takeData()
  // The first page is loaded from there.
  if (route) ownHistory?.replace(route)
  window.microApp?.addDataListener(takeToken)
  window.addEventListener('appstate-change', showContainerRoute)
}

function showContainerRoute(event: Event): void {
  if ((event as CustomEvent<{ appState: string }>).detail.appState !== 'aftershow') return
  const route = takeData()
  if (!route) return
  ownHistory?.restart()
  // A page that is shown again gets to know of it, too.
  const { path, query } = router.resolve(route)
  router.replace({ path, query, force: true }).catch((error: unknown) => logFailure('open the route of the teacher space', error))
}

/** For another teacher the container begins the app anew. */
function takeToken(data: ChildAppData | undefined): void {
  const user = useUserStoreWithOut()
  if (data?.oldSystemUserToken) user.setToken(data.oldSystemUserToken, user.teacher)
}

function takeData(): string | undefined {
  const data = window.microApp?.getData()
  takeToken(data)
  return data?.baseUrl
}
