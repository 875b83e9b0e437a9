import { debounce } from 'lodash-es'
import { computed, onScopeDispose, ref, watch } from 'vue'
import { startTransferFile } from '../../resources/files/hostFiles'
import { eventBus } from '../../shell/eventBus'
import { hostOffers } from '../../shell/host/callHost'
import { closePop } from '../../shell/host/openPages'
import { useI18n } from '../../shell/locale/LocaleManager'
import { useToast } from '../../ui/useToast'
import { useUploadQueueStore } from '../../upload/uploadQueueStore'

const patienceMs = 10_000

/** Has the host send its file into a folder, and closes the window once the file is there. */
export function useHostFile() {
  const uploads = useUploadQueueStore()
  const canSave = ref(false)
  void hostOffers('startTransferFile').then((isOffered) => { canSave.value = isOffered })

  /** Asked, and nothing has come yet. */
  const isWaiting = ref(false)
  // The teacher may pick the file in the host, and may think better of it: then nothing ever comes.
  const endWaiting = debounce(() => { isWaiting.value = false }, patienceMs)
  eventBus.on('host.sendsFile', endWaiting)

  /** This window gets one file. */
  const earlier = new Set(uploads.tasks.map(({ id }) => id))
  const task = computed(() => uploads.tasks.find(({ id }) => !earlier.has(id)))
  const status = computed(() => task.value?.status)

  let closing: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => {
    clearTimeout(closing)
    endWaiting.cancel()
    eventBus.off('host.sendsFile', endWaiting)
  })

  // Only a file that is in the drive closes the window; a failure waits for the teacher.
  watch(status, (now) => {
    if (now) isWaiting.value = false
    if (now !== 'success') return
    useToast().success(useI18n().t('cloudDrive.message.success.saveSuccess'))
    closing = setTimeout(closePop, 1000)
  })

  return {
    task,
    canSave,
    isWaiting,
    async save(folderId: string): Promise<void> {
      isWaiting.value = true
      endWaiting()
      await startTransferFile(folderId)
    },
    retry: () => void uploads.retryTask(task.value!.id),
    cancel: () => uploads.resetQueue(),
  }
}
