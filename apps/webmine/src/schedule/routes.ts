import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/schedule',
  name: 'Schedule',
  meta: { title: '课表' },
  redirect: '/schedule/my-schedule',
  component: () => import('./TimetableLayout.vue'),
  children: [
    { path: 'my-schedule', name: 'MySchedule', meta: { title: '我的课表' }, component: () => import('./MySchedule.vue') },
    { path: 'class-schedule', name: 'ClassSchedule', meta: { title: '班级课表' }, component: () => import('./ClassSchedule.vue') },
  ],
} satisfies AppRoute
