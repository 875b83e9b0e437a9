import { loadFeedback } from '@teaching/dialog/loadFeedback'

export type ToastType = 'info' | 'success' | 'warning' | 'error'

const sameReasonMs = 1000
const toldErrors = new Set<string>()

export function showToast(message: string, type: ToastType = 'info', duration = 3000): void {
  if (type === 'error' && isTold(message)) return
  void loadFeedback().then(({ ElMessage }) => ElMessage({ message, type, duration, showClose: true }))
}

/** A screen's requests fail together, and for one reason. */
function isTold(message: string): boolean {
  if (toldErrors.has(message)) return true
  toldErrors.add(message)
  setTimeout(() => toldErrors.delete(message), sameReasonMs)
  return false
}
