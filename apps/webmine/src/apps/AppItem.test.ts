/*
 * Mounts an app's card and plays both its neighbours: the list, which passes new props, and the
 * host, which reports download progress through its callback. One test follows a program from
 * download to start by button text and emitted events. The other presses apps that are viewed or
 * of an unknown kind.
 */
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { eventBus } from '../shell/eventBus'
import { commonCallbacks } from '../shell/host/commonCallbacks'
import { useFileDownloadStore } from '../shell/host/fileDownloadStore'
import AppItem from './AppItem.vue'
import { buttonTextOf, type ListedApp } from './appStates'

/**
 * Type 3 with both flags false makes `actionOf` answer 'download', the first of the three steps.
 * The tests spread this object and never change it.
 */
const recorder: ListedApp = {
  id: '3031',
  applyName: '录屏助手',
  applyType: 3,
  iconPath: '',
  coverPath: '',
  remark: '',
  skipPath: '',
  downloadPath: '/recorder.pkg',
  userType: 1,
  isInstall: false,
  isDownloadOver: false,
}

function showApp(app: ListedApp) {
  const card = mount(AppItem, { props: { app, buttonText: buttonTextOf(app) }, global: { stubs: { 'svg-icon': true } } })
  const button = card.find('.action')
  return { card, button }
}

it('leads a program from its download to its start', async () => {
  setActivePinia(createPinia())
  const finished: string[] = []
  eventBus.on('myApp.downloadOver', (id) => finished.push(id))
  const { card, button } = showApp(recorder)
  // The text is checked before the click, so a wrong state fails ahead of a missing event.
  const press = async (text: string, event: string) => {
    expect(button.text()).toBe(text)
    await button.trigger('click')
    expect(Object.keys(card.emitted())).toContain(event)
  }
  // Stands in for the list: the button text is a prop, so it has to be worked out again with the
  // flags.
  const change = (news: Partial<ListedApp>) => {
    const app = { ...card.props('app'), ...news }
    return card.setProps({ app, buttonText: buttonTextOf(app) })
  }

  await press('Download', 'download')
  useFileDownloadStore().addQueue({ fsId: '3031', progress: 0 })
  // The 0 after 40 must leave '40%' on the button: progress never steps back.
  for (const [progress, shown] of [[40, '40%'], [0, '40%'], [100, '100%']]) {
    commonCallbacks.update_download_progress(JSON.stringify({ fsId: '3031', progress }))
    await card.vm.$nextTick()
    expect(button.text()).toBe(shown)
  }
  // Three reports, one announcement: 40 and 0 don't count as finished.
  expect(finished).toEqual(['3031'])
  await change({ isDownloadOver: true })
  await press('Install', 'install')
  await change({ isInstall: true })
  await press('Open', 'open')

  // Another list with the same app learns of it too.
  showApp(recorder)
  // The store still holds the complete download, so a card mounted later announces it again.
  expect(finished).toEqual(['3031', '3031'])
})

// Kind 9 has no action: its text falls back to 'View', yet a press emits nothing beyond the native
// click.
it.each([[1, 'view'], [2, 'view'], [9, undefined]])('takes a press on an app of kind %i as %s', async (applyType, event) => {
  setActivePinia(createPinia())
  const { card, button } = showApp({ ...recorder, applyType })
  expect(button.text()).toBe('View')
  await button.trigger('click')
  expect(Object.keys(card.emitted()).find((name) => name !== 'click')).toBe(event)
})
