import { logFailure } from '@teaching/failure-log'
import type { StateTree } from 'pinia'
import type { PersistenceOptions } from 'pinia-plugin-persistedstate'

const patienceMs = 1000

/**
 * Keeps a store in local or session storage under its own name. A store is written whole, with all textbooks there
 * are, so that this waits until the teacher pauses: no frame may be late for it.
 */
export function keepIn(area: Storage): Pick<PersistenceOptions, 'storage' | 'serializer'> {
  const changed = new Map<string, StateTree>()
  let timer: ReturnType<typeof setTimeout> | undefined

  function write(): void {
    clearTimeout(timer)
    for (const [key, state] of changed) {
      try {
        area.setItem(key, JSON.stringify(state))
      } catch (error) {
        logFailure(`keep ${key}`, error)
      }
    }
    changed.clear()
  }
  window.addEventListener('pagehide', write)

  return {
    // The state itself goes through; it becomes a text only when it is written.
    serializer: { serialize: (state) => state as unknown as string, deserialize: (text) => JSON.parse(text) as StateTree },
    storage: {
      getItem: (key) => area.getItem(key),
      setItem(key, state) {
        changed.set(key, state as unknown as StateTree)
        clearTimeout(timer)
        timer = setTimeout(write, patienceMs)
      },
    },
  }
}
