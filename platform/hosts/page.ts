import { installAndroidHost } from './androidHost.ts'
import { prepareFeatures, tellFeatures } from './calls.ts'
import { HostPage } from './HostPage.ts'
import { installQtHost } from './qtHost.ts'
import type { HostKind, HostState } from './types.ts'
import { installWindowsHost } from './windowsHost.ts'

const prefixes: Record<HostKind, string> = {
  Windows: 'webBrowserObj',
  QT: 'webview_qt',
  Android: 'webview_android',
  Browser: '',
}

/** The first script of every page that the platform serves: it makes the page's host before the app looks for one. */
const { kind, app, state } = JSON.parse(document.currentScript!.dataset.host!) as { kind: HostKind; app: string; state: HostState }
const host = new HostPage(kind, app, state, prefixes[kind])
prepareFeatures(host)
host.onStateChange = (change) => tellFeatures(host, change)
if (kind === 'Windows') installWindowsHost(host)
if (kind === 'QT') installQtHost(host)
if (kind === 'Android') installAndroidHost(host)
