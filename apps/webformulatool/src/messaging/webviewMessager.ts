import { logFailure } from '@teaching/failure-log'
import { discoveryType, isMessage, type Message, type Messager } from './Message.ts'

/** The page global through which a native host takes and gives messages as JSON text. */
const TOVIN_API = 'tovinExtends'

interface HostExtension {
  sendAction?: (text: string) => void
  callback?: (text: string) => void
}

declare global {
  interface Window {
    [TOVIN_API]?: HostExtension
  }
}

const extension = (window[TOVIN_API] ??= {})

export const webviewMessager: Messager = {
  getCheckServiceType: () => discoveryType,

  onReceiveMessage(handler) {
    extension.callback ??= (text) => {
      const message = readMessage(text)
      if (message) handler(message)
    }
  },

  sendAction(message) {
    if (!extension.sendAction) return false
    extension.sendAction(JSON.stringify(message))
    return true
  },
}

if (!extension.sendAction) watchSendAction()

/** The host may set its function at any time after the page has loaded. */
function watchSendAction(): void {
  let send: HostExtension['sendAction']
  Object.defineProperty(extension, 'sendAction', {
    configurable: true,
    enumerable: true,
    get: () => send,
    set(given: HostExtension['sendAction']) {
      send = given
      webviewMessager.onready?.()
    },
  })
}

function readMessage(text: string): Message | undefined {
  try {
    const message: unknown = JSON.parse(text)
    return isMessage(message) ? message : undefined
  } catch (error) {
    logFailure('read a message of the host', error)
    return undefined
  }
}
