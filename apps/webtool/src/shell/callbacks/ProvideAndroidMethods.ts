/** The functions that the host calls in the open tool. */
export const androidMethods = ['getMessage', 'setMessage', 'executeCommand', 'noticeInsertGuShiCi', 'noticeInsert'] as const

export type AndroidMethod = (typeof androidMethods)[number]
export type AndroidHandler = (message?: unknown) => unknown
/** A function for each method: it keeps the handler that it is given, or else runs the kept one. */
export type HandlerFunctions = Record<AndroidMethod, (handler?: unknown, message?: unknown) => unknown>

const errors: Record<AndroidMethod, string> = {
  getMessage: '[ProvideAndroidMethods] 执行获取消息回调失败:',
  setMessage: '[ProvideAndroidMethods] 执行设置消息回调失败:',
  executeCommand: '[ProvideAndroidMethods] 执行命令回调失败:',
  noticeInsertGuShiCi: '[ProvideAndroidMethods] 执行插入古诗词回调失败:',
  noticeInsert: '[ProvideAndroidMethods] 执行插入回调失败:',
}

const warnings: Record<AndroidMethod, string> = {
  getMessage: '[ProvideAndroidMethods] 获取消息回调函数未注册',
  setMessage: '[ProvideAndroidMethods] 设置消息回调函数未注册',
  executeCommand: '[ProvideAndroidMethods] 执行命令回调函数未注册',
  noticeInsertGuShiCi: '[ProvideAndroidMethods] 插入古诗词回调函数未注册',
  noticeInsert: '[ProvideAndroidMethods] 插入回调函数未注册',
}

/** Keeps one handler a function: that of the tool that registered last. */
export class ProvideAndroidMethods {
  readonly #handlers = new Map<AndroidMethod, AndroidHandler>()

  /** With a first argument it is the handler to keep; without one the kept handler runs. */
  call(method: AndroidMethod, handler?: unknown, message?: unknown): unknown {
    if (typeof handler === 'function') {
      this.#handlers.set(method, handler as AndroidHandler)
      return undefined
    }
    if (handler) {
      console.error(`[ProvideAndroidMethods] ${method}: callback must be a function`)
      return undefined
    }
    const kept = this.#handlers.get(method)
    if (!kept) {
      console.warn(warnings[method])
      return undefined
    }
    try {
      return method === 'setMessage' ? kept(message) : kept()
    } catch (error) {
      console.error(errors[method], error)
      return undefined
    }
  }
}
