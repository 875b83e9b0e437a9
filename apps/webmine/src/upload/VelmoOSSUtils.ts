import { logFailure } from '@teaching/failure-log'
import { readVoucher, type SendOptions, StorageClient, type StorageReply, storageOptions, type StorageVoucher, type UploadOptions } from '@teaching/uploads'
import axios from 'axios'
import type { Reply } from '../shell/http/envelopes'
import { getOSSOptions, type OssOptions } from '../shell/services/ossOptions'
import { requireSetting, settings } from '../shell/settings'
import { type BlobInfo, type FilePathInfo, timedNameOf } from './timedName'

export interface VoucherParams {
  schoolId: number | string
  directory?: string
  timeLevel?: number
}

type FetchVoucher = (params: VoucherParams) => Promise<Reply<OssOptions>>

/** The platform's voucher may send single files to a gateway of its own. */
type PlatformVoucher = StorageVoucher & { uploadType?: number; uploadHost?: string }

export interface PlatformUpload {
  /** The object's name. */
  filePath: string
  /** What records store. */
  saveUrl: string
  filePathInfo: FilePathInfo
  ossUrl?: string
  size?: number
  [field: string]: unknown
}

const gatewayType = 2
const renewalMinutes: Record<number, number> = { 2: 13, 3: 58 }

/**
 * Puts files among the platform's resources, each under the time of its upload. It asks for its voucher at
 * once, so that the first file leaves without waiting.
 */
export class VelmoOSSUtils {
  /** Hears how a file gets on that goes to the gateway. */
  onProgress?: (event: { loaded: number; total?: number }) => void
  readonly #parts: UploadOptions
  #opened: Promise<void> | undefined
  #voucher: PlatformVoucher | undefined
  #client: StorageClient | undefined

  constructor(
    private readonly fetchVoucher: FetchVoucher = getOSSOptions,
    private readonly params: VoucherParams = { schoolId: 0, directory: 'default', timeLevel: 1 },
    parts: UploadOptions = {},
  ) {
    this.#parts = { parallel: 20, partSize: 2 * 1024 * 1024, ...parts }
    void this.#start()
  }

  /** Sends a file in one request; data that is no file needs a name. */
  async upload(data: Blob, { blobInfo, ...options }: SendOptions & { blobInfo?: BlobInfo } = {}): Promise<PlatformUpload> {
    const { client, voucher, names } = await this.#prepare(data, blobInfo)
    if (voucher.uploadType === gatewayType) return this.#uploadMinIo(data, voucher, names)
    return this.#answer(data, voucher, names, await client.put(names.dateNowAndSourceName, data, options))
  }

  /** Sends a file in parts, always to the storage itself. */
  async multipartUpload(data: Blob, { blobInfo, ...options }: UploadOptions & { blobInfo?: BlobInfo } = {}): Promise<PlatformUpload> {
    const { client, voucher, names } = await this.#prepare(data, blobInfo)
    return this.#answer(data, voucher, names, await client.upload(names.dateNowAndSourceName, data, { ...this.#parts, ...options }))
  }

  async delFile(name: string): Promise<StorageReply> {
    return (await this.#ready()).delete(name)
  }

  async delMultiFile(names: string[]): Promise<StorageReply> {
    return (await this.#ready()).deleteMany(names)
  }

  /** Without a voucher the next file asks for one again. */
  #start(): Promise<void> {
    this.#opened ??= this.#open().catch((error: unknown) => {
      logFailure('get a voucher for the platform', error)
      this.#opened = undefined
    })
    return this.#opened
  }

  async #open(): Promise<void> {
    const voucher = await this.#getVoucher()
    this.#voucher = voucher
    this.#client = new StorageClient({
      ...storageOptions(voucher),
      endpoint: settings.storageEndpoint,
      refreshSTSToken: async () => storageOptions(await this.#getVoucher()),
      refreshSTSTokenInterval: (renewalMinutes[this.params.timeLevel ?? 1] ?? 28) * 60_000,
    })
  }

  async #getVoucher(): Promise<PlatformVoucher> {
    return readVoucher((await this.fetchVoucher(this.params)).data, requireSetting('credentialKey'))
  }

  async #ready(): Promise<StorageClient> {
    await this.#start()
    if (!this.#client) throw new Error('ossClient为空对象')
    return this.#client
  }

  async #prepare(data: Blob, blobInfo?: BlobInfo) {
    if (!(data instanceof File) && !blobInfo) throw new Error('非File对象 options里面必须包含 blobInfo属性值')
    await this.#start()
    if (!this.#voucher?.dir) throw new Error('解析文件(File)信息错误')
    return { client: await this.#ready(), voucher: this.#voucher, names: timedNameOf(blobInfo ?? (data as File).name, this.#voucher.dir) }
  }

  #answer(data: Blob, { prefix, host }: PlatformVoucher, names: FilePathInfo, stored: object): PlatformUpload {
    const filePath = names.dateNowAndSourceName
    return { filePath, saveUrl: prefix + filePath, ossUrl: `${host}/${filePath}`, filePathInfo: names, size: data.size, ...stored }
  }

  async #uploadMinIo(data: Blob, { uploadHost, prefix }: PlatformVoucher, names: FilePathInfo): Promise<PlatformUpload> {
    if (!uploadHost) throw new Error('获取minIo上传接口地址失败')
    const filePath = names.dateNowAndSourceName
    const form = new FormData()
    form.append('key', filePath)
    form.append('file', data)
    const { data: reply } = await axios.post<{ state: string; code?: string }>(uploadHost, form, {
      withCredentials: true,
      onUploadProgress: (event) => this.onProgress?.(event),
    })
    if (reply.state !== '1') throw new Error(`上传失败，${reply.code}`)
    return { filePath, saveUrl: prefix + filePath, filePathInfo: names }
  }
}
