import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'

/** Each feature brings its own `routes.ts`. */
const features = import.meta.glob<RouteRecordRaw>('../*/routes.ts', { eager: true, import: 'default' })

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    { path: '/', redirect: '/tovin/classManagement' },
    {
      path: '/tovin/classManagement',
      name: 'classManagement',
      redirect: '/tovin/classManagement/classStudent',
      component: () => import('../layout/ClassManagementLayout.vue'),
      children: Object.values(features),
    },
    { path: '/:path(.*)*', name: '*', component: () => import('../layout/NotFoundLayout.vue') },
  ],
})
