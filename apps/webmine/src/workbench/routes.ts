import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/workbench',
  name: 'Workbench',
  redirect: '/workbench/index',
  children: [
    { path: 'index', name: 'workbenchIndex' },
    { path: 'myApp', name: 'myApp' },
  ],
} satisfies AppRoute
