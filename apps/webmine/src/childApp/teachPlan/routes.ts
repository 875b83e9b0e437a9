import type { AppRoute } from '../../shell/router/routeTable'

export default {
  path: '/teach-plan',
  name: 'TeachPlan',
  children: [
    { path: 'edit', name: 'TeachPlanEdit', meta: { title: '教案编辑' } },
    { path: 'create', name: 'TeachPlanCreate', meta: { title: '教案创建' } },
  ],
} satisfies AppRoute
