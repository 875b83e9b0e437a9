/*
 * Maps the share addresses to their pages, each imported when its route is first visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/share', component: () => import('./shareCourseWare.vue') },
  { path: '/openCourseWare', name: 'OpenCourseWare', component: () => import('./OpenCourseWare.vue') },
  { path: '/playCourseWare', name: 'PlayCourseWare', component: () => import('./player/PlayCourseWare.vue') },
] satisfies RouteRecordRaw[]
