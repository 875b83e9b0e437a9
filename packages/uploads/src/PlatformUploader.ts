import { logFailure } from '@teaching/failure-log'
import { once } from '@teaching/painted/once'
import axios from 'axios'
import type { StorageReply } from './sendOnce.ts'
import { type SendOptions, StorageClient, type UploadOptions } from './StorageClient.ts'
import { type BlobInfo, type FilePathInfo, timedNameOf } from './timedName.ts'
import { storageOptions, type StorageVoucher } from './voucher.ts'

/** The platform's voucher may send single files to a gateway of its own. */
export type PlatformVoucher = StorageVoucher & { uploadType?: number; uploadHost?: string }

export interface PlatformAccess {
  /** Asks the app's service for a voucher, and opens it. */
  fetchVoucher: () => Promise<PlatformVoucher>
  /** Address of the object storage; empty where region and bucket give it. */
  endpoint?: string
  /** For how long the vouchers are good: 2 is the shortest, 3 the longest. */
  timeLevel?: number
  /** Ask for the voucher with the first file only. */
  waitsForFile?: boolean
}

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
export class PlatformUploader {
  /** Hears how a file gets on that goes to the gateway. */
  onProgress?: (event: { loaded: number; total?: number }) => void
  readonly #parts: UploadOptions
  #voucher: PlatformVoucher | undefined
  #client: StorageClient | undefined

  constructor(private readonly access: PlatformAccess, parts: UploadOptions = {}) {
    this.#parts = { parallel: 20, partSize: 2 * 1024 * 1024, ...parts }
    if (!access.waitsForFile) void this.#start()
  }

  /** Sends a file in one request; data that is no file needs a name. */
  async upload(data: Blob, { blobInfo, ...options }: SendOptions & { blobInfo?: BlobInfo } = {}): Promise<PlatformUpload> {
    const { client, voucher, names } = await this.#prepare(data, blobInfo)
    if (voucher.uploadType === gatewayType) return this.#uploadMinIo(data, voucher, names, options.signal)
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
    return this.#open().catch((error: unknown) => logFailure('get a voucher for the platform', error))
  }

  readonly #open = once(async () => {
    const { fetchVoucher, endpoint, timeLevel = 1 } = this.access
    const voucher = await fetchVoucher()
    this.#voucher = voucher
    this.#client = new StorageClient({
      ...storageOptions(voucher),
      endpoint,
      refreshSTSToken: async () => storageOptions(await fetchVoucher()),
      refreshSTSTokenInterval: (renewalMinutes[timeLevel] ?? 28) * 60_000,
    })
  })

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

  async #uploadMinIo(data: Blob, { uploadHost, prefix }: PlatformVoucher, names: FilePathInfo, signal?: AbortSignal): Promise<PlatformUpload> {
    if (!uploadHost) throw new Error('获取minIo上传接口地址失败')
    const filePath = names.dateNowAndSourceName
    const form = new FormData()
    form.append('key', filePath)
    form.append('file', data)
    const { data: reply } = await axios.post<{ state: string; code?: string }>(uploadHost, form, {
      signal,
      withCredentials: true,
      onUploadProgress: (event) => this.onProgress?.(event),
    })
    if (reply.state !== '1') throw new Error(`上传失败，${reply.code}`)
    return { filePath, saveUrl: prefix + filePath, filePathInfo: names }
  }
}
