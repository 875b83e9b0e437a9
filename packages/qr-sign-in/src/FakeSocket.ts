/*
 * Replaces the browser's WebSocket in tests: each instance records itself and what is sent over
 * it, while the test plays the service through accept, say and break. fakeSockets has to run
 * before the code under test connects, because it empties the shared list, installs the class
 * globally and fakes the timers on which the late events of close depend.
 */
import { vi } from 'vitest'

/** A connection whose other end is the test. */
export class FakeSocket {
  static readonly OPEN = 1
  static all: FakeSocket[] = []
  static get open(): FakeSocket[] { return FakeSocket.all.filter((socket) => socket.readyState < 2) }

  readyState = 0
  sent: string[] = []
  onopen?: () => void
  onmessage?: (event: { data: string }) => void
  onerror?: (event: { type: string }) => void
  onclose?: () => void

  constructor(readonly url: string) { FakeSocket.all.push(this) }

  send(text: string): void { this.sent.push(text) }

  close(): void {
    if (this.readyState > 1) return
    const wasConnecting = this.readyState === 0
    this.readyState = 3
    // Browsers report a broken-off connecting as an error, and every end later than the call.
    setTimeout(() => {
      if (wasConnecting) this.onerror?.({ type: 'error' })
      this.onclose?.()
    })
  }

  accept(): this {
    this.readyState = 1
    this.onopen?.()
    return this
  }

  /**
   * Delivers in whatever state the connection is, so a test can send a message that arrives after
   * the end.
   */
  say(message: object): void { this.onmessage?.({ data: JSON.stringify(message) }) }

  break(): void {
    this.readyState = 3
    this.onerror?.({ type: 'error' })
    this.onclose?.()
  }
}

export function fakeSockets(): void {
  FakeSocket.all = []
  vi.useFakeTimers()
  vi.stubGlobal('WebSocket', FakeSocket)
  vi.spyOn(console, 'error').mockReturnValue()
}
