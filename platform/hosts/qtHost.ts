/*
 * Plays the host's end of a Qt web channel. The page sends JSON text to the transport; the reply
 * to `init` describes `CoreId`, and the list positions in it are the numbers that later signal and
 * property messages use. A method call gets an empty reply first, then its result as a signal if
 * the page is connected to it. Changes of state go out as property updates. `readyObject` offers
 * the same operations without any messages.
 */
import { operationsOf, qtProperties } from './calls.ts'
import type { HostPage } from './HostPage.ts'

/** Message types of the published web-channel protocol. */
const init = 3
const invokeMethod = 6
const connectToSignal = 7
const disconnectFromSignal = 8
const response = 10
const signal = 1
const propertyUpdate = 2

interface ChannelMessage {
  type: number
  id?: number
  method?: string | number
  signal?: number
  args?: unknown[]
}

/**
 * The Qt host: one object `CoreId` over a web channel. Its methods answer nothing; results come as signals.
 * The sign-in app opens no channel, so its windows get the object ready-made as `webview_qt`.
 */
export function installQtHost(host: HostPage): void {
  const transport = new QtTransport(host)
  // The handler set before this one is kept and runs first; replacing it outright would cut off
  // the features that listen for changes.
  const { onStateChange } = host
  host.onStateChange = (change) => {
    onStateChange?.(change)
    transport.tellProperties()
  }
  Object.assign(window, { qt: { webChannelTransport: transport } })
  if (host.app === 'weblogin') Object.assign(window, { webview_qt: readyObject(host) })
}

class QtTransport {
  onmessage: ((message: { data: string }) => void) | undefined
  readonly #operations
  readonly #signals: string[]
  readonly #connected = new Set<number>()
  /**
   * JSON text of the properties as last sent; empty until the page has sent `init`.
   */
  #told = ''

  constructor(readonly host: HostPage) {
    this.#operations = operationsOf(host)
    // Operations without a signal drop out here, so a signal's number differs from its method's
    // number.
    this.#signals = this.#operations.flatMap(({ signal: name }) => name ?? [])
  }

  send(text: string): void {
    const message = JSON.parse(text) as ChannelMessage
    if (message.type === init) this.#reply(message, { CoreId: this.#describe() })
    if (message.type === connectToSignal) this.#connected.add(message.signal!)
    if (message.type === disconnectFromSignal) this.#connected.delete(message.signal!)
    if (message.type === invokeMethod) {
      this.#reply(message, null)
      this.#invoke(String(message.method), message.args ?? [])
    }
  }

  /** The page's object keeps its properties current. */
  tellProperties(): void {
    // Spreading the list keys the values by position, `['a', 'b']` becoming `{0: 'a', 1: 'b'}`,
    // which matches the numbers given in `#describe`.
    const properties = { ...Object.values(qtProperties(this.host)) }
    const told = JSON.stringify(properties)
    // Nothing goes out before `init`, nor when the values are the same as last time.
    if (!this.#told || told === this.#told) return
    this.#told = told
    this.#deliver({ type: propertyUpdate, data: [{ object: 'CoreId', signals: {}, properties }] })
  }

  #describe() {
    const properties = Object.entries(qtProperties(this.host))
    this.#told = JSON.stringify({ ...properties.map(([, value]) => value) })
    return {
      methods: this.#operations.map(({ name }, index) => [name, index]),
      signals: this.#signals.map((name, index) => [name, index]),
      properties: properties.map(([name, value], index) => [index, name, [1, 1000 + index], value]),
      enums: {},
    }
  }

  #invoke(name: string, args: unknown[]): void {
    const operation = this.#operations.find((candidate) => candidate.name === name)
    const answer = operation?.call(args)
    // Comes before the signal, so a page that hears the answer already has the properties that the
    // call changed.
    this.tellProperties()
    const index = this.#signals.indexOf(operation?.signal ?? '')
    if (index < 0) return
    setTimeout(() => {
      // Checked when the delay is over: a page that connects meanwhile still hears the answer, one
      // that disconnects doesn't.
      if (this.#connected.has(index)) this.#deliver({ type: signal, object: 'CoreId', signal: index, args: [answer] })
    }, this.host.state.answerDelayMs)
  }

  #reply(message: ChannelMessage, data: unknown): void {
    this.#deliver({ type: response, id: message.id, data })
  }

  #deliver(message: object): void {
    // A task of its own, so `onmessage` never runs inside the page's own `send`.
    setTimeout(() => this.onmessage?.({ data: JSON.stringify(message) }), 0)
  }
}

function readyObject(host: HostPage): Record<string, unknown> {
  const object: Record<string, unknown> = {}
  for (const { name, signal: answersBySignal, call } of operationsOf(host)) {
    const listeners = new Set<(value: unknown) => void>()
    object[name] = (...args: unknown[]) => {
      const answer = call(args)
      // The call itself has run at once; only its answer waits, and it reaches the listeners
      // connected by then.
      if (answersBySignal) setTimeout(() => listeners.forEach((listener) => listener(answer)), host.state.answerDelayMs)
    }
    if (!answersBySignal) continue
    object[answersBySignal] = {
      connect: (listener: (value: unknown) => void) => void listeners.add(listener),
      disconnect: (listener: (value: unknown) => void) => void listeners.delete(listener),
    }
  }
  return object
}
