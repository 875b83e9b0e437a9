import type { AppRoute } from '../../shell/router/routeTable'

/** It fills the window: the resource center's menu is not around it. */
export default {
  path: '/resource-center/share-detail',
  name: 'ResourceCenterPersonalShareDetail',
  component: () => import('./ShareDetail.vue'),
} satisfies AppRoute
