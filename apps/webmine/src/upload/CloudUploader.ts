import { logFailure } from '@teaching/failure-log'
import { AliOssUploader } from './AliOssUploader'
import type { OssUploadConfig } from './loadOssUploadConfig'
import type { UploadAnswer, UploadOptions, UploadProvider } from './UploadTask'

/** Names a provider with what its uploader takes. */
export interface UploadTarget {
  provider: UploadProvider
  config: OssUploadConfig
}

/** One way to upload, whichever provider stands behind it. */
export class CloudUploader {
  readonly provider: UploadProvider
  readonly #uploader: AliOssUploader

  constructor({ provider, config }: UploadTarget) {
    if (provider !== 'alioss') throw new Error(`不支持的云存储提供商: ${String(provider)}`)
    this.provider = provider
    this.#uploader = new AliOssUploader(config)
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
    return this.#uploader.cancelSpecificTask(taskId)
  }

  cancel(): boolean {
    return this.#uploader.cancel()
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
