import { logFailure } from '@teaching/failure-log'
import { UploadCancelled } from '@teaching/uploads'
import type { AxiosRequestConfig } from 'axios'
import { requireSetting, settings } from '../../shell/settings'
import { digestsOf } from '../digests/digestsOf'
import { Uploader } from '../Uploader'
import { uploadRecords } from '../uploadRecords'
import { DriveFailure, driveRequest } from './driveRequest'
import { type DriveUploadOptions, openProgressDialog, progressOf } from './transfer'

export interface BaiduPanConfig {
  accessToken: string
  /** Names the folder below "/apps" for files that are given none. */
  appName: string
  /** How long (ms) one request may take. */
  timeout?: number
}

/** An upload that the service has agreed to. */
export interface UploadContext {
  uploadId: string
  /** The pieces' digests. */
  blockList: string[]
  path: string
  fileSize: number
}

interface Checkpoint {
  context: UploadContext
  completedChunks: number[]
}

export interface BaiduFile {
  name: string
  url: string
  fs_id?: number | string
  path?: string
}

export interface ShareResult {
  link: string
  password: string
}

interface BaiduReply {
  errno?: number | string
  [field: string]: unknown
}

const chunkSize = 4 * 1024 * 1024

const records = uploadRecords<Checkpoint>('baidupan-checkpoint-')

const createRefusals: Record<number, string> = {
  '-10': '云盘容量已满，创建文件失败~',
  '-7': '文件或目录名错误或无权访问~',
  '-8': '文件或目录已存在\t~',
  10: '文件或目录名错误或无权访问~',
  31190: '文件不存在\t~',
  31355: '参数异常~',
  31365: '文件总大小超限~',
}

/**
 * Puts files into a Baidu Netdisk: the service agrees to a file by its pieces' digests, takes the pieces one after
 * another and makes the file of them. The file is there only when the last step has succeeded.
 */
export class BaiduPanUploader extends Uploader {
  constructor(private readonly config: BaiduPanConfig) {
    super()
  }

  simpleUpload(file: File, { name }: DriveUploadOptions = {}, taskId = ''): Promise<BaiduFile> {
    return this.multipartUpload(file, { name }, taskId)
  }

  multipartUpload(file: File, options: DriveUploadOptions = {}, taskId = ''): Promise<BaiduFile> {
    const { name = file.name, folder } = options
    return this.run(taskId, async (signal) => {
      const path = folder === undefined ? this.#pathInAppFolder(name) : `${folder}/${name}`
      const context = await this.precreate(path, file.size, await digestsOf(file, { algorithm: 'md5', pieceSize: chunkSize }, signal), signal)
      openProgressDialog(options)
      const report = progressOf(options, signal)
      const chunks = this.sliceFile(file)
      const digests: string[] = []
      for (const [index, chunk] of chunks.entries()) {
        digests.push(await this.uploadChunk(chunk, context, index, signal).catch(explain(`分片 ${index} 上传失败`)))
        report(Math.floor((digests.length / chunks.length) * 100), digests.length, chunks.length)
      }
      return this.#finish(name, context, digests, signal)
    })
  }

  /** Continues where an earlier upload of the same file broke off. */
  async resumableUpload(file: File, options: DriveUploadOptions = {}, taskId = ''): Promise<BaiduFile> {
    const { name = file.name, checkpointKey: key = records.keyOf(name), onProgress } = options
    let isContinued = false
    try {
      const stored = await this.run(taskId, async (signal) => {
        const digests = await digestsOf(file, { algorithm: 'md5', pieceSize: chunkSize }, signal)
        const earlier = records.read(key)
        // Only the same bytes fit to the pieces that are there already.
        isContinued = earlier?.context?.blockList?.join() === digests.join() && earlier.context.fileSize === file.size
        const context = isContinued ? earlier!.context : await this.precreate(this.#pathInAppFolder(name), file.size, digests, signal)
        const completed = new Set(isContinued ? earlier!.completedChunks : [])
        const keep = () => records.write(key, { context, completedChunks: [...completed] })
        keep()
        const chunks = this.sliceFile(file)
        const report = () => {
          if (!signal.aborted) onProgress?.((completed.size / (chunks.length || 1)) * 100, completed.size, chunks.length)
        }
        report()
        for (const [index, chunk] of chunks.entries()) {
          if (completed.has(index)) continue
          await this.uploadChunk(chunk, context, index, signal)
          completed.add(index)
          keep()
          report()
        }
        return this.#finish(name, context, context.blockList, signal)
      })
      records.remove(key)
      return stored
    } catch (error) {
      // The service may have dropped what an earlier upload left there: the next one begins anew.
      if (error instanceof UploadCancelled || (isContinued && isRefused(error as DriveFailure))) records.remove(key)
      throw error
    }
  }

  /** Also gives a link under which others get the file. Without one the file is there all the same. */
  async uploadAndShare(file: File, { expiresDays, ...options }: DriveUploadOptions & { expiresDays?: number } = {}): Promise<BaiduFile & { shareLink?: string; sharePassword?: string }> {
    const stored = await this.multipartUpload(file, { ...options, folder: undefined })
    if (!stored.fs_id) return stored
    try {
      const { link, password } = await this.getShareLink(stored.fs_id, expiresDays)
      return { ...stored, url: link, shareLink: link, sharePassword: password }
    } catch (error) {
      logFailure('获取分享链接失败，但文件已上传成功', error)
      return stored
    }
  }

  async getShareLink(fileId: number | string, days = 7): Promise<ShareResult> {
    const fields = { fsids: JSON.stringify([fileId]), period: String(days), pwd: this.generateRandomPassword(), channel_list: '[]' }
    const { link, pwd } = await this.#call(`${requireSetting('baiduApiRoot')}/rest/2.0/xpan/share`, 'create', fields, '获取分享链接失败')
    return { link: String(link), password: String(pwd) }
  }

  generateRandomPassword(): string {
    const characters = 'abcdefghijklmnopqrstuvwxyz0123456789'
    let password = ''
    while (password.length < 4) {
      const [byte = 0] = crypto.getRandomValues(new Uint8Array(1))
      // Above the last full round the first characters would come more often.
      if (byte < 252) password += characters[byte % 36]
    }
    return password
  }

  /** Whoever knows no task means the uploads that have none. */
  override cancelSpecificTask(taskId: string): boolean {
    return super.cancelSpecificTask(taskId) || this.cancelUnnamed()
  }

  sliceFile(file: File, size = chunkSize): Blob[] {
    return Array.from({ length: Math.ceil(file.size / size) }, (_, index) => file.slice(index * size, (index + 1) * size))
  }

  async precreate(path: string, size: number, digests: string[], signal?: AbortSignal): Promise<UploadContext> {
    const fields = { path, size: String(size), isdir: '0', autoinit: '1', rtype: '1', block_list: JSON.stringify(digests) }
    const { uploadid } = await this.#call(fileApi(), 'precreate', fields, '百度网盘预上传失败', { signal })
    return { uploadId: String(uploadid), blockList: digests, path, fileSize: size }
  }

  /** Answers the digest of what has arrived. */
  async uploadChunk(chunk: Blob, { path, uploadId }: Pick<UploadContext, 'path' | 'uploadId'>, index: number, signal?: AbortSignal): Promise<string> {
    const form = new FormData()
    form.append('file', chunk)
    const { data } = await driveRequest<{ md5?: string }>({
      method: 'POST',
      url: `${requireSetting('baiduProxyOrigin')}/other-api/pan-baidu-pcs/superfile2`,
      params: { method: 'upload', access_token: this.config.accessToken, type: 'tmpfile', path, uploadid: uploadId, partseq: index },
      data: form,
      timeout: this.#timeout,
      signal,
    }).catch(explain('分片上传失败'))
    if (!data.md5) throw new DriveFailure('分片上传失败: 未返回MD5值', 200)
    return data.md5
  }

  createFile({ path, fileSize, uploadId }: UploadContext, digests: string[], signal?: AbortSignal): Promise<BaiduReply> {
    const fields = { path, size: String(fileSize), isdir: '0', rtype: '1', uploadid: uploadId, block_list: JSON.stringify(digests) }
    return this.#call(fileApi(), 'create', fields, '创建文件失败', { signal }, createRefusals)
  }

  async #finish(name: string, context: UploadContext, digests: string[], signal: AbortSignal): Promise<BaiduFile> {
    const { fs_id, path } = await this.createFile(context, digests, signal)
    return { name, url: settings.baiduShareUrl, fs_id: fs_id as BaiduFile['fs_id'], path: path as string | undefined }
  }

  #pathInAppFolder(name: string): string {
    return `/apps/${this.config.appName}/${name}`
  }

  get #timeout(): number {
    return this.config.timeout ?? 60_000
  }

  /** The service tells a refusal by its `errno`, in a reply that has succeeded. */
  async #call(url: string, method: string, fields: Record<string, string>, failure: string, more: AxiosRequestConfig = {}, refusals: Record<number, string> = {}): Promise<BaiduReply> {
    const { data } = await driveRequest<BaiduReply>({
      ...more,
      method: 'POST',
      url,
      params: { method, access_token: this.config.accessToken },
      data: new URLSearchParams(fields),
      timeout: this.#timeout,
    }).catch(explain(failure))
    const errno = Number(data.errno)
    if (errno === 0) return data
    throw new DriveFailure(`${failure}: ${refusals[errno] ?? `${failure}: ${String(data.errno ?? data.code)}`}`, errno)
  }
}

const fileApi = () => `${requireSetting('baiduProxyOrigin')}/other-api/pan-baidu-xpan/file`

/** Names the step that has failed. */
const explain = (step: string) => (error: unknown): never => {
  throw new DriveFailure(`${step}: ${(error as Error).message}`, (error as DriveFailure).status)
}

const driveIsFull = -10

/** Whether the service wants no more of this upload. A broken line, a service in trouble and a full drive pass. */
function isRefused({ status }: Partial<DriveFailure>): boolean {
  return status !== undefined && status !== driveIsFull && Math.floor(status / 100) !== 5
}
