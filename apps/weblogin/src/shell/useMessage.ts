import { ElMessage } from 'element-plus'

/** Toasts of the kit, one function a kind. */
export function useMessage() {
  return {
    error: (text: string) => void ElMessage.error(text),
    info: (text: string) => void ElMessage.info(text),
    success: (text: string) => void ElMessage.success(text),
    warning: (text: string) => void ElMessage.warning(text),
  }
}
