import { type Ref, ref, watch } from 'vue'

/** Waits for a dialog's work, and closes the dialog only if it is still the one that began it. */
export function useDialogWork(isOpen: Ref<boolean>, close: () => void, tellFailure: (error: unknown) => void) {
  const isWorking = ref(false)
  let isRunning = false
  let opening = 0
  watch(isOpen, () => {
    opening++
    isRunning = false
    isWorking.value = false
  }, { flush: 'sync' })

  /** Answers whether the work was done. */
  async function run(work: () => unknown): Promise<boolean> {
    if (isRunning) return false
    const own = opening
    isRunning = true
    // A field that is refused at once keeps the focus, and nothing flickers.
    const showing = setTimeout(() => { if (own === opening) isWorking.value = true })
    let isDone = false
    try {
      isDone = await work() !== false
    } catch (error) {
      tellFailure(error)
    }
    clearTimeout(showing)
    if (own !== opening) return isDone
    isRunning = false
    isWorking.value = false
    if (isDone) close()
    return isDone
  }

  return { isWorking, run }
}
