/*
 * Checks the route table through a real router with in-memory history, so the matching is
 * vue-router's own. One test takes the features' declared routes with a dummy page in each leaf;
 * the other takes a small table with gaps.
 */
import { expect, it } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { type AppRoute, buildRouteTable, collectRoutes } from './routeTable'

const page = { template: '' }

/** The table as it will be once every screen is there. */
function withAllPages(route: AppRoute): AppRoute {
  // Only leaves get the page, since a leaf without one is dropped, and a parent left with no
  // children goes too.
  return route.children ? { ...route, children: route.children.map(withAllPages) } : { ...route, component: page }
}

function routerOf(routes: AppRoute[]) {
  return createRouter({ history: createMemoryHistory(), routes: buildRouteTable(routes) })
}

it('leads every address to its page', () => {
  const router = routerOf(collectRoutes().map(withAllPages))
  expect(router.hasRoute('CoursewareEdit')).toBe(false)
  expect(router.resolve('/courseware/create').name).toBe('CreateCourseware')
  expect(router.resolve('/webview/course/7/report')).toMatchObject({ name: 'WebviewCourseReport', params: { id: '7' } })
  expect(router.resolve('/teacher-home/teacher-share-resource-pack').meta).toEqual({ title: '共享资源包', background: '#F5F7FA' })
})

it('leaves out what has no page yet', () => {
  const router = routerOf([
    { path: '/space', name: 'Space', children: [{ path: 'home', name: 'SpaceHome', component: page }, { path: 'join', name: 'SpaceJoin' }] },
    { path: '/later', name: 'Later', children: [{ path: 'home', name: 'LaterHome' }] },
  ])
  // Space stays through its one child with a page; Later has no such child and goes as a whole.
  expect(['Space', 'SpaceHome', 'SpaceJoin', 'Later', 'LaterHome'].filter((name) => router.hasRoute(name))).toEqual(['Space', 'SpaceHome'])
})
