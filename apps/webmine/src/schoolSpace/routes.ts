import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/school-space',
  name: 'SchoolSpace',
  redirect: { name: 'SchoolSpaceHome' },
  children: [
    { path: 'join', name: 'SchoolSpaceJoin' },
    { path: 'home', name: 'SchoolSpaceHome' },
    {
      path: 'teach',
      name: 'SchoolSpaceTeach',
      redirect: { name: 'SchoolSpaceCoursePrepareGroup' },
      children: [
        { path: 'course-prepare-manage', name: 'SchoolSpaceCoursePrepareGroup', meta: { title: '备课组' } },
        { path: 'group-prepare-course', name: 'SchoolSpaceGroupPrepareCourse', meta: { title: '集体备课' } },
        { path: 'listen-evaluate-course', name: 'SchoolSpaceListenEvaluateCourse', meta: { title: '听课评课' } },
        { path: 'group-prepare-resource', name: 'SchoolSpaceGroupPrepareResource', meta: { title: '集备资源' } },
        { path: 'teacher-study', name: 'SchoolSpaceTeacherStudy', meta: { title: '教师研修' } },
      ],
    },
  ],
} satisfies AppRoute
