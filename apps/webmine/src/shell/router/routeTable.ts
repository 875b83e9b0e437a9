import type { RouteComponent, RouteRecordRaw } from 'vue-router'

interface PageMeta {
  title?: string
  background?: string
  /** Stays when another teacher signs in, and deals with that itself; any other page begins anew. */
  outlastsTeacher?: boolean
}

declare module 'vue-router' {
  interface RouteMeta extends PageMeta {}
}

/**
 * A route as features declare it. One without a page and without children waits for its page; the address
 * isn't there until then.
 */
export interface AppRoute {
  path: string
  name: string
  meta?: PageMeta
  redirect?: string | { name: string }
  component?: RouteComponent | (() => Promise<RouteComponent>)
  props?: Record<string, string>
  children?: AppRoute[]
}

/** The routes of all features in the order of their folders. */
export function collectRoutes(): AppRoute[] {
  const modules = import.meta.glob<AppRoute>('../../**/routes.ts', { eager: true, import: 'default' })
  return Object.keys(modules).sort().map((path) => modules[path]!)
}

/** Of two routes with one name the later stands, and the earlier goes with all its children. */
export function buildRouteTable(routes: AppRoute[]): RouteRecordRaw[] {
  const byName = new Map<string, AppRoute>()
  for (const route of routes) {
    byName.delete(route.name)
    byName.set(route.name, route)
  }
  return withPages([...byName.values()])
}

function withPages(routes: AppRoute[]): RouteRecordRaw[] {
  return routes.flatMap((route) => {
    const children = withPages(route.children ?? [])
    return children.length || (!route.children && route.component) ? [{ ...route, children } as RouteRecordRaw] : []
  })
}
