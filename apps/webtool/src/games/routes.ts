/*
 * Gives the three matching games their paths; each page is loaded when visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/sportsGame', component: () => import('./index.vue') },
  { path: '/noteLengthGame', component: () => import('./length.vue') },
  { path: '/pitchGame', component: () => import('./pitch.vue') },
] satisfies RouteRecordRaw[]
