import type { WebSocket } from 'ws'
import { worldPart } from '../World.ts'

export interface PhoneMessage {
  at: number
  /** A phone number or an e-mail address. */
  to: string
  text: string
}

/** The one phone on a board's desk: it gets every text message and every e-mail, whoever they are for. */
export class Phone {
  readonly messages: PhoneMessage[] = []
  readonly #watchers = new Set<WebSocket>()

  receive(to: string, text: string): void {
    this.messages.unshift({ at: Date.now(), to, text })
    this.#watchers.forEach((watcher) => this.#show(watcher))
  }

  /** The whiteboard page shows the phone beside the hosts. */
  connectWatcher(socket: WebSocket): void {
    this.#watchers.add(socket)
    socket.on('close', () => this.#watchers.delete(socket))
    this.#show(socket)
  }

  #show(watcher: WebSocket): void {
    watcher.send(JSON.stringify(this.messages))
  }
}

export const phone = worldPart(() => new Phone())
