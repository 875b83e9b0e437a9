import { ElLoading } from 'element-plus'

let mask: ReturnType<typeof ElLoading.service> | undefined

/** The page has one full-screen mask. Showing it again only changes its text. */
export function showLoadingMask(shown = true, text = '加载中~'): void {
  toggleMask(shown, text, 'rgba(255,255,255,0.8)')
}

export function showOpaqueLoadingMask(shown = true, text = '加载中~'): void {
  toggleMask(shown, text, 'rgba(255,255,255,1)')
}

/** Below the mask the pressed button still has the focus: a second or a held Enter would start the work anew. */
function keepFromButtons(event: KeyboardEvent): void {
  // It covers the page until it has faded.
  if (!document.querySelector('.el-loading-mask.is-fullscreen')) document.removeEventListener('keydown', keepFromButtons)
  else if (event.target instanceof HTMLButtonElement && ['Enter', ' '].includes(event.key)) event.preventDefault()
}

function toggleMask(shown: boolean, text: string, background: string): void {
  if (!shown) {
    mask?.close()
    mask = undefined
  } else if (mask) {
    mask.setText(text)
  } else {
    mask = ElLoading.service({ lock: true, fullscreen: true, text, background })
    document.addEventListener('keydown', keepFromButtons)
  }
}
