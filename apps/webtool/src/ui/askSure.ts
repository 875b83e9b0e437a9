import { loadFeedback } from '@teaching/dialog/loadFeedback'
import { doublePressMs } from '@teaching/press/doublePress'

let askedAt = -Infinity
let withdraw = () => {}

/**
 * Whether the teacher really wants it. Asks once for a double press, whose second half would otherwise ask again, or close
 * the question by a press beside it.
 */
export async function askSure(question: string): Promise<boolean> {
  const { ElMessageBox } = await loadFeedback()
  if (performance.now() - askedAt < doublePressMs) return false
  askedAt = performance.now()
  const isSure = await new Promise<boolean>((resolve) => {
    // A box that is closed from outside tells nobody.
    withdraw = () => { ElMessageBox.close(); resolve(false) }
    ElMessageBox.confirm(question, '提示', { confirmButtonText: '确定', cancelButtonText: '取消', type: 'warning', closeOnClickModal: false })
      .then(() => resolve(true), () => resolve(false))
  })
  askedAt = -Infinity
  return isSure
}

/** Takes back the open question, which has settled itself. Its answer is no. */
export const withdrawQuestion = () => withdraw()
