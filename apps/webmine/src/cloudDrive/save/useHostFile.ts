import { computed, onScopeDispose, watch } from 'vue'
import { useHostTransfer } from '../../resources/files/useHostTransfer'
import { closePop } from '../../shell/host/openPages'
import { useUploadQueueStore } from '../../upload/uploadQueueStore'

/** Has the host send its file into a folder, and closes the window once the file is there. */
export function useHostFile() {
  const uploads = useUploadQueueStore()
  const { canSave, isWaiting, askForFile } = useHostTransfer('startTransferFile')

  /** This window gets one file. */
  const earlier = new Set(uploads.tasks.map(({ id }) => id))
  const task = computed(() => uploads.tasks.find(({ id }) => !earlier.has(id)))
  const status = computed(() => task.value?.status)

  let closing: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(closing))

  // Only a file that is in the drive closes the window; a failure waits for the teacher.
  watch(status, (now) => {
    if (now) isWaiting.value = false
    if (now === 'success') closing = setTimeout(closePop, 1000)
  })

  return {
    task,
    canSave,
    isWaiting,
    save: askForFile,
    retry: () => void uploads.retryTask(task.value!.id),
    cancel: () => uploads.resetQueue(),
  }
}
