/*
 * Gives each viewer its own path and loads its code on demand.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/dynasties', component: () => import('./DynastyViewer.vue') },
  { path: '/animalCell', component: () => import('./AnimalCellViewer.vue') },
] satisfies RouteRecordRaw[]
