import { computed, onScopeDispose, ref } from 'vue'
import { type CountdownTime, decrease, type Digit, increase, stopwatchDigits, type TimerType, toDigits, toSeconds } from './timeDigits'

const firstSeconds = 180

/** A countdown and a stopwatch, of which one is in use. Both go by the clock, as hidden windows are woken late. */
export function useTimer(onCountdownEnd: () => void) {
  const mode = ref<TimerType>('countdown')
  const time = ref<CountdownTime>(toDigits(firstSeconds))
  /** Seconds that are left; 0 while no countdown is under way. */
  const countdownTime = ref(0)
  const stopwatchTime = ref(0)
  const isPaused = ref(true)
  const isEnd = ref(false)
  /** A second begins here: that of the start. */
  let startedAt = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(timer))

  const isUnderWay = computed(() => (mode.value === 'countdown' ? countdownTime.value : stopwatchTime.value) > 0)
  const digits = computed(() => (mode.value === 'countdown' ? Object.values(time.value).map(String) : stopwatchDigits(stopwatchTime.value)))

  /** False when there is no time to count. */
  function start(): boolean {
    const seconds = mode.value === 'countdown' ? toSeconds(time.value) : stopwatchTime.value
    if (mode.value === 'countdown' && !seconds) return false
    if (mode.value === 'countdown') countdownTime.value = seconds
    isEnd.value = false
    isPaused.value = false
    startedAt = Date.now()
    count(seconds)
    return true
  }

  function count(startSeconds: number): void {
    const passedMs = Date.now() - startedAt
    const passed = Math.floor(passedMs / 1000)
    if (mode.value === 'stopwatch') stopwatchTime.value = startSeconds + passed
    else if (passed < startSeconds) showLeft(startSeconds - passed)
    else return endCountdown()
    timer = setTimeout(() => count(startSeconds), 1000 - (passedMs % 1000))
  }

  function showLeft(seconds: number): void {
    countdownTime.value = seconds
    time.value = toDigits(seconds)
  }

  function endCountdown(): void {
    // A window that was asleep may have missed the last seconds.
    showLeft(1)
    countdownTime.value = 0
    isEnd.value = true
    pause()
    onCountdownEnd()
  }

  function pause(): void {
    clearTimeout(timer)
    isPaused.value = true
  }

  function reset(): void {
    pause()
    isEnd.value = false
    if (mode.value === 'countdown') {
      countdownTime.value = 0
      time.value = toDigits(firstSeconds)
    } else {
      stopwatchTime.value = 0
    }
  }

  /** What is under way, be it paused, stays in its place. */
  function choose(type: TimerType): void {
    if (type === mode.value || isUnderWay.value) return
    mode.value = type
    reset()
  }

  return {
    mode,
    digits,
    isPaused,
    isEnd,
    isUnderWay,
    canSet: computed(() => mode.value === 'countdown' && !countdownTime.value),
    /** The last nine seconds of a running countdown. */
    isUrgent: computed(() => mode.value === 'countdown' && !isPaused.value && countdownTime.value <= 9),
    start,
    pause,
    reset,
    choose,
    increase(digit: Digit) { time.value = increase(time.value, digit) },
    decrease(digit: Digit) { time.value = decrease(time.value, digit) },
  }
}
