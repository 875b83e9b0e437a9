import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/share',
  name: 'Share',
  redirect: '/share/weixin',
  children: [
    { path: 'weixin', name: 'ShareWeixin', component: () => import('./weixin.vue') },
  ],
} satisfies AppRoute
