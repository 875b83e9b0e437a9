import { createMemoryHistory, type RouterHistory } from 'vue-router'
import { publish, tellContainer } from './surroundings'

/**
 * Inside the teacher space the window's history is the teacher space's: two routers on one history both go on a step
 * back, also when the teacher space then asks and stays. This app keeps its own steps, and the teacher space leads it back
 * through them before it leaves itself.
 */
export interface OwnHistory extends RouterHistory {
  /** The teacher space opens a page: what came before doesn't lie behind it. */
  restart(): void
}

export function createOwnHistory(): OwnHistory {
  const history = createMemoryHistory()
  const { push, replace, go, destroy } = history
  let steps = 0
  function count(now: number): void {
    steps = Math.max(0, now)
    tellContainer({ steps })
  }
  const own: Pick<OwnHistory, 'push' | 'replace' | 'go' | 'destroy' | 'restart'> = {
    push(to, data) {
      push(to, { ...data, back: history.location })
      count(steps + 1)
    },
    // Like a browser's it keeps what its entry knows.
    replace: (to, data) => replace(to, { ...history.state, ...data }),
    go(delta, triggerListeners) {
      go.call(history, delta, triggerListeners)
      count(steps + delta)
    },
    destroy() {
      destroy()
      count(0)
    },
    restart() {
      replace(history.location, { back: null })
      tellContainer({ plan: undefined })
      count(0)
    },
  }
  publish({ stepBack: () => own.go(-1) })
  return Object.assign(history, own)
}
