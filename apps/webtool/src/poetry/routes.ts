/*
 * Registers the poetry page, loading its component on first visit.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/ancientPoetry', component: () => import('./AncientPoetry.vue') },
] satisfies RouteRecordRaw[]
