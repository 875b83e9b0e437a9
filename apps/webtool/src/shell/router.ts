import { logFailure } from '@teaching/failure-log'
import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import { useI18n } from './locale/LocalI18n'
import { createOwnHistory } from './ownHistory'
import { isEmbedded } from './surroundings'
import { showToast } from './utils/showToast'

declare module 'vue-router' {
  interface RouteMeta {
    /** Document title; without one the page keeps the app's. */
    title?: string
    /** Address of the page icon. */
    icon?: string
  }
}

/** Each feature brings its own `routes.ts`. */
const features = import.meta.glob<RouteRecordRaw[]>('../*/routes.ts', { eager: true, import: 'default' })

/** Only inside the teacher space. */
export const ownHistory = isEmbedded ? createOwnHistory() : undefined

export const router = createRouter({
  history: ownHistory ?? createWebHashHistory(),
  routes: [...Object.values(features).flat(), { path: '/:path(.*)*', redirect: '/calculator' }],
})

/** Title and icon of the page follow the route, once that is settled: until then the app may still name the page itself. */
export function installRouterGuard(): void {
  router.afterEach(({ meta }) => {
    if (meta.title) document.title = meta.title
    if (meta.icon) setPageIcon(meta.icon)
  })
  // Each page's code comes when the page is opened. On a dead line the teacher stays where they are.
  router.onError((error) => {
    logFailure('open a page', error)
    showToast(useI18n().t('axios.networkError'), 'error')
  })
}

function setPageIcon(address: string): void {
  let link = document.querySelector<HTMLLinkElement>('link[rel*="icon"]')
  if (!link) {
    link = document.createElement('link')
    link.rel = 'icon'
    document.head.append(link)
  }
  link.href = address
}
