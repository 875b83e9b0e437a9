/* oxlint-disable unicorn/consistent-function-scoping -- a plain script keeps its names out of the page */
/*
 * Whiteboard hosts keep their web views for years, and serve pages without encryption. What the oldest of them
 * (Chromium 87) lack is added here; a browser that has everything gets nothing. Each page runs this first.
 */
{
  const add = (target, functions) => {
    for (const [name, value] of Object.entries(functions)) {
      if (!(name in target)) Object.defineProperty(target, name, { value, configurable: true, writable: true })
    }
  }

  const at = function (index) {
    const place = Math.trunc(index) || 0
    return this[place < 0 ? place + this.length : place]
  }

  const findLastIndex = function (test, self) {
    for (let index = this.length - 1; index >= 0; index--) if (test.call(self, this[index], index, this)) return index
    return -1
  }

  /** The form of a changing method that leaves the list as it is and answers the changed copy. */
  const copying = (method) => function (...values) {
    const copy = [...this]
    copy[method](...values)
    return copy
  }

  add(String.prototype, { at })
  add(Object.getPrototypeOf(Uint8Array.prototype), { at })
  add(Array.prototype, {
    at,
    findLastIndex,
    findLast(test, self) { return this[findLastIndex.call(this, test, self)] },
    toReversed: copying('reverse'),
    toSorted: copying('sort'),
    toSpliced: copying('splice'),
  })
  add(Object, { hasOwn: (target, name) => Object.prototype.hasOwnProperty.call(target, name) })
  add(AbortSignal.prototype, {
    throwIfAborted() { if (this.aborted) throw this.reason ?? new DOMException('The operation was aborted', 'AbortError') },
  })
  // The apps copy only plain records with it.
  add(globalThis, { structuredClone: (value) => JSON.parse(JSON.stringify(value)) })
  add(crypto, {
    randomUUID() {
      const bytes = crypto.getRandomValues(new Uint8Array(16))
      bytes[6] = (bytes[6] & 0x0f) | 0x40
      bytes[8] = (bytes[8] & 0x3f) | 0x80
      const digits = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')
      return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')
    },
  })
  add(URL, {
    canParse(address, base) {
      try {
        return Boolean(new URL(address, base))
      } catch {
        return false
      }
    },
  })

  const copyText = async (text) => {
    const give = (event) => {
      event.clipboardData.setData('text/plain', text)
      event.preventDefault()
      event.stopImmediatePropagation()
    }
    window.addEventListener('copy', give, true)
    const isCopied = document.execCommand('copy')
    window.removeEventListener('copy', give, true)
    if (!isCopied) throw new Error('The text cannot be copied')
  }
  add(Navigator.prototype, { clipboard: { writeText: copyText } })
  // The Qt host's web view has a clipboard that lets nobody write.
  if (globalThis.Clipboard) {
    const { writeText } = Clipboard.prototype
    Clipboard.prototype.writeText = function (text) { return writeText.call(this, text).catch(() => copyText(text)) }
  }

  // Until Chromium 119 nobody was asked to stay by `preventDefault` alone.
  BeforeUnloadEvent.prototype.preventDefault = function () {
    Event.prototype.preventDefault.call(this)
    this.returnValue = 'stay'
  }

  if (!('inert' in HTMLElement.prototype)) {
    Object.defineProperty(HTMLElement.prototype, 'inert', {
      configurable: true,
      enumerable: true,
      get() { return this.hasAttribute('inert') },
      set(isInert) {
        this.toggleAttribute('inert', Boolean(isInert))
        if (isInert && this.contains(document.activeElement)) document.activeElement.blur()
      },
    })
    const style = document.createElement('style')
    style.textContent = '[inert], [inert] * { pointer-events: none !important; user-select: none !important; }'
    document.head.append(style)
    document.addEventListener('focusin', ({ target }) => { if (target.closest('[inert]')) target.blur() }, true)
  }
}
