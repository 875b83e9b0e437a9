/*
 * Adds the student page as a child route, loaded through behindFrame.
 */
import type { RouteRecordRaw } from 'vue-router'
import { behindFrame } from '../ui/loadLater'

export default {
  path: 'classStudent',
  name: 'classStudent',
  component: behindFrame(() => import('./ClassStudent.vue')),
} satisfies RouteRecordRaw
