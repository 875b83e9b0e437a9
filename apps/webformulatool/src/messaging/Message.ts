export type MessageData = Record<string, unknown>

/** What the page and its host or frame exchange. A reply has the type and the `reqId` of its request. */
export interface Message {
  type: string
  headers: { reqId: string }
  data: MessageData
}

/** A message before the service has filled in what it lacks. */
export interface Draft {
  type?: string
  headers?: { reqId?: string }
  data?: MessageData
}

/** Carries messages to and from whoever shows the page. */
export interface Messager {
  /** The type of the request that asks for the peer's services. */
  getCheckServiceType(): string
  onReceiveMessage(handler: (message: Message) => void): void
  /** False when nothing can be sent yet; `onready` is called when that changes. */
  sendAction(message: Message): boolean
  onready?: () => void
}

export const discoveryType = 'common.requestFunctions'

export function isMessage(value: unknown): value is Message {
  return typeof value === 'object' && value !== null && Boolean((value as Partial<Message>).headers)
}
