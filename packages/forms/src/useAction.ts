import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'

/**
 * What a button or Enter starts, once at a time. The buttons of this package take a double press for one. A failure
 * ends in the log, as the request client has told the teacher.
 */
export function useAction<Arguments extends unknown[]>(name: string, action: (...args: Arguments) => Promise<unknown>) {
  const isBusy = ref(false)

  async function run(...args: Arguments): Promise<void> {
    if (isBusy.value) return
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
