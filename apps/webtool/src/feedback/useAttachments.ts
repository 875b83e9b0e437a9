import { logFailure } from '@teaching/failure-log'
import { computed, onScopeDispose, reactive, ref } from 'vue'
import { whenHostReady } from '../shell/host'
import { useI18n } from '../shell/locale/LocalI18n'
import { showToast } from '../shell/utils/showToast'
import { pickFiles } from '../ui/pickFiles'
import { attachmentPicture, filePicture } from './attachmentPicture'
import { FeedbackOssUploader } from './FeedbackOssUploader'
import type { UploadEntry } from './UploadEntry'

/** The attachments of a report. Each goes into the storage as soon as it is chosen. */
export function useAttachments() {
  const { t } = useI18n()
  const entries = reactive(new Map<string, UploadEntry>())
  const percent = ref(0)
  const running = ref<AbortController>()
  const isUploading = computed(() => running.value !== undefined)

  // The host's token decides when the first voucher is asked for.
  const opening = whenHostReady().then(() => {
    const uploader = new FeedbackOssUploader(undefined, { schoolId: 0, clazzId: 0, directory: 'feedback', timeLevel: 1 })
    uploader.onProgress = ({ loaded, total }) => showProgress(loaded / (total || Number.POSITIVE_INFINITY))
    return uploader
  })

  function showProgress(fraction: number): void {
    percent.value = Math.floor(fraction * 100)
  }

  async function add(): Promise<void> {
    const [file] = await pickFiles('')
    if (!file || isUploading.value) return
    const { signal } = running.value = new AbortController()
    percent.value = 0
    try {
      const { saveUrl, filePathInfo: { fileSuffix } } = await (await opening).upload(file, { signal, onProgress: showProgress })
      // It ends in the file's name. In an address, and in a list of them, these signs would mean something else.
      const url = saveUrl.replace(/[#%,?]/g, (sign) => encodeURIComponent(sign))
      const imageUrl = await attachmentPicture(file, fileSuffix, url)
      if (!signal.aborted) entries.set(Math.random().toString(36).slice(2), { file, url, fileSuffix, imageUrl })
    } catch (error) {
      if (signal.aborted) return
      logFailure('<<< error >>>', error)
      showToast(t('axios.operationFailed'), 'error')
    } finally {
      running.value = undefined
    }
  }

  const cancel = () => running.value?.abort()

  function remove(key: string): void {
    release(entries.get(key)!)
    entries.delete(key)
  }

  onScopeDispose(() => {
    cancel()
    entries.forEach(release)
  })

  return reactive({ entries, percent, isUploading, add, cancel, remove, showAsFile })
}

/** The browser holds the picture of a video until it is told otherwise. */
function release({ imageUrl }: UploadEntry): void {
  if (imageUrl.startsWith('blob:')) URL.revokeObjectURL(imageUrl)
}

/** Not every kind of picture can be shown by a browser. */
function showAsFile(entry: UploadEntry): void {
  entry.imageUrl = filePicture
}

export type Attachments = ReturnType<typeof useAttachments>
