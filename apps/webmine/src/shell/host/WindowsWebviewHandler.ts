import { localeOfHost } from '@teaching/locales'
import { eventBus } from '../eventBus'
import { LocaleManager } from '../locale/LocaleManager'
import { type UserRecord, useUserInfoStore } from '../session/userInfoStore'
import { commonCallbacks } from './commonCallbacks'
import { receiveFileChunk } from './receiveFile'

type Chunk = [fileId: string, fileName: string, chunkIndex: number, chunkData: string, totalChunks: number, parentId: string, netDriveId?: string]

function receive(...[fileId, fileName, chunkIndex, chunkData, totalChunks, parentId, netDriveId]: Chunk): void {
  receiveFileChunk({ fileId, fileName, chunkIndex, chunkData, totalChunks, parentId, netDriveId })
}

export const WindowsWebviewHandler = {
  ...commonCallbacks,
  updateUsb: (): void => eventBus.emit('host.drivesChanged', undefined),
  receive_file_chunk: receive,
  receive_file_chunk_v2: receive,

  update_language(code: string): void {
    void LocaleManager.getInstance().changeLocale(localeOfHost(code))
  },

  /** Somebody has signed in or out in another window; empty texts count too. */
  update_userInfo(userInfo: string, oldSystemToken: string, token: string): void {
    useUserInfoStore().setSession({ token, oldSystemToken, userInfo: JSON.parse(userInfo || 'null') as UserRecord | null })
  },
}
