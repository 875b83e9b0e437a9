/*
 * Presses resources of several kinds through openCreation and compares what comes out: the name of
 * a page shown over the event bus, or the text of a warning. Both land in plain arrays, so a case
 * passes only with exactly one answer.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { eventBus } from '../../shell/eventBus'
import { useWebviewStore, WebviewEnv } from '../../shell/host/webviewStore'
import type { NewestResource } from '../scheduleApi'
import { openCreation } from './openCreation'

const toasts: string[] = []
// Vitest hoists this call above the imports; the factory may still name toasts, as it is read only
// when a warning comes.
vi.mock('../../ui/useToast', () => ({ useToast: () => ({ warning: (text: string) => toasts.push(text) }) }))

const resource: NewestResource = { id: '7', parentId: '0', resourceName: '春游', folder: '0', resourceType: 0, quoteType: 7, filePath: '', fileSize: 0 }

it.each([
  ['a folder', { folder: '1' }, 'ResourceCenterPersonalCloudSpace'],
  ['a lesson plan', { resourceType: 8 }, 'TeachPlanEdit'],
  ['an exercise', { resourceType: 2 }, 'This cannot be opened on this device yet'],
  ['a lost file', {}, '文件已损坏，请重新上传'],
  ['old courseware', { filePath: '/a/lesson.QLMF' }, 'QLMF format courseware not supported'],
])('answers a press on %s in a host without windows', (_kind, change, answer) => {
  setActivePinia(createPinia())
  useWebviewStore().webviewEnv = WebviewEnv.Android
  toasts.length = 0
  const pages: string[] = []
  const notePage = ({ name }: { name: string }) => pages.push(name)
  eventBus.on('app.showPage', notePage)
  openCreation({ ...resource, ...change })
  // Taken off before the check, so that a failed expectation leaves no listener to the next case.
  eventBus.off('app.showPage', notePage)
  expect([...pages, ...toasts]).toEqual([answer])
})

it('takes a double press on a file for one', () => {
  setActivePinia(createPinia())
  toasts.length = 0
  // Presses are told apart by path, so this one differs from those in the table.
  for (let press = 0; press < 2; press++) openCreation({ ...resource, filePath: '/a/twice.qlmf' })
  expect(toasts).toHaveLength(1)
})
