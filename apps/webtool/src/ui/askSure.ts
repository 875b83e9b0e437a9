import { ElMessageBox } from 'element-plus'

/** Whether the teacher really wants it. */
export function askSure(question: string): Promise<boolean> {
  return ElMessageBox.confirm(question, '提示', { confirmButtonText: '确定', cancelButtonText: '取消', type: 'warning' }).then(() => true, () => false)
}
