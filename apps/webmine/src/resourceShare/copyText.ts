import { logFailure } from '@teaching/failure-log'
import { useI18n } from '../shell/locale/LocaleManager'
import { useToast } from '../ui/useToast'

/** Tells the teacher how it went; answers whether it went well. */
export async function copyForTeacher(text: string, success = '复制成功'): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text)
    useToast().success(success)
    return true
  } catch (error) {
    logFailure('copy a text', error)
    useToast().error(useI18n().t('share.weixin.copyFail'))
    return false
  }
}
