import { type UsbDriveRecord, useUserInfoStore } from '../session/userInfoStore'
import { commonCallbacks } from './commonCallbacks'
import { receiveFileChunk } from './receiveFile'

export const AndroidWebviewHandler = {
  ...commonCallbacks,
  update_usb: (drives: UsbDriveRecord[]): void => useUserInfoStore().setUsbInfo(drives),
  receive_file_chunk_v2: receiveFileChunk,
}
