import type { AppRoute } from '../../shell/router/routeTable'

const notice = () => import('../NotJoinedNotice.vue')

export default {
  path: '/teacher-space',
  name: 'TeacherSpace',
  meta: { title: '教师空间' },
  redirect: { name: 'TeacherSpaceTeachPlan' },
  component: () => import('./TeacherSpaceLayout.vue'),
  children: [
    { path: 'teach-plan', name: 'TeacherSpaceTeachPlan', meta: { title: '教学计划' }, component: notice },
    { path: 'listen-evaluate-course', name: 'TeacherSpaceListenEvaluateCourse', meta: { title: '听课评课' }, component: notice },
    { path: 'career-outcomes', name: 'TeacherSpaceCareerOutcomes', meta: { title: '专业发展' }, component: notice },
  ],
} satisfies AppRoute
