import { computed, ref, type ShallowRef, shallowRef } from 'vue'

export type LoadState = 'loading' | 'ready' | 'failed'

interface LoadOptions {
  /** Begins with the first `reload`, as lists do that wait for their filters. */
  isLazy?: boolean
  /** Shows nothing old while the next is on its way. */
  isEmptied?: boolean
  /** Where the failure isn't told or logged by whoever asks the service. */
  onFailure?: (error: unknown) => void
}

/**
 * What a screen shows: loaded at once, and again by `reload`, which it offers after a failure. Only the latest request
 * counts; the clients cancel those before it, which is no failure. After a change to what is shown, `refresh` leaves it there
 * meanwhile.
 */
export function useLoaded<Data>(load: () => Promise<Data>, nothing: Data = undefined as Data, { isLazy = false, isEmptied = false, onFailure }: LoadOptions = {}) {
  const data = shallowRef(nothing) as ShallowRef<Data>
  const state = ref<LoadState>('loading')
  let latest = 0

  async function reload(): Promise<void> {
    if (isEmptied) data.value = nothing
    await refresh()
  }

  async function refresh(): Promise<void> {
    const own = ++latest
    state.value = 'loading'
    try {
      const loaded = await load()
      if (own !== latest) return
      data.value = loaded
      state.value = 'ready'
    } catch (error) {
      onFailure?.(error)
      if (own === latest) state.value = 'failed'
    }
  }

  if (!isLazy) void reload()
  return { data, state, hasFailed: computed(() => state.value === 'failed'), reload, refresh }
}
