import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/auth/login', name: 'Login', component: () => import('./Login.vue') },
  // Hosts open these two where nobody is signed in yet.
  { path: '/auth/notLogin', name: 'notLogin', component: () => import('./notSignedIn/NotLogin.vue') },
  { path: '/auth/notInterLogin', name: 'notInterLogin', component: () => import('./notSignedIn/NotInterLogin.vue') },
] satisfies RouteRecordRaw[]
