import { ref } from 'vue'

/**
 * What a screen must load before it can show anything, begun at once. When that fails, the teacher has been told why,
 * and `TryAgain` offers another try.
 */
export function useAttempt(load: () => Promise<unknown>) {
  const hasFailed = ref(false)

  async function attempt(): Promise<void> {
    hasFailed.value = false
    await load().catch(() => { hasFailed.value = true })
  }

  void attempt()
  return { hasFailed, attempt }
}
