import { ElMessageBox } from 'element-plus'
import { LocalI18n } from '../shell/locale/LocalI18n'

/** Asks whether to leave a roll call that hasn't been submitted. */
export function confirmLeaving(): Promise<boolean> {
  const { t } = LocalI18n.getInstance().useI18n('classManage')
  return ElMessageBox.confirm(t('studentRollCall.rollCallNotCompleted'), t('common.info'), {
    type: 'warning',
    confirmButtonText: t('common.ok'),
    cancelButtonText: t('common.cancel'),
    // The second press of a double one on a tab falls beside the question.
    closeOnClickModal: false,
    // The way back has changed the address already.
    closeOnHashChange: false,
  }).then(() => true, () => false)
}
