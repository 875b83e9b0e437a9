/*
 * Registers the question bank page, loading its component on demand.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/question-bank', component: () => import('./QuestionBank.vue') },
] satisfies RouteRecordRaw[]
