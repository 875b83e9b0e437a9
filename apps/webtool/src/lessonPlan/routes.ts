/*
 * Each page is fetched when its route is first visited. Both preview paths show the same
 * component, and `isBesideCourseware` is set only on the second.
 */
import type { RouteRecordRaw } from 'vue-router'

/** Shared plans are read on the page of their link. */
export const loadPreview = () => import('./preview/Preview.vue')

export default [
  { path: '/editor', component: () => import('./editor/EditorPage.vue') },
  { path: '/teachingPlanTemplate', component: () => import('./templates/TeachingPlanTemplate.vue') },
  { path: '/preview', name: 'preview', component: loadPreview },
  { path: '/relevancePreview', name: 'relevancePreview', component: loadPreview, props: { isBesideCourseware: true } },
] satisfies RouteRecordRaw[]
