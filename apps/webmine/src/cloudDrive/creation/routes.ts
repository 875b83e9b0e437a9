/*
 * Sends /creation on to its home page by name, and loads that on demand.
 */
import type { AppRoute } from '../../shell/router/routeTable'

export default {
  path: '/creation',
  name: 'Creation',
  redirect: { name: 'CreationHome' },
  children: [
    { path: 'home', name: 'CreationHome', component: () => import('./CreationHome.vue') },
  ],
} satisfies AppRoute
