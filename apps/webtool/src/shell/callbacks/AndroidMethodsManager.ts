import { HostCallResult } from '@teaching/host'
import { doublePressMs } from '@teaching/press/doublePress'
import { ProviderGlobal, WebviewGlobal } from '../host/rawHost'
import { publish } from '../surroundings'
import { type AndroidHandler, type AndroidMethod, androidMethods, type HandlerFunctions, ProvideAndroidMethods } from './ProvideAndroidMethods'

let lastInsertAt = -Infinity

let manager: AndroidMethodsManager | undefined

export function getAndroidMethodsManager(): AndroidMethodsManager {
  manager ??= new AndroidMethodsManager()
  return manager
}

/**
 * Lets the host start an action of the open tool, such as "insert". A tool calls `initialize` and registers its
 * handler when it opens. The page functions have the same names on every host.
 */
export class AndroidMethodsManager {
  #provider: ProvideAndroidMethods | undefined

  /** Publishes the page functions once. */
  initialize(): boolean {
    if (this.#provider) return true
    const provider = new ProvideAndroidMethods()
    const functions = androidMethods.map((method) => [method, provider.call.bind(provider, method)] as const)
    publish({ [ProviderGlobal.Android]: Object.fromEntries(functions) as HandlerFunctions })
    for (const method of androidMethods) {
      publish({ [`${WebviewGlobal.Android}_${method}`]: (...args: unknown[]) => run(provider, method, args) })
    }
    window.addEventListener('pointerdown', expectInsert, true)
    this.#provider = provider
    return true
  }

  isReady(): boolean {
    return this.#provider !== undefined
  }

  // Hosts may call all five. No tool answers the last three so far.
  registerInsertPoetryMethod(handler: AndroidHandler): boolean { return this.#register('noticeInsertGuShiCi', onceForDoublePress(handler)) }
  registerInsertMethod(handler: AndroidHandler): boolean { return this.#register('noticeInsert', onceForDoublePress(handler)) }
  registerGetMessageMethod(handler: AndroidHandler): boolean { return this.#register('getMessage', handler) }
  registerSetMessageMethod(handler: AndroidHandler): boolean { return this.#register('setMessage', handler) }

  registerExecuteCommandMethod(handler: AndroidHandler): boolean {
    if (!this.isReady()) console.error('[AndroidMethodsManager] 提供器未就绪，无法注册执行命令方法')
    return this.#register('executeCommand', handler)
  }

  destroy(): void {
    this.#provider = undefined
    manager = undefined
  }

  #register(method: AndroidMethod, handler: AndroidHandler): boolean {
    if (!this.#provider) return false
    this.#provider.call(method, handler)
    return true
  }
}

/** The insert button is the host's own, so that a double press comes as two calls. */
function onceForDoublePress(insert: AndroidHandler): AndroidHandler {
  return () => {
    const isSecondPress = performance.now() - lastInsertAt < doublePressMs
    lastInsertAt = performance.now()
    return isSecondPress ? undefined : insert()
  }
}

/** Who has done something in the page since then means the next press. */
function expectInsert(): void {
  lastInsertAt = -Infinity
}

function run(provider: ProvideAndroidMethods, method: AndroidMethod, [handler, message]: unknown[]): unknown {
  try {
    const answer = provider.call(method, handler, message)
    return answer === undefined ? HostCallResult.SUCCESS : answer
  } catch {
    return HostCallResult.FAILED
  }
}
