import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/auth/login', name: 'Login', component: () => import('./Login.vue') },
] satisfies RouteRecordRaw[]
