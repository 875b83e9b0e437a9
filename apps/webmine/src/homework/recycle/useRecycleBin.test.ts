/*
 * Checks that pressing a row again while its restore is pending sends no second request, and that
 * other rows aren't held up.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { restore } from './recycleApi'
import { useRecycleBin } from './useRecycleBin'

// `restore` never settles here, so the ids stay marked and the third press, 1 again, has to be
// dropped.
vi.mock('./recycleApi', () => ({ recycleList: async () => ({}), restore: vi.fn(() => new Promise(() => {})) }))

it('restores what is pressed while another is on its way, but nothing twice', () => {
  setActivePinia(createPinia())
  const { restoreResource } = effectScope().run(useRecycleBin)!
  for (const id of [1, 2, 1]) void restoreResource({ id, isFolder: 0, resourceType: 1, resourceName: '', remainingDays: 1, willBeDeleted: false })
  expect(vi.mocked(restore).mock.calls).toEqual([[[1]], [[2]]])
})
