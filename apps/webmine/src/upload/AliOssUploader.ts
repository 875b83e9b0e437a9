import { isNameTaken, type ProgressListener, StorageClient, type StoredObject, UploadCancelled } from '@teaching/uploads'
import { checkpointRecords } from './checkpointRecords'
import type { OssUploadConfig } from './loadOssUploadConfig'
import { encodeObjectPath, objectNamesOf } from './objectName'

export interface SendOptions {
  progress?: ProgressListener
  parallel?: number
  partSize?: number
  timeout?: number
}

export interface OssResult extends StoredObject {
  /** The path that records store. */
  url: string
}

/** Names that uploads of this page are on their way to: the storage doesn't know them yet. */
const claimedNames = new Set<string>()

/** Puts files into the object storage, each under a name of its own, and cancels them one by one. */
export class AliOssUploader {
  readonly #storage: StorageClient
  readonly #running = new Map<string, AbortController>()

  constructor(private readonly config: OssUploadConfig) {
    this.#storage = new StorageClient(config)
  }

  /** Sends a file in one request. */
  simpleUpload(file: File, taskId = ''): Promise<OssResult> {
    return this.#run(taskId, (signal) => this.#underFreeName(file, (name) => this.#storage.put(name, file, { overwrite: false, signal })))
  }

  multipartUpload(file: File, { progress, ...options }: SendOptions = {}, taskId = ''): Promise<OssResult> {
    return this.#run(taskId, (signal) => this.#underFreeName(file, (name) =>
      this.#storage.upload(name, file, { ...options, overwrite: false, signal, onProgress: progress })))
  }

  /** Continues where an earlier upload of the same file broke off, also after the page was closed. */
  async resumableUpload(file: File, checkpointKey = checkpointRecords.keyOf(file.name), options: SendOptions = {}, taskId = ''): Promise<OssResult> {
    const { progress, ...rest } = options
    const earlier = checkpointRecords.read(checkpointKey)
    const result = await this.#run(taskId, (signal) => this.#underFreeName(file, (name) => this.#storage.upload(name, file, {
      ...rest,
      overwrite: false,
      signal,
      checkpoint: earlier?.name === name ? earlier : undefined,
      onProgress(fraction, checkpoint, reply) {
        if (checkpoint && !signal.aborted) checkpointRecords.write(checkpointKey, checkpoint)
        progress?.(fraction, checkpoint, reply)
      },
    }), earlier?.name)).catch((error: unknown) => {
      if (error instanceof UploadCancelled) checkpointRecords.remove(checkpointKey)
      throw error
    })
    checkpointRecords.remove(checkpointKey)
    return result
  }

  /** False when no such upload is on its way. */
  cancelSpecificTask(taskId: string): boolean {
    const running = this.#running.get(taskId)
    running?.abort()
    return running !== undefined
  }

  cancel(): boolean {
    for (const running of this.#running.values()) running.abort()
    return true
  }

  buildUrlWithPrefix(objectName: string): string | undefined {
    const prefix = this.config.commonConfig?.prefix
    return prefix && `${prefix.replace(/\/+$/, '')}/${encodeObjectPath(objectName)}`
  }

  async #run(taskId: string, send: (signal: AbortSignal) => Promise<StoredObject>): Promise<OssResult> {
    const running = new AbortController()
    if (taskId) this.#running.set(taskId, running)
    try {
      const stored = await send(running.signal)
      return { ...stored, url: this.buildUrlWithPrefix(stored.name) ?? stored.res.requestUrls[0] ?? '' }
    } finally {
      if (this.#running.get(taskId) === running) this.#running.delete(taskId)
    }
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
