/*
 * Declares the homework pages, both loaded on first visit; the bare path redirects to the index.
 */
import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/homework',
  name: 'Homework',
  redirect: '/homework/index',
  children: [
    { path: 'index', name: 'homeworkIndex', component: () => import('./HomeworkPage.vue') },
    { path: 'recycle', name: 'Recycle', component: () => import('./recycle/ResourceRecycleBin.vue') },
  ],
} satisfies AppRoute
