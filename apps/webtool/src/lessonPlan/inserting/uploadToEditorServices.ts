/*
 * Posts a dropped file to one of two upload addresses, for videos or for everything else, and
 * inserts a card with the address from the reply. Nothing is inserted until the upload is done,
 * and a failure ends in a log entry and a toast.
 */
import { logFailure } from '@teaching/failure-log'
import type { Editor } from '@tiptap/core'
import { useI18n } from '../../shell/locale/LocalI18n'
import { fileSizeText } from '../../shell/utils/fileSizeText'
import { showToast } from '../../shell/utils/showToast'
import { editorPluginOptions } from '../editorPluginOptions'

interface UploadReply {
  success?: boolean
  data?: { url?: string }
  url?: string
}

/** Files other than pictures that are dropped into the text go to the editor's own services. */
export async function insertDroppedFile(editor: Editor, file: File): Promise<void> {
  const { t } = useI18n()
  const isVideo = file.type.startsWith('video/')
  const { 'video-uploader': video, 'file-uploader': other } = editorPluginOptions
  // Only videos are measured here; other files are sent whatever their size.
  if (isVideo && file.size > video.limitSize) {
    showToast(t('common.fileTooLarge', { count: video.limitSize / 1024 / 1024 }), 'error')
    return
  }
  try {
    const body = new FormData()
    body.append('file', file)
    // No content type is set: the browser adds it with the boundary that separates the form's
    // parts.
    const response = await fetch(isVideo ? video.action : other.action, { method: 'POST', body })
    const reply = await response.json() as UploadReply
    // The address may lie inside `data` or at the top of the reply; the inner one wins.
    const url = reply.data?.url ?? reply.url
    if (!response.ok || !url) throw new Error(`The upload answers with status ${response.status}`)
    const value = { status: 'done', url, name: file.name, size: fileSizeText(file.size) }
    editor.chain().focus().insertCard(isVideo ? 'video' : 'file', value, isVideo ? 'block' : 'inline').run()
  } catch (error) {
    logFailure('upload a dropped file', error)
    showToast(t('editor.plugins.uploadFailed'), 'error')
  }
}
