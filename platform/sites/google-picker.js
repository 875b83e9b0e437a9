/** Stands in for Google's script that lets people pick files: the same calls, a plain window. */
const root = new URL('..', document.currentScript.src)

/**
 * `Object.assign` sets properties, not attributes, so `onclick` takes a function and `style` a
 * string of CSS. Strings among the children become text, so a file's name is never read as markup.
 */
const createElement = (tag, properties, ...children) => {
  const element = Object.assign(document.createElement(tag), properties)
  element.append(...children)
  return element
}

/**
 * `show` looks for this mark among the views and adds the upload field when it finds one.
 */
class UploadView {
  isForUploads = true
}

class View {
  setIncludeFolders() { return this }
  setSelectFolderEnabled() { return this }
  /**
   * "image/png,image/jpeg" becomes two types, and `show` keeps the files whose type equals one of
   * them.
   */
  setMimeTypes(types) {
    this.types = types.split(',')
    return this
  }
}

class PickerBuilder {
  views = []
  setAppId() { return this }
  setDeveloperKey() { return this }
  setOrigin() { return this }
  setLocale() { return this }
  setSize(width, height) { return Object.assign(this, { width, height }) }
  setOAuthToken(token) { return Object.assign(this, { token }) }
  setCallback(callback) { return Object.assign(this, { callback }) }
  /**
   * The feature's text becomes a property of the builder: "multiselect" sets `this.multiselect`,
   * by which `show` chooses checkboxes instead of radio buttons.
   */
  enableFeature(feature) { return Object.assign(this, { [feature]: true }) }
  /**
   * The arrow function keeps `this` as the builder, so `show` finds the token, views and callback
   * set before.
   */
  build() { return { setVisible: () => void this.show() } }

  addView(view) {
    this.views.push(view)
    return this
  }

  async show() {
    const headers = { authorization: `Bearer ${this.token}` }
    // The first `View` alone decides the filter; without one, or without types on it, the list
    // shows all files.
    const { types } = this.views.find((view) => view instanceof View) ?? {}
    const files = (await (await fetch(new URL('picker/files', root), { headers })).json()).filter(({ mimeType }) => !types || types.includes(mimeType))
    const list = createElement('div', { style: 'display: grid; gap: 8px; max-height: 60vh; overflow: auto; margin: 16px 0' })
    const boxes = files.map((file) => {
      const box = createElement('input', { type: this.multiselect ? 'checkbox' : 'radio', name: 'file' })
      list.append(createElement('label', {}, box, ` ${file.name}`))
      return [box, file]
    })
    // Hides the global `window` for the rest of this method. A width of 800 gives a dialog of 640
    // pixels, and 500 gives 500.
    const window = createElement('dialog', { style: `box-sizing: border-box; width: min(640px, ${this.width}px); padding: 24px; border: 0; border-radius: 12px; font: 16px system-ui` })
    // Takes the dialog away before the callback runs. A call without documents counts as
    // cancelling.
    const end = (docs) => {
      window.remove()
      this.callback(docs ? { action: 'picked', docs } : { action: 'cancel' })
    }
    const button = (text, press) => createElement('button', { type: 'button', textContent: text, onclick: press, style: 'min-height: 40px; margin-right: 8px; padding: 0 16px' })
    window.append(createElement('h2', { textContent: 'Google Drive' }), list)
    if (this.views.some((view) => view.isForUploads)) {
      const input = createElement('input', { type: 'file' })
      // Choosing a file uploads it at once, without "Select". The name goes as JSON in the first
      // part and the content in the second; the reply becomes the one picked document.
      input.onchange = async () => {
        const [file] = input.files
        const body = new FormData()
        body.append('metadata', new Blob([JSON.stringify({ name: file.name })], { type: 'application/json' }))
        body.append('file', file)
        const reply = await fetch(new URL('upload/drive/v3/files?uploadType=multipart', root), { method: 'POST', headers, body })
        end([await reply.json()])
      }
      window.append(createElement('p', {}, createElement('label', {}, 'Upload ', input)))
    }
    window.append(button('Select', () => end(boxes.filter(([box]) => box.checked).map(([, file]) => file))), button('Cancel', () => end()))
    window.addEventListener('cancel', () => end())
    document.body.append(window)
    // `showModal` throws for an element outside the document, so the dialog has to be appended
    // first.
    window.showModal()
  }
}

globalThis.google = {
  picker: {
    PickerBuilder,
    DocsView: View,
    DocsUploadView: UploadView,
    ViewId: { DOCS: 'all' },
    Feature: { MULTISELECT_ENABLED: 'multiselect', NAV_HIDDEN: 'navHidden' },
    Action: { PICKED: 'picked' },
    Document: { ICON_URL: 'iconUrl' },
  },
}
// The callback runs in a later task, once the caller's own code has finished, whatever module it
// names.
globalThis.gapi = { load: (_module, { callback }) => setTimeout(callback) }
