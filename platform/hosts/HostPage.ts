import type { Handover, HostKind, HostMessage, HostState, PageMessage } from './types.ts'

type StateChange = Partial<HostState>

/** The host's end inside one page: its memory at hand, and a line to the host that outlives the page. */
export class HostPage {
  readonly page = window.name || `page-${Math.random().toString(36).slice(2, 10)}`
  onStateChange: ((change: StateChange) => void) | undefined
  #socket: WebSocket | undefined
  #waiting: PageMessage[] = []

  constructor(
    readonly kind: HostKind,
    readonly app: string,
    readonly state: HostState,
    /** What the page functions of this kind begin with. */
    readonly prefix: string,
  ) {
    this.#connect()
  }

  /** Its test build is one, too. */
  get isTeacherSpace(): boolean {
    return ['webmine', 'webtestmine'].includes(this.app)
  }

  /** Changes what the host remembers, for all its windows. */
  remember(change: StateChange): void {
    Object.assign(this.state, change)
    this.send({ type: 'state', change })
  }

  /** Puts something that the page handed over onto the whiteboard. */
  show(call: string, content: Omit<Handover, 'call'>): void {
    this.send({ type: 'handover', handover: { call, ...content } })
  }

  /** Where another app stands: on an origin of its own, or beside this one. */
  addressOf(app: string): string {
    const { origin, pathname } = location
    return pathname.startsWith(`/${this.app}/`) ? `${origin}/${app}` : origin.replace(this.app, app)
  }

  openWindow(address: string, fullScreen = false): void {
    this.send({ type: 'open', address: new URL(address, location.href).href, fullScreen })
  }

  /** The host closes this window by itself once somebody is signed in. */
  openSignIn(address: string): void {
    this.send({ type: 'open', address: new URL(address, location.href).href, fullScreen: false, isForSignIn: true })
  }

  closeWindow(): void {
    this.send({ type: 'close', page: this.page })
  }

  hideWindow(): void {
    this.send({ type: 'hide', page: this.page })
  }

  /** Shows or hides the insert button that the host draws beside the page. */
  showInsertButton(isShown: boolean): void {
    this.send({ type: 'insertButton', page: this.page, isShown })
  }

  /** Calls a function that the page has published for its host. */
  callPage(name: string, ...args: unknown[]): unknown {
    const published = this.#published(name)
    if (!published) throw new Error(`The page has not published ${this.prefix}_${name}`)
    return published(...args)
  }

  /** A page that still starts has published nothing yet. */
  hasPublished(name: string): boolean {
    return this.#published(name) !== undefined
  }

  /** The teaching tools use the Android name on every host. */
  #published(name: string): ((...args: unknown[]) => unknown) | undefined {
    const page = window as unknown as Record<string, unknown>
    const published = page[`${this.prefix}_${name}`] ?? page[`webview_android_${name}`]
    return typeof published === 'function' ? published as () => unknown : undefined
  }

  send(message: PageMessage): void {
    if (this.#socket?.readyState === WebSocket.OPEN) this.#socket.send(JSON.stringify(message))
    else this.#waiting.push(message)
  }

  #connect(): void {
    const socket = new WebSocket(`${location.origin.replace(/^http/, 'ws')}/__host/socket`)
    socket.addEventListener('open', () => {
      this.#socket = socket
      this.send({ type: 'hello', app: this.app, page: this.page, address: location.href })
      this.#waiting.splice(0).forEach((message) => this.send(message))
    })
    socket.addEventListener('message', (event) => void this.#receive(JSON.parse(String(event.data)) as HostMessage))
  }

  async #receive(message: HostMessage): Promise<void> {
    if (message.type === 'state') {
      Object.assign(this.state, message.change)
      this.onStateChange?.(message.change)
    }
    if (message.type !== 'run') return
    try {
      const value = await this.callPage(message.name, ...message.args)
      this.send({ type: 'answer', id: message.id, value })
    } catch (error) {
      this.send({ type: 'answer', id: message.id, error: String(error) })
    }
  }
}
