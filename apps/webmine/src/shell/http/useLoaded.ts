import { logFailure } from '@teaching/failure-log'
import { useLoaded as useLatest } from '@teaching/loaded'
import { watch } from 'vue'
import { useUserInfoStore } from '../session/userInfoStore'

/** What a screen shows, with another try by `reload`, which `LoadFailure` offers. Without `load` there is nothing to wait for. */
export function useLoaded<Data>(action: string, load: (() => Promise<Data>) | undefined, nothing: Data) {
  const loaded = useLatest(load ?? (async () => nothing), nothing, { isLazy: !load, onFailure: (error) => logFailure(action, error) })
  if (!load) loaded.state.value = 'ready'

  // What an expired session has kept back comes with the next one.
  const session = useUserInfoStore()
  watch(() => session.token, (token) => {
    if (token && loaded.hasFailed.value) void loaded.reload()
  })
  return loaded
}
