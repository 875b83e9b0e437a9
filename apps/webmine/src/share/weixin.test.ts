import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { LocaleManager } from '../shell/locale/LocaleManager'
import weixin from './weixin.vue'

const phone = 'Mozilla/5.0 (iPhone) MicroMessenger/8.0'

it.each([
  ['decodes what came encoded twice', 'link=https%253A%252F%252Fschool.example%252Fa', '', 'https://school.example/a', true],
  ['keeps what belongs to the address', 'url=https%3A%2F%2Fschool.example%2F%3Fq%3Da%2526b&link=https://other.example', '', 'https://school.example/?q=a%26b', true],
  ['runs no script', 'url=javascript%3Aalert(1)', '', 'javascript:alert(1)', false],
  ['stays in WeChat', 'href=%20https://school.example/%20', phone, 'https://school.example/', false],
  ['shows what can’t be decoded', 'url=100%25', '', '100%', false],
])('%s', async (_case, query, agent, address, isForwarded) => {
  const replace = vi.spyOn(location, 'replace').mockReturnValue()
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component: weixin }] })
  await router.push(`/?${query}`)
  const page = mount(weixin, { global: { plugins: [router, LocaleManager.getInstance().i18n] } })
  await flushPromises()
  expect(replace.mock.calls).toEqual(isForwarded ? [[address]] : [])
  if (!isForwarded) expect(page.text()).toContain(address)
  expect(page.find('.mask').exists()).toBe(agent === phone)
})
