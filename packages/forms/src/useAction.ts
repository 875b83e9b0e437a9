import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'

const doublePressMs = 300

/**
 * What a button or Enter starts: once at a time, however often they are pressed, and once for a double press. A
 * failure ends in the log, as the request client has told the teacher.
 */
export function useAction<Arguments extends unknown[]>(name: string, action: (...args: Arguments) => Promise<unknown>) {
  const isBusy = ref(false)
  let startedAt = -doublePressMs

  async function run(...args: Arguments): Promise<void> {
    // The first may be over before the second press comes.
    if (isBusy.value || performance.now() - startedAt < doublePressMs) return
    startedAt = performance.now()
    isBusy.value = true
    try {
      await action(...args)
    } catch (error) {
      logFailure(name, error)
    } finally {
      isBusy.value = false
    }
  }

  return { isBusy, run }
}
