import { logFailure } from '@teaching/failure-log'
import type { ScanCodeType } from './ScanCodeType'

export interface ScanMessage {
  scanCodeType: ScanCodeType
  /** Identifies the scan in the exchange for a session. */
  uuid: string
}

const reconnectDelayMs = 2000

/**
 * The line on which the service reports what a phone does with a code. An error on it leads to a new connection;
 * one that the service closes, or that has been silent for too long, has ended: news of the code may have been missed.
 */
export class QrLoginSocket {
  #ws?: WebSocket
  #messageHandler: (message: ScanMessage) => void
  #onEnd: () => void
  #heartbeatTimer?: ReturnType<typeof setInterval>
  /** The watchdog. */
  #heartbeatTimeoutId?: ReturnType<typeof setTimeout>
  #reconnectTimer?: ReturnType<typeof setTimeout>
  /** When the other end was heard last; a sleeping device stops all timers. */
  #heardAt = Date.now()

  constructor(
    readonly url: string,
    readonly heartbeatInterval = 30_000,
    readonly heartbeatTimeout = 10_000,
    messageHandler: (message: ScanMessage) => void = () => {},
    /** The line is gone, without having been closed here. */
    onEnd: () => void = () => {},
  ) {
    // Newer browsers would take a missing address for a path of the page's own site.
    if (!/^wss?:/i.test(url)) throw new TypeError('A QR code came without the address of its socket')
    this.#messageHandler = messageHandler
    this.#onEnd = onEnd
    this.#createWebSocket()
  }

  /** For good: neither a waiting reconnection nor a late message comes through afterwards. */
  close(): void {
    this.#messageHandler = () => {}
    this.#onEnd = () => {}
    clearTimeout(this.#reconnectTimer)
    this.#hangUp()
  }

  sendMessage(text: string): void {
    if (this.#ws?.readyState === WebSocket.OPEN) this.#ws.send(text)
    else console.error('WebSocket连接未打开')
  }

  setMessageHandler(handler: (message: ScanMessage) => void): void {
    this.#messageHandler = handler
  }

  #createWebSocket(): void {
    const ws = new WebSocket(this.url)
    this.#ws = ws
    ws.onopen = () => {
      this.#heardAt = Date.now()
      this.#startHeartbeat()
    }
    ws.onmessage = ({ data }: MessageEvent<string>) => {
      this.#heardAt = Date.now()
      this.#handleMessage(data)
    }
    ws.onerror = ({ type }) => {
      // A connection that is closed before it stands reports an error as well.
      if (this.#ws !== ws) return
      logFailure('WebSocket发生错误', type)
      this.#reconnect()
    }
    // Follows every error, so it must leave a waiting reconnection alone.
    ws.onclose = () => {
      if (this.#ws !== ws) return
      this.#hangUp()
      if (!this.#reconnectTimer) this.#onEnd()
    }
  }

  #handleMessage(text: string): void {
    try {
      const { type, data } = JSON.parse(text) as { type?: string; data: ScanMessage }
      if (type === 'pong') this.#resetHeartbeatTimeout()
      else this.#messageHandler(data)
    } catch (error) {
      logFailure('Error parsing message', error)
    }
  }

  #startHeartbeat(): void {
    this.#heartbeatTimer = setInterval(() => {
      if (this.#ws?.readyState !== WebSocket.OPEN) return
      this.sendMessage(JSON.stringify({ type: 'ping' }))
      // Only a pong gives more time.
      if (!this.#heartbeatTimeoutId) this.#resetHeartbeatTimeout()
    }, this.heartbeatInterval)
  }

  #resetHeartbeatTimeout(): void {
    clearTimeout(this.#heartbeatTimeoutId)
    this.#heartbeatTimeoutId = setTimeout(() => {
      console.error('Heartbeat timeout: no pong received')
      this.#hangUp()
      this.#onEnd()
    }, this.heartbeatTimeout)
  }

  #reconnect(): void {
    if (this.#reconnectTimer) return
    this.#reconnectTimer = setTimeout(() => {
      this.#reconnectTimer = undefined
      if (Date.now() - this.#heardAt > this.heartbeatTimeout) this.#onEnd()
      else this.#createWebSocket()
    }, reconnectDelayMs)
  }

  #hangUp(): void {
    clearInterval(this.#heartbeatTimer)
    clearTimeout(this.#heartbeatTimeoutId)
    this.#heartbeatTimeoutId = undefined
    const ws = this.#ws
    this.#ws = undefined
    ws?.close()
  }
}
