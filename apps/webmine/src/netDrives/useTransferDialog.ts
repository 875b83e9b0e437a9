import { onScopeDispose, reactive } from 'vue'
import type { TransferStatus } from '../resources/dialogs/TransferDialog.vue'
import { eventBus } from '../shell/eventBus'
import { closePop } from '../shell/host/openPages'
import type { NetDriveRef } from './netDrive'

/** Follows what is on its way into an external drive. Only a file that is there counts as saved. */
export function useTransferDialog(drive: NetDriveRef, saveType: 'save' | 'upload') {
  const transfer = reactive({ isShown: false, percent: 0, status: 'uploading' as TransferStatus })
  let closing: ReturnType<typeof setTimeout> | undefined

  function toggle(isShown: boolean): void {
    clearTimeout(closing)
    Object.assign(transfer, { isShown, percent: 0, status: 'uploading' })
  }

  function report(percent: number): void {
    transfer.percent = Math.min(100, percent)
  }

  function finish(): void {
    // The upload may belong to a drive that was left.
    if (!transfer.isShown) return
    Object.assign(transfer, { percent: 100, status: 'success' })
    closing = setTimeout(() => {
      toggle(false)
      if (saveType === 'save') void closePop()
    }, 2000)
  }

  eventBus.on('netDrive.openProgressDialog', toggle)
  eventBus.on('netDrive.progress', report)
  eventBus.on('netDrive.uploaded', finish)
  onScopeDispose(() => {
    clearTimeout(closing)
    eventBus.off('netDrive.openProgressDialog', toggle)
    eventBus.off('netDrive.progress', report)
    eventBus.off('netDrive.uploaded', finish)
  })

  return {
    transfer,
    cancel(): void {
      // With everything there the provider makes the file, which nobody can call back: the end is told all the same.
      if (transfer.percent < 100) eventBus.emit('netDrive.cancelUpload', { bizType: drive.bizType, netDriveId: drive.id, taskId: '' })
      toggle(false)
    },
    close(): void {
      toggle(false)
      void closePop()
    },
  }
}
