import { logFailure } from '@teaching/failure-log'
import { requireSetting } from '../../shell/settings'
import { Uploader } from '../Uploader'
import { bearer, DriveFailure, driveRequest, percentOf, persist } from './driveRequest'
import { type DriveUploadOptions, openProgressDialog, progressOf } from './transfer'

export interface OneDriveConfig {
  accessToken: string
  /** The teacher's own drive when missing. */
  driveId?: string
  /** Where files go that name no folder of their own. */
  folderId?: string
}

interface DriveItem {
  webUrl?: string
}

interface UploadSession {
  uploadUrl: string
}

const fiveMegabytes = 5 * 1024 * 1024

/** Puts files into a OneDrive. Every upload answers the address of the new file, or an empty text. */
export class OneDriveUploader extends Uploader {
  constructor(private readonly config: OneDriveConfig) {
    super()
  }

  getBaseApiUrl(): string {
    const { driveId } = this.config
    return `${requireSetting('graphRoot')}${driveId ? `/drives/${encodeURIComponent(driveId)}` : '/me/drive'}`
  }

  /** For a file in one request. */
  getUploadUrl(name: string, folder?: string): string {
    return `${this.#addressOf(name, folder)}:/content`
  }

  getCreateUploadSessionUrl(name: string, folder?: string): string {
    return `${this.#addressOf(name, folder)}:/createUploadSession`
  }

  /** For a file in pieces. A name that is taken makes the service choose another. */
  async createUploadSession(name: string, folder?: string, signal?: AbortSignal): Promise<UploadSession> {
    try {
      const { data } = await driveRequest<UploadSession>({
        method: 'POST',
        url: this.getCreateUploadSessionUrl(name, folder),
        headers: { ...bearer(this.config.accessToken), 'Content-Type': 'application/json' },
        data: { item: { '@microsoft.graph.conflictBehavior': 'rename', name } },
        signal,
      })
      return data
    } catch (error) {
      if (!(error instanceof DriveFailure) || !error.status) throw error
      throw new DriveFailure(`创建上传会话失败: ${error.status} ${error.statusText}`, error.status)
    }
  }

  /** Sends a file in one request, which suits small ones. */
  simpleUpload(file: File, options: DriveUploadOptions = {}, taskId = ''): Promise<string> {
    if (file.size > 4 * 1024 * 1024) console.warn('文件大小超过4MB，建议使用分片上传')
    return this.run(taskId, async (signal) => {
      openProgressDialog(options)
      const { data } = await driveRequest<DriveItem>({
        method: 'PUT',
        url: this.getUploadUrl(options.name ?? file.name, options.folder),
        headers: { ...bearer(this.config.accessToken), 'Content-Type': file.type || 'application/octet-stream' },
        data: file,
        signal,
        onUploadProgress: percentOf(file, 0, progressOf(options, signal)),
      })
      return data.webUrl ?? ''
    })
  }

  /** Sends a file in pieces. */
  multipartUpload(file: File, options: DriveUploadOptions = {}, taskId = ''): Promise<string> {
    return this.#sendPieces(file, { ...options, retryLimit: 1 }, taskId)
  }

  /** The same, and tries each piece again after a failure. */
  advancedResumableUpload(file: File, options: DriveUploadOptions = {}, taskId = ''): Promise<string> {
    return this.#sendPieces(file, options, taskId, bearer(this.config.accessToken))
  }

  #sendPieces(file: File, options: DriveUploadOptions, taskId: string, headers = {}): Promise<string> {
    const { name = file.name, folder, chunkSize = fiveMegabytes, retryLimit = 3 } = options
    return this.run(taskId, async (signal) => {
      const { uploadUrl } = await this.createUploadSession(name, folder, signal)
      signal.addEventListener('abort', () => void this.#dropSession(uploadUrl))
      openProgressDialog(options)
      const report = progressOf(options, signal)
      for (let start = 0; start < file.size; start += chunkSize) {
        const end = Math.min(start + chunkSize, file.size)
        const { status, data } = await persist(retryLimit, signal, () => driveRequest<DriveItem>({
          method: 'PUT',
          url: uploadUrl,
          headers: { ...headers, 'Content-Range': `bytes ${start}-${end - 1}/${file.size}`, 'Content-Type': 'application/octet-stream' },
          data: file.slice(start, end),
          signal,
          onUploadProgress: percentOf(file, start, report),
        }))
        if (status === 200 || status === 201) return data.webUrl ?? ''
      }
      throw new Error('上传完成但未获得结果')
    })
  }

  async #dropSession(uploadUrl: string): Promise<void> {
    await driveRequest({ method: 'DELETE', url: uploadUrl, headers: bearer(this.config.accessToken) })
      .catch((error: unknown) => logFailure('drop an upload session', error))
  }

  /** The name is one segment of the address, whatever it holds. */
  #addressOf(name: string, folder = ''): string {
    const parent = folder || this.config.folderId
    const place = parent ? `/items/${encodeURIComponent(parent)}` : '/root'
    return `${this.getBaseApiUrl()}${place}:/${encodeURIComponent(name)}`
  }
}
