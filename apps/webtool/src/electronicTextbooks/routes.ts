/*
 * Each of the two screens is loaded only when its route is first opened.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/electronicMaterials', component: () => import('./ElectronicMaterials.vue') },
  { path: '/viewElectronicMaterial', name: 'viewElectronicMaterial', component: () => import('./ViewElectronicMaterial.vue') },
] satisfies RouteRecordRaw[]
