import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/teacher-space',
  name: 'TeacherSpace',
  meta: { title: '教师空间' },
  redirect: { name: 'TeacherSpaceTeachPlan' },
  children: [
    { path: 'teach-plan', name: 'TeacherSpaceTeachPlan', meta: { title: '教学计划' } },
    { path: 'listen-evaluate-course', name: 'TeacherSpaceListenEvaluateCourse', meta: { title: '听课评课' } },
    { path: 'career-outcomes', name: 'TeacherSpaceCareerOutcomes', meta: { title: '专业发展' } },
  ],
} satisfies AppRoute
