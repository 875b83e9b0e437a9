/*
 * Gives the feedback page its path and loads it when visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/feedback', meta: { title: '问题反馈' }, component: () => import('./feedback.vue') },
] satisfies RouteRecordRaw[]
