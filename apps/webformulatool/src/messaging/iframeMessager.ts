import { discoveryType, isMessage, type Messager } from './Message.ts'

/** Window messages to and from the page that frames this one. Without a frame they go nowhere. */
export const iframeMessager: Messager = {
  getCheckServiceType: () => discoveryType,

  onReceiveMessage(handler) {
    window.addEventListener('message', ({ source, data }) => {
      if (source === window.parent && isMessage(data)) handler(data)
    })
  },

  sendAction(message) {
    // The frame may come from any origin, and learns nothing but the formula.
    if (window.parent !== window) window.parent.postMessage(message, '*')
    return true
  },
}
