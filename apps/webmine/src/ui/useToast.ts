/*
 * Shows short notices through a message kit that is loaded first, so a call returns at once and
 * the text appears when loading is done.
 */
import { loadFeedback } from '@teaching/dialog/loadFeedback'

type Kind = 'info' | 'warning' | 'success' | 'error'

async function show(kind: Kind, text: string): Promise<void> {
  const { ElMessage } = await loadFeedback()
  ElMessage[kind](text)
}

/** A line of text, shown for a moment. */
export function useToast(): Record<Kind, (text: string) => void> {
  return {
    info: (text) => void show('info', text),
    warning: (text) => void show('warning', text),
    success: (text) => void show('success', text),
    error: (text) => void show('error', text),
  }
}
