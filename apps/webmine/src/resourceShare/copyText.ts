import { logFailure } from '@teaching/failure-log'
import { useI18n } from '../shell/locale/LocaleManager'
import { useToast } from '../ui/useToast'

/** Tells the teacher how it went; answers whether it went well. */
export async function copyForTeacher(text: string, success = '复制成功'): Promise<boolean> {
  try {
    await copyText(text)
    useToast().success(success)
    return true
  } catch (error) {
    logFailure('copy a text', error)
    useToast().error(useI18n().t('share.weixin.copyFail'))
    return false
  }
}

/** Pages that a host opens without encryption have no clipboard of their own: there the old way remains. */
export async function copyText(text: string): Promise<void> {
  if (navigator.clipboard) return navigator.clipboard.writeText(text)
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  if (!isCopied) throw new Error('The text cannot be copied')
}
