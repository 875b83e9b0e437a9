/*
 * Mounts the workbench button on a faked Windows host and checks whether it renders, once for each
 * answer the host may give. Only a text that parses to a false value hides it; no answer, or one
 * that isn't JSON, leaves it shown.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { useWebviewStore, WebviewEnv } from '../shell/host/webviewStore'
import WorkbenchButton from './WorkbenchButton.vue'

it.each([['false', false], ['0', false], ['true', true], [undefined, true], ['not sure', true]])(
  'shows the way to the workbench when the host says %s: %s',
  async (answer, isShown) => {
    vi.stubGlobal('webBrowserObj', { getShowWorkbench: () => answer })
    const pinia = createPinia()
    // The store is set before mounting, so it needs this same pinia active.
    setActivePinia(pinia)
    useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
    const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component: WorkbenchButton }] })
    const button = mount(WorkbenchButton, { global: { plugins: [pinia, router], stubs: { 'svg-icon': true } } })
    await flushPromises()
    expect(button.find('button').exists()).toBe(isShown)
  },
)
