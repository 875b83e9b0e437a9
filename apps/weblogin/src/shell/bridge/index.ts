import { AndroidAdapter } from './AndroidAdapter'
import { isAndroidHost, isQtHost, isWindowsHost } from './hosts'
import { QtAdapter } from './QtAdapter'
import { WebAdapter } from './WebAdapter'
import type { WebviewBridge } from './WebviewBridge'
import { WindowsAdapter } from './WindowsAdapter'

const adapters = [
  { isPresent: isWindowsHost, Adapter: WindowsAdapter, name: 'Windows' },
  { isPresent: isAndroidHost, Adapter: AndroidAdapter, name: 'Android' },
  { isPresent: isQtHost, Adapter: QtAdapter, name: 'Qt' },
]

/** The first host that can be wrapped, in the order Windows, Android, Qt; else the plain browser. */
export function createWebviewBridge(): WebviewBridge {
  for (const { isPresent, Adapter, name } of adapters) {
    if (!isPresent()) continue
    try {
      return new Adapter()
    } catch (error) {
      console.error(`Failed to initialize ${name} webview:`, error)
    }
  }
  console.warn('No specific webview bridge (Android/Qt/Windows) detected or instantiated. Using WebAdapter as fallback.')
  return new WebAdapter()
}

/** The page's one way to its host. */
export const webviewBridge = createWebviewBridge()

/** One after the other: on the Qt host both answers arrive on the same signal. */
export async function getHostTokens(): Promise<{ oldToken: string; newToken: string }> {
  const oldToken = await webviewBridge.getToken(1)
  const newToken = await webviewBridge.getToken(0)
  return { oldToken, newToken }
}
