import { hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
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

/** The teacher chooses a file; a language and USB drives that are named late still show. */
const mayTakeLonger = new Set<PropertyKey>(['openLocalFile', 'getLanguage', 'getUsbList'] satisfies (keyof WebviewBridge)[])

/** The page's bridge to its host. Each call ends in time, if need be without an answer. */
export function createWebviewBridge(): WebviewBridge {
  return new Proxy(createAdapter(), {
    get(adapter, name) {
      const operation: unknown = Reflect.get(adapter, name)
      if (typeof operation !== 'function') return operation
      const call = operation.bind(adapter) as (...args: unknown[]) => unknown
      return mayTakeLonger.has(name) ? call : (...args: unknown[]) => inTime(call(...args), hostAnswerLimitMs)
    },
  })
}

/** The first host that can be wrapped, in the order Windows, Android, Qt; else the plain browser. */
function createAdapter(): WebviewBridge {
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
  const oldToken = await webviewBridge.getToken(1) ?? ''
  const newToken = await webviewBridge.getToken(0) ?? ''
  return { oldToken, newToken }
}
