/*
 * Checks that companion pages open at the configured address, and that without one a toast appears
 * in place of a window.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { settings } from '../shell/settings'
import { openQuestionReview, openResourceDetail } from './openCompanionApp'

const toasts: string[] = []
vi.mock('../ui/useToast', () => ({ useToast: () => ({ warning: (text: string) => toasts.push(text) }) }))

it('opens pages of companion apps, and tells when the deployment has none', async () => {
  setActivePinia(createPinia())
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  // Both addresses are empty, so each of the two calls ends in a toast.
  Object.assign(settings, { exerciseAppOrigin: '', resourceSiteUrl: '' })
  await openQuestionReview({ id: 2 })
  await openResourceDetail({ resourceId: 2 })
  expect([open.mock.calls, toasts.length]).toEqual([[], 2])
  settings.exerciseAppOrigin = 'https://exercises.test'
  await openQuestionReview({ resourceId: 7, id: 2 })
  // `resourceId` goes before `id`, hence 7 and not 2.
  expect(open.mock.calls.map(([address]) => address)).toEqual(['https://exercises.test/question-review/7'])
})
