/*
 * Ties two addresses to the simulation screens, each loaded when its route is first opened.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/simulation', component: () => import('./simulation.vue') },
  { path: '/viewSimulation', name: 'viewSimulation', component: () => import('./viewSimulation.vue') },
] satisfies RouteRecordRaw[]
