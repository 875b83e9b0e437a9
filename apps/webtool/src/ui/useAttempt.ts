import { ref } from 'vue'

/**
 * What a screen must load before it can show anything, begun at once. When that fails, the teacher has been told why,
 * and `TryAgain` offers another try.
 */
export function useAttempt(load: () => Promise<unknown>) {
  const hasFailed = ref(false)
  let newest = 0

  async function attempt(): Promise<void> {
    const own = ++newest
    hasFailed.value = false
    // The client cancels a request when the next goes to the same path.
    await load().catch(() => { if (own === newest) hasFailed.value = true })
  }

  void attempt()
  return { hasFailed, attempt }
}
