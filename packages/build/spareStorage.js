/* oxlint-disable unicorn/consistent-function-scoping -- a plain script keeps its names out of the page */
/* A browser that keeps no site data throws at the first look at its storages, and a full one at each write. What they refuse is remembered for as long as the page lives. */
{
  const { getItem, setItem, removeItem, clear } = Storage.prototype
  const memories = new WeakMap()
  const memoryOf = (storage) => {
    if (!memories.has(storage)) memories.set(storage, new Map())
    return memories.get(storage)
  }
  const attempt = (action) => {
    try {
      return { answer: action() }
    } catch {
      return undefined
    }
  }
  Object.assign(Storage.prototype, {
    getItem(key) {
      return memoryOf(this).get(String(key)) ?? attempt(() => getItem.call(this, key))?.answer ?? null
    },
    setItem(key, text) {
      memoryOf(this).delete(String(key))
      if (attempt(() => setItem.call(this, key, text))) return
      // The next page mustn't take what stood there before for the newest.
      attempt(() => removeItem.call(this, key))
      memoryOf(this).set(String(key), String(text))
    },
    removeItem(key) {
      memoryOf(this).delete(String(key))
      attempt(() => removeItem.call(this, key))
    },
    clear() {
      memoryOf(this).clear()
      attempt(() => clear.call(this))
    },
  })
  const refused = ['localStorage', 'sessionStorage'].filter((name) => !attempt(() => globalThis[name].getItem('')))
  const give = (page, storageOf) => {
    for (const name of refused) Object.defineProperty(page, name, { value: storageOf(name), configurable: true })
  }
  give(globalThis, () => Object.create(Storage.prototype))
  // The container of embedded apps tries again and again to read all that the window of their frame has, and stops the frame's own scripts and events. Frames of other sites can't be reached.
  if (refused.length) {
    setInterval(() => {
      for (let index = 0; index < frames.length; index++) attempt(() => give(frames[index], (name) => globalThis[name]))
    }, 100)
  }
}
