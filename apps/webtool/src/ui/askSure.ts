import { loadFeedback } from '@teaching/dialog/loadFeedback'

const doublePressMs = 300
let askedAt = -Infinity

/**
 * Whether the teacher really wants it. Asks once for a double press, whose second half would otherwise ask again, or close
 * the question by a press beside it.
 */
export async function askSure(question: string): Promise<boolean> {
  const { ElMessageBox } = await loadFeedback()
  if (performance.now() - askedAt < doublePressMs) return false
  askedAt = performance.now()
  const isSure = await ElMessageBox.confirm(question, '提示', { confirmButtonText: '确定', cancelButtonText: '取消', type: 'warning', closeOnClickModal: false })
    .then(() => true, () => false)
  askedAt = -Infinity
  return isSure
}
