import { logFailure } from '@teaching/failure-log'
import { debounce } from 'lodash-es'
import { onScopeDispose, ref } from 'vue'
import { eventBus } from '../../shell/eventBus'
import { callHostPatiently, hostOffers } from '../../shell/host/callHost'
import { expectFile, isFileAwaited } from '../../shell/host/receiveFile'
import { useI18n } from '../../shell/locale/LocaleManager'
import { useToast } from '../../ui/useToast'

const patienceMs = 10_000

interface TransferCalls {
  /** Into a folder of the teacher's own drive; "" for its top. */
  startTransferFile: [folderId: string]
  /** Into a folder of an external drive. */
  startTransferFileV2: [driveId: string, target: string]
}

/** Has the host send its file to the page, and waits for the first pieces. */
export function useHostTransfer<Call extends keyof TransferCalls>(call: Call) {
  const canSave = ref(false)
  void hostOffers(call).then((isOffered) => { canSave.value = isOffered })

  // The teacher may pick the file in the host, and may think better of it: then nothing ever comes.
  const endWaiting = debounce(() => { isFileAwaited.value = false }, patienceMs)
  eventBus.on('host.sendsFile', endWaiting)
  onScopeDispose(() => {
    endWaiting.flush()
    eventBus.off('host.sendsFile', endWaiting)
  })

  return {
    canSave,
    isWaiting: isFileAwaited,
    async askForFile(...target: TransferCalls[Call]): Promise<void> {
      expectFile()
      endWaiting()
      try {
        await callHostPatiently(call, ...target)
      } catch (error) {
        logFailure('ask the host for its file', error)
        isFileAwaited.value = false
        useToast().error(useI18n().t('cloudDrive.upload.status.failed'))
      }
    },
  }
}
