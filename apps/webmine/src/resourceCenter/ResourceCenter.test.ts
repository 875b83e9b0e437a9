/*
 * Mounts the resource center on an in-memory router and checks the texts of its menu buttons, the
 * marked entry and the badge of shared resources. Every test starts through `openAt`, which waits
 * for the navigation before mounting, so the open route is known from the first rendering. With
 * only three routes registered, the menu is expected to shrink to the entries that lead to them.
 */
import { mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { expect, it } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { eventBus } from '../shell/eventBus'
import ResourceCenter from './ResourceCenter.vue'

const page = { render: () => null }

async function openAt(name: string) {
  const names = ['ResourceCenterPlatform', 'ResourceCenterPersonalCloudSpace', 'ResourceCenterPersonalShare']
  const router = createRouter({ history: createMemoryHistory(), routes: names.map((route) => ({ path: `/${route}`, name: route, component: page })) })
  await router.push({ name })
  const center = mount(ResourceCenter, { global: { plugins: [createPinia(), router], stubs: { 'svg-icon': true } } })
  // The `!` only quiets the type checker: where no button begins with the text the result is
  // undefined, and the closed group is checked by just that.
  return { center, router, entry: (text: string) => center.findAll('button').find((button) => button.text().startsWith(text))! }
}

it('offers the pages that are there, and marks the open one inside its group', async () => {
  const { center, router, entry } = await openAt('ResourceCenterPersonalShare')
  expect(center.findAll('button').map((button) => button.text())).toEqual(['Zumbra云资源', '我的资源', '全部文件', '分享给我的'])
  expect(center.get('[aria-current]').text()).toBe('分享给我的')
  await entry('我的资源').trigger('mousedown', { button: 0 })
  expect(entry('全部文件')).toBeUndefined()
  await entry('Zumbra').trigger('mousedown', { button: 0 })
  // Navigation ends asynchronously, so the route is polled instead of read once.
  await expect.poll(() => router.currentRoute.value.name).toBe('ResourceCenterPlatform')
})

// The rows are the edges of the badge: 0 shows none, 99 is still written out, 100 becomes "99+".
it.each([[0, ''], [99, '99'], [100, '99+']])('counts %i shared resources as "%s"', async (count, badge) => {
  const { center, entry } = await openAt('ResourceCenterPersonalShare')
  eventBus.emit('share.count', count)
  await center.vm.$nextTick()
  expect(entry('分享给我的').text()).toBe(`分享给我的${badge}`)
})
