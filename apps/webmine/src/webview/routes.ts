import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/webview',
  name: 'Webview',
  children: [
    {
      path: 'course/:id',
      name: 'WebviewCourse',
      redirect: { name: 'WebviewCourseTeachingClass' },
      children: [
        { path: 'teaching-class', name: 'WebviewCourseTeachingClass' },
        { path: 'management', name: 'WebviewCourseManagement' },
        { path: 'report', name: 'WebviewCourseReport' },
      ],
    },
  ],
} satisfies AppRoute
