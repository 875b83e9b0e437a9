import { ref, type ShallowRef, shallowRef } from 'vue'

export type ListState = 'loading' | 'ready' | 'failed'

/** A list that is asked for anew with every filter: the newest request counts, and the client cancels those before it. */
export function useNewestList<Row>(fetch: () => Promise<Row[]>) {
  const rows = shallowRef([]) as ShallowRef<Row[]>
  const state = ref<ListState>('loading')
  let newest: symbol | undefined

  async function load(): Promise<void> {
    const own = newest = Symbol('load')
    rows.value = []
    state.value = 'loading'
    try {
      const found = await fetch()
      if (newest !== own) return
      rows.value = found
      state.value = 'ready'
    } catch {
      // The teacher has been told of a failure; a cancelled request is none.
      if (newest === own) state.value = 'failed'
    }
  }

  return { rows, state, load }
}
