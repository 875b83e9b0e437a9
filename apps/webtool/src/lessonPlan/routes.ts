import type { RouteRecordRaw } from 'vue-router'

export default [
  { path: '/editor', component: () => import('./editor/EditorPage.vue') },
  { path: '/teachingPlanTemplate', component: () => import('./templates/TeachingPlanTemplate.vue') },
  { path: '/preview', name: 'preview', component: () => import('./preview/Preview.vue') },
  { path: '/relevancePreview', name: 'relevancePreview', component: () => import('./preview/Preview.vue'), props: { isBesideCourseware: true } },
] satisfies RouteRecordRaw[]
