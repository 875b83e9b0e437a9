/** What the page uses of Google's picker. */
export interface PickerDocument extends Record<string, unknown> {
  /**
   * Fields are optional and other keys allowed, since toPickedFile also looks values up by names
   * from the library.
   */
  id?: string
  name?: string
  mimeType?: string
  url?: string
  embedUrl?: string
  iconUrl?: string
  iconUrl64?: string
  thumbnails?: { url?: string }[]
  resourceKey?: string
  sizeBytes?: number
  driveId?: string
  parents?: string[]
  parentId?: string
}

interface DocsView {
  setIncludeFolders(isOn: boolean): DocsView
  setSelectFolderEnabled(isOn: boolean): DocsView
  setMimeTypes(types: string): DocsView
}

interface PickerBuilder {
  setAppId(id: string): PickerBuilder
  setDeveloperKey(key: string): PickerBuilder
  setOAuthToken(token: string): PickerBuilder
  setOrigin(origin: string): PickerBuilder
  setLocale(locale: string): PickerBuilder
  setSize(width: number, height: number): PickerBuilder
  /**
   * docs can be missing, as the callback also reports actions other than a pick.
   */
  setCallback(callback: (answer: { action: string; docs?: PickerDocument[] }) => void): PickerBuilder
  addView(view: unknown): PickerBuilder
  enableFeature(feature: unknown): PickerBuilder
  /**
   * Building alone shows nothing; the window appears with setVisible(true).
   */
  build(): { setVisible(isOn: boolean): void }
}

/**
 * The constants are unknown where they are only handed back to the library; PICKED is a string
 * because it is compared with an action.
 */
export interface PickerLibrary {
  PickerBuilder: new () => PickerBuilder
  DocsView: new (view: unknown) => DocsView
  DocsUploadView: new () => unknown
  ViewId: { DOCS: unknown }
  Feature: { MULTISELECT_ENABLED: unknown; NAV_HIDDEN: unknown }
  Action: { PICKED: string }
  /** Names of a document's fields. */
  Document: Record<string, string>
}

declare global {
  interface Window {
    /**
     * Both globals are optional: they are missing until the loader script has run and its picker
     * module is loaded.
     */
    gapi?: { load(module: string, done: { callback: () => void; onerror: () => void }): void }
    google?: { picker?: PickerLibrary }
  }
}
