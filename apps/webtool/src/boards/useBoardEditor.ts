/*
 * Builds a drawing editor inside a page's container and hands it out through a reactive reference.
 * `start` has to finish first: it fetches the access code and loads the script that defines
 * `window.np`. `open` then empties the container and constructs an editor, which reaches `editor`
 * only through its success callback. A symbol for each opening and a flag set on unmount make late
 * answers harmless to the page.
 */
import { onBeforeUnmount, ref, shallowRef } from 'vue'
import { useI18n } from '../shell/locale/LocalI18n'
import { settings } from '../shell/settings'
import { showToast } from '../shell/utils/showToast'
import { netpadApi } from './netpadApi'

export interface SavedDrawing {
  id: number
  thumbnail_url: string
}

interface BoardEditor {
  save(request: { success: (file: SavedDrawing) => void; fileInfo: { heading: string; summary: string; jurisdiction: 'privated' } }): void
}

interface EditorOptions {
  code: string
  container: HTMLElement
  edit: boolean
  fileID?: number
  success: (editor: BoardEditor) => void
}

declare global {
  interface Window {
    /** Defined by the script of the boards' editor. */
    np?: { NetPad_edit: new (options: EditorOptions) => unknown }
  }
}

/** The editor of the boards' own service, which its script builds inside `container`. */
export function useBoardEditor(container: () => HTMLElement) {
  const editor = shallowRef<BoardEditor>()
  // Reset at each opening; nothing in this composable sets it to true.
  const isTouched = ref(false)
  let code: string | undefined
  let script: HTMLScriptElement | undefined
  let building: symbol | undefined
  let isLeft = false

  /** Lets the teacher in and loads the script. */
  async function start(): Promise<void> {
    code = (await netpadApi.getOauth())?.code
    const isLoaded = !isLeft && code && settings.boardScript && await loadScript()
    // Leaving the page meanwhile is no failure, so it ends without a toast or an error.
    if (isLoaded || isLeft) return
    showToast(useI18n().t('axios.operationFailed'), 'error')
    throw new Error('The editor of drawing boards is out of reach')
  }

  function loadScript(): Promise<boolean> {
    script?.remove()
    const element = script = document.createElement('script')
    element.src = settings.boardScript
    element.setAttribute('removeKey', 'netpadScript')
    return new Promise((resolve) => {
      element.addEventListener('load', () => resolve(true))
      element.addEventListener('error', () => resolve(false))
      document.head.append(element)
    })
  }

  /** Opens a drawing, or an empty field; answers whether an editor is being built. */
  async function open(edit: boolean, fileID?: number): Promise<boolean> {
    // The latest opening wins: if drawing 5 still waits when 8 is opened, 5 finds another symbol
    // here and stops.
    const own = building = Symbol('editor')
    editor.value = undefined
    isTouched.value = false
    container().replaceChildren()
    if (!code || !window.np) return false
    await netpadApi.recordCallNumber()
    if (building !== own) return false
    const success = (ready: BoardEditor) => { if (building === own) editor.value = ready }
    // Without a file ID the key is left out altogether, not passed as undefined.
    void new window.np.NetPad_edit({ code, container: container(), edit, success, ...(fileID && { fileID }) })
    return true
  }

  onBeforeUnmount(() => {
    isLeft = true
    // With no current symbol, a waiting `open` answers false and a late success callback is
    // ignored.
    building = undefined
    script?.remove()
  })

  return { editor, isTouched, start, open }
}
