import { inject, type InjectionKey, provide } from 'vue'

interface TodoReload {
  /** Reloads the to-dos, if anybody shows them. */
  refreshTodoListFun: () => void
  /** The last registration counts. */
  getRefreshTodoListFun: (reload: (() => void) | undefined) => void
}

const key: InjectionKey<TodoReload> = Symbol('to-do reload')

/** Lets the calendar renew the to-dos without knowing them. */
export function provideTodoReload(): void {
  let registered: (() => void) | undefined
  provide(key, {
    refreshTodoListFun: () => registered?.(),
    getRefreshTodoListFun: (reload) => { registered = reload },
  })
}

export function useTodoReload(): TodoReload | undefined {
  return inject(key, undefined)
}
