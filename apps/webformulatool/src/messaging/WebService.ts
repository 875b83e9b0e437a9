import type { Draft, Message, MessageData, Messager } from './Message.ts'

export interface MessageContext extends Message {
  /** Answers the message. */
  end(response: Draft): void
}

type MessageCallback = (data: MessageData, context: MessageContext) => void

export interface MessageListener {
  callback: MessageCallback
  /** Empty for every message of the type. */
  reqId: string
  once: boolean
}

declare global {
  interface Window {
    /** A host or a test may watch the traffic. */
    onWebServiceExecOperation?: (service: WebService, operation: 'sendAction' | 'addListener', detail: unknown) => void
  }
}

/**
 * Sends messages to the page's host or frame, keeps those that can't go out yet, and hands incoming ones to listeners.
 * Who watches the traffic holds this object, too: its methods keep their names, also those without a caller here.
 */
export class WebService {
  private messager!: Messager
  private readonly listeners = new Map<string, MessageListener[]>()
  private services: string[] = []
  private retryQueue: Message[] = []

  constructor({ messager }: { messager: Messager }) {
    this.initMessager(messager)
  }

  private initMessager(messager: Messager): void {
    this.messager = messager
    messager.onReceiveMessage((message) => this.handleReceiveMessage(message))
    messager.onready = () => this.startRetryRequest()
    void this.fetchServices()
  }

  /** Gives the message as it was sent. */
  send({ type, headers, data = {} }: Draft): Message | undefined {
    if (!type) {
      console.error('type is not supplied')
      return undefined
    }
    const message = { type, headers: { ...headers, reqId: headers?.reqId || crypto.randomUUID() }, data }
    if (this.messager.sendAction(message)) {
      window.onWebServiceExecOperation?.(this, 'sendAction', message)
      console.log('[webService]send action', message)
    } else {
      this.retryQueue.push(message)
      console.log('[webservice]client is not ready, request wait for sending', message)
    }
    return message
  }

  /** Waits for the reply as long as it takes. */
  async request(draft: Draft): Promise<MessageData> {
    const message = this.send(draft)
    if (!message) throw new Error('type is not supplied')
    // Not before the sending: where the page hears its own messages, it would take the request for the reply.
    return new Promise((resolve) => {
      this.on(message.type, { callback: resolve, reqId: message.headers.reqId, once: true })
    })
  }

  on(type: string, listener: MessageCallback | MessageListener): void {
    const messageListener = typeof listener === 'function' ? { callback: listener, reqId: '', once: false } : listener
    this.listeners.set(type, [...(this.listeners.get(type) ?? []), messageListener])
    window.onWebServiceExecOperation?.(this, 'addListener', { type, messageListener })
  }

  off(type: string, listener?: MessageCallback | Pick<MessageListener, 'callback' | 'reqId'>): void {
    const { callback, reqId } = typeof listener === 'function' ? { callback: listener, reqId: '' } : (listener ?? {})
    const isLeft = (each: MessageListener) => each.callback !== callback && !(reqId && each.reqId === reqId)
    this.listeners.set(type, listener ? (this.listeners.get(type) ?? []).filter(isLeft) : [])
  }

  removeAllListeners(): void {
    this.listeners.clear()
  }

  checkServiceAvailable(type: string): boolean {
    return this.services.includes(type)
  }

  /** Asks the peer which message types it serves. */
  async fetchServices(): Promise<string[]> {
    const reply = await this.request({ type: this.messager.getCheckServiceType() })
    const functions = (reply as { data?: { body?: { functions?: unknown } } }).data?.body?.functions
    if (Array.isArray(functions)) this.services = functions
    return this.services
  }

  startRetryRequest(): void {
    for (const message of this.retryQueue.splice(0)) this.send(message)
  }

  handleReceiveMessage(message: Message): void {
    console.log('[webService]receive message', message)
    const { type, headers, data = {} } = message
    const listeners = this.listeners.get(type)
    if (!listeners) return
    const context = {
      ...message,
      end: (response: Draft) => void this.send({ ...response, type, headers: { ...response.headers, reqId: headers.reqId } }),
    }
    const isMeant = ({ reqId }: MessageListener) => !reqId || reqId === headers.reqId
    const meant = listeners.filter(isMeant)
    this.listeners.set(type, listeners.filter((listener) => !(listener.once && isMeant(listener))))
    for (const once of [true, false]) {
      for (const listener of meant) if (listener.once === once) listener.callback(data, context)
    }
  }
}
