/*
 * Builds the router from the features' routes and ties it to the session, the host and the event
 * bus. A guard checks each navigation, and a watcher repeats the check when the token changes, so
 * a page already on show also gives way to sign-in once the token is gone.
 */
import { createPageHistory } from '@teaching/page-history'
import { watch } from 'vue'
import { createRouter, type RouteLocationNormalized, type Router } from 'vue-router'
import { tellFailedPages } from '../../ui/loadLater'
import { eventBus } from '../eventBus'
import { openNewPage, openTab } from '../host/openPages'
import { useWebviewStore } from '../host/webviewStore'
import { signInHere } from '../session/sessionReady'
import { useUserInfoStore } from '../session/userInfoStore'
import { buildRouteTable, collectRoutes } from './routeTable'

/** Reached without a session: signing in itself, and what people open from outside. */
const openAreas = ['auth', 'RedirectPage', 'Share']
/**
 * The outermost matched record decides, so children of an open area are open too.
 */
const isOpen = (to: RouteLocationNormalized) => openAreas.includes(String(to.matched[0]?.name))

export function createAppRouter(): Router {
  return createRouter({
    history: createPageHistory(),
    routes: [
      ...buildRouteTable(collectRoutes()),
      { path: '/:unknown(.*)*', redirect: '/cloudSpace' },
    ],
  })
}

/** In a plain browser the way without a session ends at the sign-in page; a host signs its teachers in itself. */
export function setupRouter(router: Router): void {
  const session = useUserInfoStore()
  const mustSignIn = (to: RouteLocationNormalized) => !useWebviewStore().webviewEnv && !session.token && !isOpen(to)

  // The Login route must itself lie in an open area, or this redirect would meet itself again.
  router.beforeEach((to) => (mustSignIn(to) ? { name: 'Login', replace: true } : true))
  watch(() => session.token, () => {
    if (mustSignIn(router.currentRoute.value)) void router.replace({ name: 'Login' })
  })

  // A navigation that failed leaves the earlier page on show, so its target is not reported.
  router.afterEach((to, _from, failure) => { if (!failure) signInHere(isOpen(to)) })

  tellFailedPages(router)

  eventBus.on('app.showPage', ({ isApart, ...page }) => {
    if (!isApart) return void router.push(page)
    const { href } = new URL(router.resolve(page).href, location.href)
    if (useWebviewStore().webviewEnv) void openNewPage(href, 0)
    else openTab(href)
  })
}
