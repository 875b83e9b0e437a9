/*
 * Declares the homepage routes: a layout with the list of packs and the page of a single pack as
 * its children. The bare parent path redirects to the list, so the layout doesn't open without a
 * child.
 */
import type { AppRoute } from '../shell/router/routeTable'
import { behindFrame } from '../ui/loadLater'

export default {
  path: '/teacher-home',
  name: 'TeacherHome',
  meta: { title: '教师主页', background: '#F5F7FA' },
  redirect: { name: 'TeacherShareResourcePack' },
  component: () => import('./TeacherHomeLayout.vue'),
  children: [
    {
      path: 'teacher-share-resource-pack',
      name: 'TeacherShareResourcePack',
      meta: { title: '共享资源包' },
      component: behindFrame(() => import('./packs/ShareResourcePack.vue')),
    },
    {
      path: 'teacher-share-resource-pack-detail',
      name: 'TeacherShareResourcePackDetail',
      meta: { title: '共享资源包' },
      component: behindFrame(() => import('./packDetail/ShareResourcePackDetail.vue')),
    },
  ],
} satisfies AppRoute
