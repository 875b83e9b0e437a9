/*
 * Redirects "/aiSearch" to its one child page, whose component loads on demand.
 */
import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/aiSearch',
  name: 'AiSearch',
  redirect: '/aiSearch/index',
  children: [
    { path: 'index', name: 'aiSearchIndex', component: () => import('./AiSearchPage.vue') },
  ],
} satisfies AppRoute
