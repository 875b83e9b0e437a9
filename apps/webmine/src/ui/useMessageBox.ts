import { loadFeedback } from '@teaching/dialog/loadFeedback'
import { useI18n } from '../shell/locale/LocaleManager'

type Kind = 'warning' | 'success' | 'error'

/** Modal boxes in the app's language. `confirm` and `prompt` reject when the teacher cancels or closes them. */
export function useMessageBox() {
  const { t } = useI18n()
  const title = () => t('message.box.title')
  const question = () => ({
    type: 'warning' as const,
    confirmButtonText: t('common.confirmText'),
    cancelButtonText: t('common.cancelText'),
    // The second half of a double press lands beside the box.
    closeOnClickModal: false,
  })

  async function alert(text: string, type?: Kind): Promise<void> {
    const { ElMessageBox } = await loadFeedback()
    await ElMessageBox.alert(text, title(), { type, confirmButtonText: t('common.confirmText') })
  }

  return {
    info: (text: string) => alert(text),
    warning: (text: string) => alert(text, 'warning'),
    success: (text: string) => alert(text, 'success'),
    error: (text: string) => alert(text, 'error'),
    async confirm(text: string): Promise<void> {
      const { ElMessageBox } = await loadFeedback()
      await ElMessageBox.confirm(text, title(), question())
    },
    async prompt(text: string): Promise<string> {
      const { ElMessageBox } = await loadFeedback()
      return (await ElMessageBox.prompt(text, title(), question())).value
    },
  }
}
