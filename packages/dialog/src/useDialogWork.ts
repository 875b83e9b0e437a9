import { logFailure } from '@teaching/failure-log'
import { type Ref, ref, watch } from 'vue'

/** Waits for a dialog's work, and closes the dialog only if it is still the one that began it. */
export function useDialogWork(isOpen: Ref<boolean>, title: () => string, close: () => void) {
  const isWorking = ref(false)
  let opening = 0
  watch(isOpen, () => {
    opening++
    isWorking.value = false
  }, { flush: 'sync' })

  async function run(work: () => unknown): Promise<void> {
    const own = opening
    isWorking.value = true
    let isDone = false
    try {
      isDone = await work() !== false
    } catch (error) {
      // Whoever asked the service has told the teacher, who can press again.
      logFailure(`dialog "${title()}"`, error)
    }
    if (own !== opening) return
    isWorking.value = false
    if (isDone) close()
  }

  return { isWorking, run }
}
