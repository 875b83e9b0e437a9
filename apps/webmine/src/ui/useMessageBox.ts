import { loadFeedback } from '@teaching/dialog/loadFeedback'
import type { ElMessageBox } from 'element-plus'
import { h } from 'vue'
import { useI18n } from '../shell/locale/LocaleManager'

type Kind = 'warning' | 'success' | 'error'
/** Where a question has words of its own, or may settle itself. */
interface QuestionTexts {
  title?: string
  confirm?: string
  cancel?: string
  /** The question closes then, as if the teacher had closed it. */
  until?: Promise<unknown>
}

type Kit = typeof ElMessageBox

let closing = new AbortController()

/** Boxes stand outside every component. Who waits for one that is closed here goes on as after "cancel". */
export function closeMessageBoxes(): void {
  closing.abort('cancel')
  closing = new AbortController()
}

/** The kit itself never answers for a box that it closes without a press. */
async function show<Answer>(open: (kit: Kit) => Promise<Answer>): Promise<Answer> {
  const { signal } = closing
  const { ElMessageBox: kit } = await loadFeedback()
  signal.throwIfAborted()
  return new Promise((resolve, reject) => {
    signal.addEventListener('abort', () => {
      kit.close()
      reject('cancel')
    }, { once: true })
    open(kit).then(resolve, reject)
  })
}

/** Modal boxes in the app's language. `confirm` and `prompt` reject when the teacher cancels or closes them. */
export function useMessageBox() {
  const { t } = useI18n()
  const title = () => t('message.box.title')
  const question = ({ confirm = t('common.confirmText'), cancel = t('common.cancelText') }: QuestionTexts = {}) => ({
    type: 'warning' as const,
    confirmButtonText: confirm,
    cancelButtonText: cancel,
    // The second half of a double press lands beside the box.
    closeOnClickModal: false,
    // A step in the history would leave the question without an answer.
    closeOnHashChange: false,
  })

  async function alert(text: string, type?: Kind): Promise<void> {
    await show((kit) => kit.alert(text, title(), { type, confirmButtonText: t('common.confirmText') }))
  }

  return {
    info: (text: string) => alert(text),
    warning: (text: string) => alert(text, 'warning'),
    success: (text: string) => alert(text, 'success'),
    error: (text: string) => alert(text, 'error'),
    async confirm(text: string, texts?: QuestionTexts): Promise<void> {
      const message = ({ close }: { close: () => void }) => {
        void texts?.until?.then(close)
        return h('p', text)
      }
      await show((kit) => kit.confirm(texts?.until ? message : text, texts?.title ?? title(), question(texts)))
    },
    async prompt(text: string): Promise<string> {
      return (await show((kit) => kit.prompt(text, title(), question()))).value
    },
  }
}
