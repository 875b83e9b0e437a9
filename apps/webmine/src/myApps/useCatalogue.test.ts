/*
 * Drives the catalogue with a stubbed httpClient.get through a loaded page, a failed change of
 * category and another try.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { AppCategory } from '../apps/appApi'
import { httpClient } from '../shell/http'
import { useCatalogue } from './useCatalogue'

it('shows no apps of the category before when the chosen one fails', async () => {
  setActivePinia(createPinia())
  vi.spyOn(console, 'error').mockReturnValue()
  const get = vi.spyOn(httpClient, 'get').mockResolvedValueOnce({ data: { records: [{ id: '1', applyType: 1 }], total: 1 } })
  const { apps, isOutdated, hasFailed, reload, chooseCategory, loadNext } = useCatalogue()
  await reload()
  get.mockRejectedValueOnce(new Error('offline'))
  // Left unawaited so that the next line sees the state in between: the old app still listed, but
  // outdated.
  const choice = chooseCategory(AppCategory.CommonWebsite)
  expect([apps.value.length, isOutdated.value]).toEqual([1, true])
  await choice
  expect([apps.value.length, isOutdated.value, hasFailed.value]).toEqual([0, false, true])
  get.mockResolvedValueOnce({ data: { records: [{ id: '2', applyType: 2 }], total: 1 } })
  // The failure left the list at its first page, so loadNext can ask for it again without reload.
  await loadNext()
  expect(apps.value.map(({ id }) => id)).toEqual(['2'])
})
