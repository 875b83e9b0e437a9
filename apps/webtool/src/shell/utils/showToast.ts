import { loadOnline } from '@teaching/painted/loadOnline'

export type ToastType = 'info' | 'success' | 'warning' | 'error'

/** Toasts load behind the first screen. Start-up asks for them as soon as the page rests. */
export const loadToasts = () => loadOnline(() => import('./toastKit'))

export function showToast(message: string, type: ToastType = 'info', duration = 3000): void {
  void loadToasts().then(({ ElMessage }) => ElMessage({ message, type, duration, showClose: true }))
}
