import { discoveryType, isMessage, type Message, type Messager } from './Message.ts'

const eventName = 'documentMessage'

/** Events on the page's own document, for a script that shares it. The page hears its own messages too. */
export class DocumentMessager implements Messager {
  getCheckServiceType(): string {
    return discoveryType
  }

  onReceiveMessage(handler: (message: Message) => void): void {
    document.addEventListener(eventName, (event) => {
      const { detail } = event as CustomEvent<unknown>
      if (isMessage(detail)) handler(detail)
    })
  }

  sendAction(message: Message): boolean {
    document.dispatchEvent(new CustomEvent(eventName, { detail: message }))
    return true
  }
}
