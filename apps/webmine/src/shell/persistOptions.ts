import type { PersistenceOptions } from 'pinia-plugin-persistedstate'

/** Keeps a store, or only the named fields of it, in local storage under a key. */
export function persistOptions(key: string, paths?: string[]): PersistenceOptions {
  return { key, storage: localStorage, pick: paths }
}
