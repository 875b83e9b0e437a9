import { logFailure } from '@teaching/failure-log'
import { ref, shallowRef, watch } from 'vue'
import { useUserInfoStore } from '../session/userInfoStore'

/**
 * What a screen shows: loaded at once, and again by `reload`, which `LoadFailure` offers. It keeps its last content
 * until the next has come, and only the latest request counts. Without `load` there is nothing to wait for.
 */
export function useLoaded<Data>(action: string, load: (() => Promise<Data>) | undefined, nothing: Data) {
  const data = shallowRef(nothing)
  const state = ref<'loading' | 'ready' | 'failed'>('ready')
  let latest = 0

  async function reload(): Promise<void> {
    if (!load) return
    const own = ++latest
    state.value = 'loading'
    try {
      const loaded = await load()
      if (own !== latest) return
      data.value = loaded
      state.value = 'ready'
    } catch (error) {
      logFailure(action, error)
      if (own === latest) state.value = 'failed'
    }
  }
  void reload()

  // What an expired session has kept back comes with the next one.
  const session = useUserInfoStore()
  watch(() => session.token, (token) => {
    if (token && state.value === 'failed') void reload()
  })

  return { data, state, reload }
}
