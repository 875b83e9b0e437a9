/*
 * Maps two paths to their pages, each imported only when its route is visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/physicalMap', component: () => import('./circuit/PhysicalMap.vue') },
  { path: '/chemicalFormula', component: () => import('./chemistry/ChemicalFormula.vue') },
] satisfies RouteRecordRaw[]
