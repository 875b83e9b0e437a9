import { logFailure } from '@teaching/failure-log'
import { AliOssUploader } from './AliOssUploader'
import type { OssUploadConfig } from './loadOssUploadConfig'
import type { UploadAnswer, UploadOptions, UploadProvider } from './UploadTask'

/** Names a provider with what its uploader takes. */
export interface UploadTarget {
  provider: UploadProvider
  /** As a function it is asked with the first upload, so that files can be taken before the line is there. */
  config: OssUploadConfig | (() => Promise<OssUploadConfig>)
}

/** One way to upload, whichever provider stands behind it. */
export class CloudUploader {
  readonly provider: UploadProvider
  #opened: AliOssUploader | undefined
  #opening: Promise<void> | undefined
  readonly #loadConfig: (() => Promise<OssUploadConfig>) | undefined

  constructor({ provider, config }: UploadTarget) {
    if (provider !== 'alioss') throw new Error(`不支持的云存储提供商: ${String(provider)}`)
    this.provider = provider
    if (typeof config === 'function') this.#loadConfig = config
    else this.#opened = new AliOssUploader(config)
  }

  get isOpen(): boolean {
    return this.#opened !== undefined
  }

  /** Before anything is sent. All that wait are served by one configuration; after a failure the next one asks again. */
  async open(): Promise<void> {
    this.#opening ??= this.#load().finally(() => { this.#opening = undefined })
    await this.#opening
  }

  async #load(): Promise<void> {
    if (this.#loadConfig) this.#opened = new AliOssUploader(await this.#loadConfig())
  }

  get #uploader(): AliOssUploader {
    if (!this.#opened) throw new Error('The uploader has not been opened')
    return this.#opened
  }

  upload(file: File, taskId?: string): Promise<UploadAnswer> {
    return this.#answer(this.#uploader.simpleUpload(file, taskId))
  }

  multipartUpload(file: File, options: UploadOptions = {}, taskId?: string): Promise<UploadAnswer> {
    return this.#answer(this.#uploader.multipartUpload(file, sendOptions(options), taskId))
  }

  advancedResumableUpload(file: File, options: UploadOptions = {}, taskId?: string): Promise<UploadAnswer> {
    return this.#answer(this.#uploader.resumableUpload(file, options.checkpointKey, sendOptions(options), taskId))
  }

  /** False when the provider has no such upload under way. */
  cancelSpecificTask(taskId: string): boolean {
    return this.#opened?.cancelSpecificTask(taskId) ?? false
  }

  cancel(): boolean {
    return this.#opened?.cancel() ?? false
  }

  async #answer(upload: Promise<{ url: string }>): Promise<UploadAnswer> {
    try {
      return { url: (await upload).url, provider: this.provider }
    } catch (error) {
      logFailure(`[${this.provider}] 文件上传失败`, error)
      throw error
    }
  }
}

function sendOptions({ parallel, partSize, timeout, onProgress }: UploadOptions) {
  return {
    ...(parallel && { parallel }),
    ...(partSize && { partSize }),
    ...(timeout && { timeout }),
    progress: (fraction: number) => onProgress?.(fraction, 0, 0),
  }
}
