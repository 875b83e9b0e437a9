import { logFailure } from '@teaching/failure-log'
import { useLoaded as useLatest } from '@teaching/loaded'
import { retryWithSession } from '../session/retryWithSession'

/** What a screen shows, with another try by `reload`, which `LoadFailure` offers. Without `load` there is nothing to wait for. */
export function useLoaded<Data>(action: string, load: (() => Promise<Data>) | undefined, nothing: Data) {
  const loaded = useLatest(load ?? (async () => nothing), nothing, { isLazy: !load, onFailure: (error) => logFailure(action, error) })
  if (!load) loaded.state.value = 'ready'
  retryWithSession(loaded.hasFailed, loaded.reload)
  return loaded
}
