import { ElMessage } from 'element-plus'

export type ToastType = 'info' | 'success' | 'warning' | 'error'

export function showToast(message: string, type: ToastType = 'info', duration = 3000) {
  return ElMessage({ message, type, duration, showClose: true })
}
