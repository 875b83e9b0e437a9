/*
 * Sends files to the object storage or an external drive through one set of methods that answer in
 * one form. A call to upload gets a cancellable run from the base class, waits inside it for the
 * provider's uploader, and hands the file over under the same task id. That id ties the two layers
 * together: stopping the outer run also stops the inner one. The uploader is opened with the first
 * call that needs it, and its configuration is resolved then.
 */
import { logFailure } from '@teaching/failure-log'
import { once } from '@teaching/painted/once'
import { UploadCancelled } from '@teaching/uploads'
import { AliOssUploader } from './AliOssUploader'
import type { OssUploadConfig } from './loadOssUploadConfig'
import type { BaiduPanConfig, BaiduPanUploader, ShareResult } from './netDrives/BaiduPanUploader'
import type { GoogleDriveConfig } from './netDrives/GoogleDriveUploader'
import type { OneDriveConfig } from './netDrives/OneDriveUploader'
import { Uploader } from './Uploader'
import type { UploadAnswer, UploadOptions, UploadProvider } from './UploadTask'

/** Each provider's uploader with what it takes. Those of external drives come when they are needed. */
const openers = {
  alioss: async (config: OssUploadConfig) => new AliOssUploader(config),
  baidupan: async (config: BaiduPanConfig) => new (await import('./netDrives/BaiduPanUploader')).BaiduPanUploader(config),
  googledrive: async (config: GoogleDriveConfig) => new (await import('./netDrives/GoogleDriveUploader')).GoogleDriveUploader(config),
  onedrive: async (config: OneDriveConfig) => new (await import('./netDrives/OneDriveUploader')).OneDriveUploader(config),
} satisfies Record<UploadProvider, unknown>

type Openers = typeof openers
type ProviderUploader = Awaited<ReturnType<Openers[UploadProvider]>>
type ConfigOf<Provider extends UploadProvider> = Parameters<Openers[Provider]>[0]

/** Names a provider with what its uploader takes. */
export type UploadTarget = {
  [Provider in UploadProvider]: {
    provider: Provider
    /** As a function it is asked with the first upload, so that files can be taken before the line is there. */
    config: ConfigOf<Provider> | (() => Promise<ConfigOf<Provider>>)
  }
}[UploadProvider]

/**
 * Uploaders answer either a bare address or an object that holds one; #send brings both to the
 * same form.
 */
type Stored = string | { url: string }

/** One way to upload, whichever provider stands behind it. */
export class CloudUploader extends Uploader {
  readonly provider: UploadProvider
  readonly #target: UploadTarget

  constructor(target: UploadTarget) {
    super()
    // An unknown provider is refused here, before a file is taken or a configuration is asked for.
    if (!(target.provider in openers)) throw new Error(`不支持的云存储提供商: ${String(target.provider)}`)
    this.provider = target.provider
    this.#target = target
  }

  upload(file: File, taskId?: string): Promise<UploadAnswer> {
    return this.#send(taskId, (uploader, task) => uploader.simpleUpload(file, {}, task))
  }

  multipartUpload(file: File, options: UploadOptions = {}, taskId?: string): Promise<UploadAnswer> {
    return this.#send(taskId, (uploader, task) => uploader.multipartUpload(file, options, task))
  }

  advancedResumableUpload(file: File, options: UploadOptions = {}, taskId?: string): Promise<UploadAnswer> {
    // The object storage's uploader calls this method resumableUpload, the others
    // advancedResumableUpload, so the method that is present decides which one is called.
    return this.#send(taskId, (uploader, task) => ('resumableUpload' in uploader
      ? uploader.resumableUpload(file, options, task)
      : uploader.advancedResumableUpload(file, options, task)))
  }

  /** Answers a link for others, too. */
  async uploadAndShare(file: File, options?: Parameters<BaiduPanUploader['uploadAndShare']>[1]) {
    const uploader = await this.#openBaidu('只有百度网盘支持上传并获取分享链接')
    const { url, shareLink, sharePassword } = await uploader.uploadAndShare(file, options)
    return { url, provider: this.provider, shareLink, sharePassword }
  }

  async getShareLink(fileId: number | string, days?: number): Promise<{ url: string; password: string }> {
    const { link, password }: ShareResult = await (await this.#openBaidu('只有百度网盘支持获取分享链接')).getShareLink(fileId, days)
    return { url: link, password }
  }

  async #openBaidu(refusal: string): Promise<BaiduPanUploader> {
    // Only this check makes the cast below hold: the provider picks the opener, so "baidupan"
    // can't yield another uploader.
    if (this.provider !== 'baidupan') throw new Error(refusal)
    return await this.#open() as BaiduPanUploader
  }

  /** All that wait are served by one configuration. */
  readonly #open = once(async (): Promise<ProviderUploader> => {
    const { provider, config } = this.#target
    // UploadTarget pairs each provider with its own configuration, but the compiler loses that
    // pairing once the two are read apart, hence the cast.
    return openers[provider]((typeof config === 'function' ? await config() : config) as never)
  })

  /** An upload can be cancelled from the start, also while its uploader is still to come. */
  async #send(taskId = `upload-${Date.now()}-${Math.random()}`, start: (uploader: ProviderUploader, taskId: string) => Promise<Stored>): Promise<UploadAnswer> {
    try {
      const stored = await this.run(taskId, async (signal) => {
        const uploader = await this.#open()
        // Cancelled while the uploader was still opening: run has already rejected with
        // UploadCancelled, so the empty string reaches no caller. It only keeps the file from
        // being sent.
        if (signal.aborted) return ''
        // An aborted signal fires no second event, so this listener has to follow the check above.
        // It passes the stop on to the provider's own uploader, which knows the upload by the same
        // id.
        signal.addEventListener('abort', () => uploader.cancelSpecificTask(taskId))
        return start(uploader, taskId)
      })
      return { url: typeof stored === 'string' ? stored : stored.url, provider: this.provider }
    } catch (error) {
      // A cancelled upload is no failure and stays out of the log, but the caller still gets the
      // rejection.
      if (!(error instanceof UploadCancelled)) logFailure(`[${this.provider}] 文件上传失败`, error)
      throw error
    }
  }
}
