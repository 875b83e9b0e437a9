/*
 * Checks the calls to the host against stubbed host objects: one that answers through a shared
 * signal, one that never answers, and one that records the names it is given. Each test stubs its
 * global and sets the matching environment before it calls.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { useWebviewStore, WebviewEnv } from '../../shell/host/webviewStore'
import { checkFileIsDownloaded, DriveKind, getFileDownloadUrl, openFile } from './hostFiles'

it('learns of each of two files whether the Qt host has it', async () => {
  const listeners: ((answer: string) => void)[] = []
  vi.stubGlobal('webview_qt', {
    // Every listener hears every answer, so a call that took the first one it heard could return
    // the other file's id.
    checkFileIsDownloaded: (id: string) => void setTimeout(() => listeners.forEach((tell) => tell(id))),
    checkFileIsDownloadedChanged: { connect: (listener: (answer: string) => void) => listeners.push(listener) },
  })
  // The store needs an active Pinia; the next test sets none and goes on with this one.
  setActivePinia(createPinia())
  useWebviewStore().setWebviewEnv(WebviewEnv.QT)
  const ids = ['first', 'second']
  expect(await Promise.all(ids.map((id) => checkFileIsDownloaded(id, '', '')))).toEqual(ids)
})

it('holds nobody up until a host has done all of a download', async () => {
  vi.useFakeTimers()
  // This promise never settles, so only a timer on the page's side can end the call; the fake
  // clock runs it without real waiting.
  vi.stubGlobal('webBrowserObj', { getFileDownloadUrl: () => new Promise(() => {}) })
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  const asked = getFileDownloadUrl(DriveKind.Baidu, '', '', '')
  await vi.runAllTimersAsync()
  await expect(asked).resolves.toBeUndefined()
})

it('lets no name of a file lead the host to another folder', async () => {
  const names: unknown[] = []
  vi.stubGlobal('webBrowserObj', {
    checkFileIsDownloaded: (_id: string, name: string) => names.push(name),
    getFileDownloadUrl: (_drive: string, _address: string, name: string) => names.push(name),
    openFile: (_id: string, name: string) => names.push(name),
  })
  setActivePinia(createPinia())
  useWebviewStore().setWebviewEnv(WebviewEnv.Windows)
  // Separators become underscores while the dots stay, which leaves one plain name. In the other
  // name the slash, colon and question mark are replaced, but the curly quotes are kept.
  const name = '..\\..\\Startup\\run.bat'
  await Promise.all([checkFileIsDownloaded('', name, ''), getFileDownloadUrl(DriveKind.Velmo, '', name, ''), openFile('', '期中 1/2: “答案”?.pdf', '')])
  expect(names).toEqual(['.._.._Startup_run.bat', '.._.._Startup_run.bat', '期中 1_2_ “答案”_.pdf'])
})
