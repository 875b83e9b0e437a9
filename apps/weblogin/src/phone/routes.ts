import type { RouteRecordRaw } from 'vue-router'

/** What a phone opens that scans the sign-in's QR code. */
export default [
  { path: '/auth/scan-callback-cn', name: 'scanCallbackCn', component: () => import('./ScanCallbackCN.vue') },
  { path: '/auth/scan-callback-en', name: 'scanCallbackEn', component: () => import('./ScanCallbackEN.vue') },
] satisfies RouteRecordRaw[]
