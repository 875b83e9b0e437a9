import { logFailure } from '@teaching/failure-log'
import { ref } from 'vue'
import { useToast } from '../../ui/useToast'
import { eventBus } from '../eventBus'
import { useI18n } from '../locale/LocaleManager'
import { teacherPresence } from '../session/teacherPresence'
import { decodePieces } from './decodePieces'

declare module '../eventBus' {
  interface AppEvents {
    /** The host is sending a file: another piece of it has come. */
    'host.sendsFile': undefined
    /** The host's file is whole. */
    'host.sentFile': SentFile
  }
}

/** Who has asked the host for its file, and on which page: by the time it comes, both may have changed. */
interface FileRequest {
  teacher: AbortSignal
  /** The page's address from "#" on. */
  page: string
}

export interface SentFile extends FileRequest {
  file: File
  /** The folder that it is for. */
  parentId: string
  /** The external drive that it is for; empty for the teacher's own. */
  netDriveId: string
}

interface FileTransfer extends FileRequest {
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
let latestRequest: FileRequest | undefined

const requestNow = (): FileRequest => ({ teacher: teacherPresence(), page: location.hash })

/** A page has asked the host for its file, and nothing has come yet. Until then the teacher's choice of a place stands. */
export const isFileAwaited = ref(false)

export function expectFile(): void {
  latestRequest = requestNow()
  isFileAwaited.value = true
}

function beginTransfer(fileName: string, totalChunks: number): FileTransfer {
  const transfer = { ...latestRequest ?? requestNow(), fileName, totalChunks, chunks: new Map(), lastUpdateTime: 0 }
  latestRequest = undefined
  return transfer
}

/** Takes one piece of a file that the host sends. The last piece makes it whole. */
export function receiveFileChunk({ fileId, fileName, chunkIndex, chunkData, totalChunks, parentId, netDriveId }: FileChunk): void {
  const transfer = transfers.get(fileId) ?? beginTransfer(fileName, Number(totalChunks))
  transfers.set(fileId, transfer)
  transfer.chunks.set(Number(chunkIndex), chunkData)
  transfer.lastUpdateTime = Date.now()
  sweeping ??= setInterval(sweep, 30_000)
  eventBus.emit('host.sendsFile', undefined)
  if (transfer.chunks.size !== transfer.totalChunks) return
  transfers.delete(fileId)
  const { teacher, page } = transfer
  if (teacher.aborted) return
  try {
    eventBus.emit('host.sentFile', { teacher, page, file: joinFile(transfer), parentId: String(parentId ?? ''), netDriveId: String(netDriveId ?? '') })
  } catch (error) {
    logFailure('文件合并失败', error)
    useToast().error(useI18n().t('cloudDrive.upload.status.failed'))
  }
}

function joinFile({ fileName, totalChunks, chunks }: FileTransfer): File {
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
