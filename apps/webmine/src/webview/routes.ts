/*
 * Puts the course pages under one parent component. The course route has no component of its own:
 * course/7 redirects by name to the teaching class page, and the id 7 carries over into that path.
 */
import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/webview',
  name: 'Webview',
  component: () => import('./WebviewLayout.vue'),
  children: [
    {
      path: 'course/:id',
      name: 'WebviewCourse',
      redirect: { name: 'WebviewCourseTeachingClass' },
      children: [
        { path: 'teaching-class', name: 'WebviewCourseTeachingClass', component: () => import('./teachingClass/TeachingClassPage.vue') },
        { path: 'management', name: 'WebviewCourseManagement', component: () => import('./management/CourseManagement.vue') },
        { path: 'report', name: 'WebviewCourseReport', component: () => import('./report/CourseReport.vue') },
      ],
    },
  ],
} satisfies AppRoute
