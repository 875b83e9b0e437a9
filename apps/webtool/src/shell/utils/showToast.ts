/*
 * Shows short messages without making the caller wait: the message box comes from a promise that
 * is not handed back.
 */
import { loadFeedback } from '@teaching/dialog/loadFeedback'

export type ToastType = 'info' | 'success' | 'warning' | 'error'

export function showToast(message: string, type: ToastType = 'info', duration = 3000): void {
  void loadFeedback().then(({ ElMessage }) => ElMessage({ message, type, duration, showClose: true }))
}
