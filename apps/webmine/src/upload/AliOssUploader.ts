import { type Checkpoint, isNameTaken, type ProgressListener, StorageClient, type StoredObject, UploadCancelled } from '@teaching/uploads'
import type { OssUploadConfig } from './loadOssUploadConfig'
import { encodeObjectPath, joinRemotePath, objectNamesOf } from './objectName'
import { Uploader } from './Uploader'
import { uploadRecords } from './uploadRecords'

export interface SendOptions {
  onProgress?: ProgressListener
  parallel?: number
  partSize?: number
  timeout?: number
  /** Where a resumable upload keeps how far it is; by the file's name when missing. */
  checkpointKey?: string
  /** For a file that is named after its content: what already has this name in the directory is the same. */
  contentName?: string
}

export interface OssResult extends StoredObject {
  /** The path that records store. */
  url: string
}

const checkpointRecords = uploadRecords<Checkpoint>('alioss-checkpoint-')

/** Names that uploads of this page are on their way to: the storage doesn't know them yet. */
const claimedNames = new Set<string>()

/** Puts files into the object storage, each under a name of its own. */
export class AliOssUploader extends Uploader {
  readonly #storage: StorageClient

  constructor(private readonly config: OssUploadConfig) {
    super()
    this.#storage = new StorageClient(config)
  }

  /** Sends a file in one request. */
  simpleUpload(file: File, { timeout, onProgress }: SendOptions = {}, taskId = ''): Promise<OssResult> {
    return this.#store(taskId, (signal) => this.#underFreeName(file, (name) =>
      this.#storage.put(name, file, { timeout, overwrite: false, signal, onProgress })))
  }

  multipartUpload(file: File, { contentName, ...options }: SendOptions = {}, taskId = ''): Promise<OssResult> {
    return this.#store(taskId, (signal) => {
      const send = (name: string, overwrite: boolean) => this.#storage.upload(name, file, { ...options, overwrite, signal })
      return contentName
        ? send(joinRemotePath(this.config.commonConfig?.dir ?? '', contentName), true)
        : this.#underFreeName(file, (name) => send(name, false))
    })
  }

  /** Continues where an earlier upload of the same file broke off, also after the page was closed. */
  async resumableUpload(file: File, options: SendOptions = {}, taskId = ''): Promise<OssResult> {
    const { checkpointKey = checkpointRecords.keyOf(file.name), onProgress, ...rest } = options
    const earlier = checkpointRecords.read(checkpointKey)
    const result = await this.#store(taskId, (signal) => this.#underFreeName(file, (name) => this.#storage.upload(name, file, {
      ...rest,
      overwrite: false,
      signal,
      checkpoint: earlier?.name === name ? earlier : undefined,
      onProgress(fraction, checkpoint, reply) {
        if (checkpoint && !signal.aborted) checkpointRecords.write(checkpointKey, checkpoint)
        onProgress?.(fraction, checkpoint, reply)
      },
    }), earlier?.name)).catch((error: unknown) => {
      if (error instanceof UploadCancelled) checkpointRecords.remove(checkpointKey)
      throw error
    })
    checkpointRecords.remove(checkpointKey)
    return result
  }

  buildUrlWithPrefix(objectName: string): string | undefined {
    const prefix = this.config.commonConfig?.prefix
    return prefix && `${prefix.replace(/\/+$/, '')}/${encodeObjectPath(objectName)}`
  }

  async #store(taskId: string, send: (signal: AbortSignal) => Promise<StoredObject>): Promise<OssResult> {
    const stored = await this.run(taskId, send)
    // Behind the "?" stands what was asked of the storage.
    return { ...stored, url: this.buildUrlWithPrefix(stored.name) ?? stored.res.requestUrls[0]?.split('?')[0] ?? '' }
  }

  /** Another file of the same name keeps what it has: the next name is tried when one is taken. */
  async #underFreeName(file: File, send: (name: string) => Promise<StoredObject>, begunName?: string): Promise<StoredObject> {
    const names = objectNamesOf(file, this.config.commonConfig?.dir)
    const inTurn = begunName && names.includes(begunName) ? [begunName, ...names.filter((name) => name !== begunName)] : names
    for (const name of inTurn) {
      if (claimedNames.has(name)) continue
      claimedNames.add(name)
      try {
        return await send(name)
      } catch (error) {
        if (!isNameTaken(error)) throw error
      } finally {
        claimedNames.delete(name)
      }
    }
    throw new Error(`No free name for ${file.name}`)
  }
}
