/*
 * Declares the `musical` route, whose component is loaded on first visit.
 */
import type { RouteRecordRaw } from 'vue-router'

export default {
  path: 'musical',
  name: 'musical',
  component: () => import('./Musical.vue'),
} satisfies RouteRecordRaw
