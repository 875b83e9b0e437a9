import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { useWebviewStore, WebviewEnv } from '../../shell/host/webviewStore'
import { checkFileIsDownloaded, DriveKind, getFileDownloadUrl } from './hostFiles'

it('learns of each of two files whether the Qt host has it', async () => {
  const listeners: ((answer: string) => void)[] = []
  vi.stubGlobal('webview_qt', {
    checkFileIsDownloaded: (id: string) => void setTimeout(() => listeners.forEach((tell) => tell(id))),
    checkFileIsDownloadedChanged: { connect: (listener: (answer: string) => void) => listeners.push(listener) },
  })
  setActivePinia(createPinia())
  useWebviewStore().setWebviewEnv(WebviewEnv.QT)
  const ids = ['first', 'second']
  expect(await Promise.all(ids.map((id) => checkFileIsDownloaded(id, '', '')))).toEqual(ids)
})

it('holds nobody up until a host has done all of a download', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('webBrowserObj', { getFileDownloadUrl: () => new Promise(() => {}) })
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  const asked = getFileDownloadUrl(DriveKind.Baidu, '', '', '')
  await vi.runAllTimersAsync()
  await expect(asked).resolves.toBeUndefined()
})
