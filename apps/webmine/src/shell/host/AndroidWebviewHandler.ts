import { eventBus } from '../eventBus'
import { type UsbDriveRecord, useUserInfoStore } from '../session/userInfoStore'
import { commonCallbacks } from './commonCallbacks'
import { receiveFileChunk } from './receiveFile'

export const AndroidWebviewHandler = {
  ...commonCallbacks,

  /** Tells the bound ones only. */
  update_usb(drives: UsbDriveRecord[]): void {
    useUserInfoStore().setUsbInfo(drives)
    eventBus.emit('host.drivesChanged', undefined)
  },

  receive_file_chunk_v2: receiveFileChunk,
}
