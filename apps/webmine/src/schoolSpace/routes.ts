import type { AppRoute } from '../shell/router/routeTable'

const notice = () => import('./NotJoinedNotice.vue')

export default {
  path: '/school-space',
  name: 'SchoolSpace',
  redirect: { name: 'SchoolSpaceHome' },
  children: [
    { path: 'join', name: 'SchoolSpaceJoin', component: () => import('./SchoolSpaceJoin.vue') },
    { path: 'home', name: 'SchoolSpaceHome', component: () => import('./SchoolSpaceHome.vue') },
    {
      path: 'teach',
      name: 'SchoolSpaceTeach',
      redirect: { name: 'SchoolSpaceCoursePrepareGroup' },
      component: () => import('./SchoolSpaceLayout.vue'),
      children: [
        { path: 'course-prepare-manage', name: 'SchoolSpaceCoursePrepareGroup', meta: { title: '备课组' }, component: notice },
        { path: 'group-prepare-course', name: 'SchoolSpaceGroupPrepareCourse', meta: { title: '集体备课' }, component: notice },
        { path: 'listen-evaluate-course', name: 'SchoolSpaceListenEvaluateCourse', meta: { title: '听课评课' }, component: notice },
        { path: 'group-prepare-resource', name: 'SchoolSpaceGroupPrepareResource', meta: { title: '集备资源' }, component: notice },
        { path: 'teacher-study', name: 'SchoolSpaceTeacherStudy', meta: { title: '教师研修' }, component: notice },
      ],
    },
  ],
} satisfies AppRoute
