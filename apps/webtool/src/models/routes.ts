/*
 * The model picker and the page of one model, each loaded on demand.
 */
import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/3dMaterial', component: () => import('./ModelPicker.vue') },
  { path: '/3dMaterial/detail/:typeId/:id', name: '3dMaterialDetail', component: () => import('./Detail.vue') },
] satisfies RouteRecordRaw[]
