import { onScopeDispose, reactive } from 'vue'

/** The seconds that a form shows in the place of its "get code". */
export interface CodeCountdown {
  /** 0: idle, 1: counting. */
  readonly state: 0 | 1
  readonly count: number
  start(): void
  /** Back to idle, and to the first count. */
  stop(): void
}

export interface CountdownOptions {
  from?: number
  /** The last number shown; the countdown ends a second after it. */
  last?: number
  onEnd?: () => void
}

/** A countdown in steps of a second, which ends with the component that uses it. */
export function useCodeCountdown({ from = 60, last = 0, onEnd }: CountdownOptions = {}): CodeCountdown {
  let timer: ReturnType<typeof setInterval> | undefined
  let isOver = false
  const countdown = reactive({
    state: 0 as 0 | 1,
    count: from,
    start() {
      countdown.stop()
      // What the form was waiting for may come after the teacher has left it.
      if (isOver) return
      countdown.state = 1
      timer = setInterval(() => {
        if (countdown.count > last) {
          countdown.count -= 1
          return
        }
        countdown.stop()
        onEnd?.()
      }, 1000)
    },
    stop() {
      clearInterval(timer)
      countdown.state = 0
      countdown.count = from
    },
  })
  onScopeDispose(() => {
    isOver = true
    countdown.stop()
  })
  return countdown
}
