import { createPageHistory } from '@teaching/page-history'
import { createRouter, type RouteRecordRaw } from 'vue-router'
import { tellFailedPages } from '../ui/loadLater'
import { createOwnHistory } from './ownHistory'
import { isEmbedded } from './surroundings'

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
  history: ownHistory ?? createPageHistory(),
  routes: [...Object.values(features).flat(), { path: '/:path(.*)*', redirect: '/calculator' }],
})

/** Title and icon of the page follow the route, once that is settled: until then the app may still name the page itself. */
export function installRouterGuard(): void {
  router.afterEach(({ meta }) => {
    if (meta.title) document.title = meta.title
    if (meta.icon) setPageIcon(meta.icon)
  })
  tellFailedPages(router)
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
