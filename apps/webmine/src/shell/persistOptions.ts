/** Keeps a store, or only the named fields of it, in local storage under a key. */
export function persistOptions(key: string, paths?: string[]): { key: string; storage: Storage; pick: string[] | undefined } {
  // The plugin's own type would make all of a store's state untyped.
  return { key, storage: localStorage, pick: paths }
}
