/*
 * Names the edit and create addresses below /courseware and gives each its title.
 */
import type { AppRoute } from '../../shell/router/routeTable'

export default {
  path: '/courseware',
  name: 'Courseware',
  children: [
    { path: 'edit', name: 'CoursewareEdit', meta: { title: '课件编辑' } },
    { path: 'create', name: 'CoursewareCreate', meta: { title: '课件创建' } },
  ],
} satisfies AppRoute
