import { ElMessage } from 'element-plus'

export type ToastType = 'info' | 'success' | 'warning' | 'error'

export function showToast(message: string, type: ToastType = 'info', duration = 3000) {
  const toast = ElMessage({ message, type, duration, showClose: true })
  if (document.querySelector('dialog[open]')) raise([...document.querySelectorAll<HTMLElement>('.el-message')].at(-1))
  return toast
}

/** An open dialog covers everything else in the page but other elements of the top layer. */
function raise(element: HTMLElement | undefined): void {
  if (!element?.showPopover) return
  element.popover = 'manual'
  Object.assign(element.style, { right: 'auto', bottom: 'auto', margin: '0' })
  element.showPopover()
}
