import { onScopeDispose, ref } from 'vue'

const startValue = 3

export function useCountdown(finish: () => void) {
  const intervalTime = ref(startValue)
  let timer: ReturnType<typeof setInterval> | undefined
  onScopeDispose(() => clearInterval(timer))

  function reset(): void {
    clearInterval(timer)
    intervalTime.value = startValue
  }

  function start(): void {
    reset()
    timer = setInterval(() => {
      intervalTime.value--
      if (intervalTime.value > 0) return
      clearInterval(timer)
      finish()
    }, 1000)
  }

  return { intervalTime, start, reset }
}
