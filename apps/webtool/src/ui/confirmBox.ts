/*
 * Asks for a confirmation; the promise rejects when the user declines.
 */
import { ElMessageBox } from 'element-plus'

export const confirmBox = (question: string): Promise<unknown> =>
  ElMessageBox.confirm(question, '提示', { confirmButtonText: '确定', cancelButtonText: '取消', type: 'warning' })
