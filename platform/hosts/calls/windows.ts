import { defineHostFeature } from '../calls.ts'
import type { HostPage } from '../HostPage.ts'

/** The host's language, and the windows that it keeps for its pages, with their insert button. */
const language = (host: HostPage) => host.state.language
const closeWindow = (host: HostPage) => host.closeWindow()
const hideWindow = (host: HostPage) => host.hideWindow()
const openWindow = (host: HostPage, address: string, mode = 0) => host.openWindow(address, mode === 1)

export default defineHostFeature({
  calls: {
    // The Qt host has the method, but a channel's method answers nothing.
    getLanguage: language,
    GetCefLanguage: { run: language, kinds: ['Windows'] },
    closeWindow,
    CloseWindow: closeWindow,
    closePop: closeWindow,
    hideWindow,
    HideWindow: hideWindow,
    isShowInsertButton: (host, shown: 'true' | 'false') => host.showInsertButton(shown === 'true'),
    openNewPage: openWindow,
    OpenWindow: { run: openWindow, kinds: ['QT'] },
    // The device's own browser, which the board shows as one more window.
    OpenSystemBrowser: { run: (host, address: string) => host.openWindow(address), kinds: ['Windows'] },
    OpenWebPage: { run: openWindow, kinds: ['Windows', 'QT'] },
  },
})
