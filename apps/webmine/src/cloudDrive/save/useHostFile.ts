import { computed, onScopeDispose, ref, watch } from 'vue'
import { closePop, startTransferFile } from '../../shell/host/bridge'
import { useUploadQueueStore } from '../../upload/uploadQueueStore'

/** Has the host send its file into a folder, and closes the window once the file is there. */
export function useHostFile() {
  const uploads = useUploadQueueStore()
  /** Asked, and nothing has come yet. */
  const isWaiting = ref(false)
  /** This window gets one file. */
  const task = computed(() => uploads.tasks.at(-1))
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
    isWaiting,
    async save(folderId: string): Promise<void> {
      isWaiting.value = true
      await startTransferFile(folderId)
    },
    retry: () => void uploads.retryTask(task.value!.id),
    cancel: () => uploads.resetQueue(),
  }
}
