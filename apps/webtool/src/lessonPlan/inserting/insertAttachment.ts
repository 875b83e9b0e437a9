/*
 * Lets the user pick one file, uploads it to storage and puts a card for it at the cursor. The
 * card goes in only after storage reports success, so the text never holds one for a failed
 * upload. A loading mask shows the progress meanwhile.
 */
import { logFailure } from '@teaching/failure-log'
import type { Editor } from '@tiptap/core'
import { useI18n } from '../../shell/locale/LocalI18n'
import { uploadCheckDefaults, uploadFileToOss } from '../../shell/storage'
import { fileSizeText } from '../../shell/utils/fileSizeText'
import { showLoadingMask } from '../../shell/utils/loadingMask'
import { showToast } from '../../shell/utils/showToast'
import { editorPluginOptions } from '../editorPluginOptions'
import { pickFiles } from '../../ui/pickFiles'

/**
 * Looked up by the MIME type the browser reports. Other types take what follows the last dot of
 * the name: "notes.pptx" gives "pptx".
 */
const extensionOfType: Record<string, string> = {
  'application/pdf': 'pdf',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
  'video/mp4': 'mp4',
  'audio/mpeg': 'mp3',
}

/** Uploads a file and puts a card that names it into the text. */
export async function insertAttachment(editor: Editor): Promise<void> {
  const { t } = useI18n()
  const { accept, limitSize } = editorPluginOptions['custom-appendix']
  const [file] = await pickFiles(accept)
  if (!file) return
  if (file.size > limitSize) {
    // Both sizes are in bytes and the message wants megabytes: 52428800 is shown as 50.
    showToast(t('common.fileTooLarge', { count: limitSize / 1024 / 1024 }), 'error')
    return
  }
  const showProgress = (percent: number) => showLoadingMask(true, `${file.name} ${percent}%`)
  try {
    showProgress(0)
    const { success, saveFilePath, status } = await uploadFileToOss(uploadCheckDefaults, file, { onProgress: showProgress })
    // A refusal by storage thus ends in the same catch as a broken connection.
    if (!success) throw new Error(`The storage answers with status ${status}`)
    const ext = extensionOfType[file.type] ?? file.name.split('.').at(-1)
    editor.chain().focus().insertCard('custom-appendix', { src: saveFilePath, ext, name: file.name, size: fileSizeText(file.size), mode: 1 }).run()
  } catch (error) {
    logFailure('attach a file', error)
    showToast(t('editor.plugins.uploadFailed'), 'error')
  } finally {
    // Runs after a failure too, or the mask would stay over the page.
    showLoadingMask(false)
  }
}
