/*
 * Declares the courseware route: the bare path redirects to the creation page, which loads when
 * first visited.
 */
import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/courseware',
  name: 'Courseware',
  redirect: { name: 'CreateCourseware' },
  children: [
    { path: 'create', name: 'CreateCourseware', component: () => import('./CreateCourseware.vue') },
  ],
} satisfies AppRoute
