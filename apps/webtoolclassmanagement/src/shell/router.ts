import { createRouter, createWebHashHistory } from 'vue-router'
import { classStudentRoute } from '../classStudent/routes'
import { musicalRoute } from '../musical/routes'
import { smartCountRoute } from '../smartCount/routes'
import { studentNamedRoute } from '../studentNamed/routes'

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    { path: '/', redirect: '/tovin/classManagement' },
    {
      path: '/tovin/classManagement',
      name: 'classManagement',
      redirect: '/tovin/classManagement/classStudent',
      component: () => import('../layout/ClassManagementLayout.vue'),
      children: [classStudentRoute, musicalRoute, studentNamedRoute, smartCountRoute],
    },
    { path: '/:path(.*)*', name: '*', component: () => import('../layout/NotFoundLayout.vue') },
  ],
})
