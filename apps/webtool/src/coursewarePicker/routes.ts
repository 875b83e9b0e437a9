/*
 * Maps each picker path to a page whose code loads on first visit; only `/view-course-elect` can
 * also be reached by route name.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/courseware', component: () => import('./CoursewarePicker.vue') },
  { path: '/view-course-elect', name: 'view-course-elect', component: () => import('./ViewElectronicMaterial.vue') },
  { path: '/course', component: () => import('./course.vue') },
  { path: '/previewFile', component: () => import('./previewFile.vue') },
] satisfies RouteRecordRaw[]
