/*
 * Checks that a new token in the user store triggers the caller's own click handler without a
 * press.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { nextTick } from 'vue'
import { useUserStoreWithOut } from '../shell/stores/user'
import TryAgain from './TryAgain.vue'

it('tries by itself once somebody has signed in', async () => {
  const user = useUserStoreWithOut()
  const load = vi.fn()
  mount(TryAgain, { attrs: { onClick: load }, global: { stubs: ['SvgIcon'] } })
  user.setToken('next')
  await nextTick()
  expect(load).toHaveBeenCalledOnce()
  // Signing out changes the token too, but must not load again.
  user.setToken('')
  await nextTick()
  expect(load).toHaveBeenCalledOnce()
})
