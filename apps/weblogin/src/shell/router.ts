import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'

declare module 'vue-router' {
  interface RouteMeta {
    /** Key of the title's text, or the title itself. */
    title?: string
  }
}

/** Each feature brings its own `routes.ts`; those of the sign-in pages stand below "/auth". */
const features = import.meta.glob<RouteRecordRaw[]>('../*/routes.ts', { eager: true, import: 'default' })

export const router = createRouter({
  history: createWebHashHistory(),
  routes: [
    { path: '/', name: 'Root', redirect: '/auth' },
    { path: '/auth', name: 'auth', redirect: '/auth/login' },
    ...Object.values(features).flat(),
  ],
  scrollBehavior(to, _from, savedPosition) {
    if (savedPosition) return savedPosition
    return to.hash ? { el: to.hash, behavior: 'smooth' } : { left: 0, top: 0 }
  },
})
