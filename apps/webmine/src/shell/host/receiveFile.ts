import { logFailure } from '@teaching/failure-log'
import { useToast } from '../../ui/useToast'
import { eventBus } from '../eventBus'
import { useI18n } from '../locale/LocaleManager'
import { getUrlParams } from '../session/addressTokens'
import { decodePieces } from './decodePieces'

declare module '../eventBus' {
  interface AppEvents {
    /** The host is sending a file: another piece of it has come. */
    'host.sendsFile': undefined
  }
}

interface FileTransfer {
  fileName: string
  totalChunks: number
  chunks: Map<number, string>
  lastUpdateTime: number
}

export interface FileChunk {
  fileId: string
  fileName: string
  chunkIndex: number | string
  /** Base64, cut anywhere. */
  chunkData: string
  totalChunks: number | string
  /** The folder that the file is for. */
  parentId: string
  /** The external drive that the file is for; empty for the teacher's own. */
  netDriveId?: string
}

const idleLimitMs = 60_000
const transfers = new Map<string, FileTransfer>()
let sweeping: ReturnType<typeof setInterval> | undefined

/** Takes one piece of a file that the host sends; with the last piece the file goes into a drive. */
export function receiveFileChunk({ fileId, fileName, chunkIndex, chunkData, totalChunks, parentId, netDriveId }: FileChunk): void {
  const transfer = transfers.get(fileId) ?? { fileName, totalChunks: Number(totalChunks), chunks: new Map(), lastUpdateTime: 0 }
  transfers.set(fileId, transfer)
  transfer.chunks.set(Number(chunkIndex), chunkData)
  transfer.lastUpdateTime = Date.now()
  sweeping ??= setInterval(sweep, 30_000)
  eventBus.emit('host.sendsFile', undefined)
  if (transfer.chunks.size !== transfer.totalChunks) return
  transfers.delete(fileId)
  const put = findPlace(String(parentId ?? ''), String(netDriveId ?? ''))
  joinFile(transfer).then(put).catch((error: unknown) => {
    logFailure('文件合并失败', error)
    useToast().error(useI18n().t('cloudDrive.upload.status.failed'))
  })
}

/** The page's address at this moment decides: one of those that save into an external drive, or any other. */
function findPlace(parentId: string, netDriveId: string): (file: File) => Promise<void> {
  if (!location.hash.includes('saveNetDrive')) {
    return async (file) => {
      const { useImportResource } = await import('../../upload/useImportResource')
      useImportResource({ parentId }).importOther(file, file.name)
    }
  }
  const { bizType = '' } = getUrlParams(location.hash)
  return async (file) => {
    const { handleFileUpload } = await import('../../upload/netDrives/handleFileUpload')
    await handleFileUpload(file, bizType, netDriveId, parentId)
  }
}

async function joinFile({ fileName, totalChunks, chunks }: FileTransfer): Promise<File> {
  const pieces = Array.from({ length: totalChunks }, (_, index) => {
    const piece = chunks.get(index)
    if (piece === undefined) throw new Error(`缺少切片 ${index}`)
    return piece
  })
  return new File(decodePieces(pieces), fileName)
}

/** A host that was closed in the middle never sends the rest. */
function sweep(): void {
  for (const [fileId, { lastUpdateTime }] of transfers) {
    if (Date.now() - lastUpdateTime > idleLimitMs) transfers.delete(fileId)
  }
  if (transfers.size) return
  clearInterval(sweeping)
  sweeping = undefined
}
