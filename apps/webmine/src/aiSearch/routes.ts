import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/aiSearch',
  name: 'AiSearch',
  redirect: '/aiSearch/index',
  component: () => import('../shell/router/RouteLayout.vue'),
  children: [
    { path: 'index', name: 'aiSearchIndex', component: () => import('./AiSearchPage.vue') },
  ],
} satisfies AppRoute
