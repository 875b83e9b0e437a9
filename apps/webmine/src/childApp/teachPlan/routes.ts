/*
 * Groups the edit and create pages of a plan under one parent, which carries `outlastsTeacher`
 * once for both.
 */
import type { AppRoute } from '../../shell/router/routeTable'

export default {
  path: '/teach-plan',
  name: 'TeachPlan',
  meta: { outlastsTeacher: true },
  children: [
    { path: 'edit', name: 'TeachPlanEdit', meta: { title: '教案编辑' }, component: () => import('./TeachPlanEdit.vue') },
    { path: 'create', name: 'TeachPlanCreate', meta: { title: '教案创建' }, component: () => import('./TeachPlanCreate.vue') },
  ],
} satisfies AppRoute
