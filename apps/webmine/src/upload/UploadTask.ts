import type { SendOptions } from './AliOssUploader'
import type { DriveUploadOptions } from './netDrives/transfer'

/** Where uploads go: the object storage, or an external drive. */
export type UploadProvider = 'alioss' | 'baidupan' | 'googledrive' | 'onedrive'

export type UploadStatus = 'pending' | 'uploading' | 'paused' | 'success' | 'failed' | 'canceled'

export type UploadType = 'simple' | 'multipart' | 'resumable'

export interface UploadAnswer {
  url: string
  provider: UploadProvider
}

export interface UploadOptions extends Omit<SendOptions & DriveUploadOptions, 'onProgress'> {
  /** The object storage reports the fraction done, from 0 to 1, and drives the whole percentage. */
  onProgress?: (done: number, ...more: unknown[]) => void
  /** Belongs to the upload: the file counts as uploaded once this is done too. */
  complete?: (answer: UploadAnswer, task: UploadTask) => Promise<void>
  onSuccess?: (answer: UploadAnswer, task: UploadTask) => void
  onError?: (error: Error, task: UploadTask) => void
}

/** What the queue is asked to do. */
export interface UploadRequest {
  file: File
  /** The file's own name when missing. */
  fileName?: string
  /** The queue's when missing. */
  provider?: UploadProvider
  options?: UploadOptions
  /** One request when missing. */
  uploadType?: UploadType
  path?: string
  customData?: unknown
}

/** One file on its way. */
export interface UploadTask {
  id: string
  file: File
  fileName: string
  provider: UploadProvider
  status: UploadStatus
  /** As the provider reports it; 100 once the file is there. */
  progress: number
  options: UploadOptions
  uploadType: UploadType
  /** The directory, for providers that take one. */
  path: string
  customData?: unknown
  wasPaused: boolean
  /** The provider's answer; a retry then only completes the upload. */
  result?: UploadAnswer
  error?: Error
}
