/*
 * Sends files to Google Drive, either in one multipart request or in pieces through an upload
 * session. Both ways work inside `run`, whose signal goes into each request. The session way must
 * open its session first; then the pieces go out in order from one shared `offset`, which follows
 * what the service confirms. A progress record is written after each confirmed piece and removed
 * on success or cancellation.
 */
import { UploadCancelled } from '@teaching/uploads'
import { requireSetting } from '../../shell/settings'
import { Uploader } from '../Uploader'
import { uploadRecords } from '../uploadRecords'
import { bearer, DriveFailure, driveRequest, percentOf, persist } from './driveRequest'
import { type DriveUploadOptions, openProgressDialog, progressOf } from './transfer'

export interface GoogleDriveConfig {
  accessToken: string
  scopes?: string[]
  /** Where files go that name no folder of their own. */
  folderId?: string
}

/** How far an upload came. Nothing continues it: name and size prove neither file nor folder nor account. */
interface ResumeRecord {
  uploadUrl: string
  /**
   * Bytes the service has confirmed, and so also the position of the next byte to send.
   */
  uploadedBytes: number
  fileSize: number
  fileName: string
  lastUpdate: string
}

interface DriveFile {
  id: string
}

/**
 * Google takes pieces other than the last only in multiples of 256 KiB. This is 20 of them, and a
 * caller's `chunkSize` has to keep to that too.
 */
const fiveMegabytes = 5 * 1024 * 1024

const records = uploadRecords<ResumeRecord>('googledrive-upload-')

const address = () => `${requireSetting('googleUploadRoot')}/upload/drive/v3/files`

/** Puts files into a Google Drive. Every upload answers the id of the new file. */
export class GoogleDriveUploader extends Uploader {
  readonly #config: GoogleDriveConfig

  constructor(config: GoogleDriveConfig) {
    super()
    // A copy, so `setAccessToken` leaves the caller's object alone. Scopes given by the caller
    // replace the default.
    this.#config = { scopes: ['https://www.googleapis.com/auth/drive.file'], ...config }
  }

  async initialize(): Promise<true> {
    if (!this.#config.accessToken) throw new Error('必须提供 accessToken 才能使用 Google Drive API')
    return true
  }

  /**
   * Counts for requests built afterwards; the pieces of an open session carry no token.
   */
  setAccessToken(token: string): void {
    this.#config.accessToken = token
  }

  /** Sends a file in one request. */
  async simpleUpload(file: File, options: DriveUploadOptions = {}, taskId = ''): Promise<string> {
    await this.initialize()
    return this.run(taskId, async (signal) => {
      const form = new FormData()
      // Google expects the metadata part before the content, so the order of these two appends
      // matters.
      form.append('metadata', new Blob([JSON.stringify(this.#describe(file, options))], { type: 'application/json' }))
      form.append('file', file)
      openProgressDialog(options)
      try {
        const { data } = await driveRequest<DriveFile>({
          method: 'POST', url: address(), params: { uploadType: 'multipart' }, headers: bearer(this.#config.accessToken), data: form, signal,
        })
        return data.id
      } catch (error) {
        // Only a failure with an HTTP status is reworded; others pass unchanged.
        if (!(error instanceof DriveFailure) || !error.status) throw error
        throw new DriveFailure(`上传失败: ${error.statusText || error.status}`, error.status)
      }
    })
  }

  /** The same: Google's word for it tells of the request's parts, not the file's. */
  multipartUpload(file: File, options?: DriveUploadOptions, taskId?: string): Promise<string> {
    return this.simpleUpload(file, options, taskId)
  }

  /** Sends a file in pieces, each of which is tried again after a failure. */
  async advancedResumableUpload(file: File, options: DriveUploadOptions = {}, taskId = ''): Promise<string> {
    await this.initialize()
    const { name = file.name, chunkSize = fiveMegabytes, retryLimit = 3 } = options
    const recordKey = records.keyOf(`${name}-${file.size}`)
    try {
      const id = await this.run(taskId, async (signal) => {
        const uploadUrl = await this.#openSession(file, options, signal)
        const report = progressOf(options, signal)
        // Lives outside `sendPiece`, so a repeated attempt starts from the last confirmed
        // position.
        let offset = 0
        openProgressDialog(options)

        /** Answers the file once the service has all of it. */
        const sendPiece = async (): Promise<DriveFile | undefined> => {
          // `end` is exclusive, the header's last byte inclusive: the third piece of a 12 MiB file
          // is `bytes 10485760-12582911/12582912`.
          const end = Math.min(offset + chunkSize, file.size)
          const { status, headers, data } = await driveRequest<DriveFile>({
            method: 'PUT',
            url: uploadUrl,
            headers: { 'Content-Range': `bytes ${offset}-${end - 1}/${file.size}`, 'Content-Type': typeOf(file) },
            data: file.slice(offset, end),
            signal,
            // Google says "go on" with 308, which is no redirect here.
            validateStatus: (answered) => (answered >= 200 && answered < 300) || answered === 308,
            onUploadProgress: percentOf(file, offset, report),
          })
          if (status === 200 || status === 201) return data
          // A 308 may confirm less than was sent, and without a range it confirms nothing; another
          // success status counts as the whole piece.
          const reached = status === 308 ? readRange(headers.range) : end
          const isFurther = reached !== undefined && reached > offset
          offset = reached ?? offset
          // Without this a service that confirms nothing would keep the outer loop running,
          // outside the retry limit. `offset` is set before it, so the next attempt starts where
          // the service stands.
          if (!isFurther) throw new DriveFailure('The drive has taken nothing of this piece', status)
          records.write(recordKey, { uploadUrl, uploadedBytes: offset, fileSize: file.size, fileName: name, lastUpdate: new Date().toISOString() })
          return undefined
        }

        while (offset < file.size) {
          // Each round has its own `retryLimit`; an undefined answer means that more bytes are
          // due.
          const stored = await persist(retryLimit, signal, sendPiece, (status) => status === 403 || status === 404)
          if (stored) return stored.id
        }
        throw new Error('上传已完成，但未收到成功响应，请检查文件是否已上传')
      })
      records.remove(recordKey)
      return id
    } catch (error) {
      if (error instanceof UploadCancelled) records.remove(recordKey)
      throw error
    }
  }

  /**
   * Announces type and size before any content is sent, and answers the address from the
   * `Location` header to which the pieces go.
   */
  async #openSession(file: File, options: DriveUploadOptions, signal: AbortSignal): Promise<string> {
    const { headers } = await driveRequest({
      method: 'POST',
      url: address(),
      params: { uploadType: 'resumable' },
      headers: {
        ...bearer(this.#config.accessToken),
        'Content-Type': 'application/json; charset=UTF-8',
        'X-Upload-Content-Type': typeOf(file),
        'X-Upload-Content-Length': String(file.size),
      },
      data: this.#describe(file, options),
      signal,
    })
    if (!headers.location) throw new Error('The drive has opened no upload session')
    return String(headers.location)
  }

  /**
   * An empty `folder` falls back to the configured one. With neither, `parents` is left out and
   * Google puts the file into the drive's root.
   */
  #describe(file: File, { name = file.name, folder }: DriveUploadOptions) {
    const parent = folder || this.#config.folderId
    return { name, ...(parent && { parents: [parent] }) }
  }
}

const typeOf = (file: File) => file.type || 'application/octet-stream'

/** "bytes=0-524287" names the last byte that has arrived. */
function readRange(range: unknown): number | undefined {
  // Adding one turns the last byte into the next offset: 524287 gives 524288. No match stays
  // undefined, so that it isn't taken for a position.
  const last = /-(\d+)$/.exec(String(range ?? ''))?.[1]
  return last === undefined ? undefined : Number(last) + 1
}
