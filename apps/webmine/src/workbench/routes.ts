/*
 * Routes of the workbench: its bare path redirects to the index, and both pages load only when
 * visited.
 */
import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/workbench',
  name: 'Workbench',
  redirect: '/workbench/index',
  children: [
    { path: 'index', name: 'workbenchIndex', component: () => import('./WorkbenchPage.vue') },
    { path: 'myApp', name: 'myApp', component: () => import('../myApps/MyAppPage.vue') },
  ],
} satisfies AppRoute
