import { hostAnswerLimitMs } from '@teaching/host'
import type { HostObject } from './hosts'

type Callback = (...values: unknown[]) => void

/** A signal of the host. Real channel objects hand nothing back on connecting and disconnect by the callback. */
interface Signal {
  connect(callback: Callback): unknown
  disconnect?(connection: unknown): void
}

/** Makes one awaited call of a Qt method and the signal that brings its answer. Calls on one signal must not overlap. */
export class QtSignalManager {
  readonly #connections = new Map<string, Map<Callback, unknown>>()

  constructor(readonly webview: HostObject) {
    if (!webview) {
      console.error('[QtSignalManager] Invalid webview provided to constructor.')
      throw new Error('Invalid webview object provided to QtSignalManager.')
    }
  }

  invokeQtMethodWithSignal(action: () => unknown, signalName: string, timeLimitMs = hostAnswerLimitMs): Promise<unknown> {
    return new Promise((resolve, reject) => {
      let timer: ReturnType<typeof setTimeout> | undefined
      const cleanUp = () => {
        clearTimeout(timer)
        timer = undefined
        this.disconnect(signalName, answer)
      }
      const fail = (error: unknown) => {
        cleanUp()
        reject(error ?? new Error(`Operation via signal ${signalName} failed or timed out.`))
      }
      function answer(value: unknown): void {
        cleanUp()
        resolve(value)
      }
      try {
        // The host may answer during the call itself.
        this.connect(signalName, answer)
        timer = setTimeout(() => fail(new Error(`Operation via signal ${signalName} timed out after ${timeLimitMs}ms`)), timeLimitMs)
        Promise.resolve(action()).catch((error: unknown) => {
          console.error(`[signalManager] Error during QT action for signal ${signalName}:`, error)
          if (timer) fail(error)
        })
      } catch (error) {
        console.error(`[signalManager] Error setting up call for signal ${signalName}:`, error)
        fail(error)
      }
    })
  }

  connect(signalName: string, callback: Callback): void {
    const signal = this.webview[signalName] as Signal | undefined
    if (typeof signal?.connect !== 'function') {
      console.error('[signalManager] Invalid webview or signal for connect:', signalName)
      return
    }
    const known = this.#connections.get(signalName) ?? new Map<Callback, unknown>()
    if (known.has(callback)) {
      this.disconnect(signalName, callback)
      console.warn(`[signalManager] Disconnected existing signal for "${signalName}" before reconnecting.`)
    }
    known.set(callback, signal.connect(callback) ?? callback)
    this.#connections.set(signalName, known)
  }

  disconnect(signalName: string, callback: Callback): void {
    const known = this.#connections.get(signalName)
    if (!known?.has(callback)) return
    try {
      (this.webview[signalName] as Signal).disconnect?.(known.get(callback))
    } catch (error) {
      console.error(`[signalManager] Error disconnecting signal "${signalName}":`, error)
    }
    known.delete(callback)
    if (!known.size) this.#connections.delete(signalName)
  }
}
