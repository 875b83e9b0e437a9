import { belongsTo, type Checkpoint, doneBytes, lastModifiedOf } from './Checkpoint.ts'
import { CredentialKeeper, type Credentials } from './CredentialKeeper.ts'
import { areCredentialsRefused, markAsWaitedFor, UploadCancelled } from './failures.ts'
import { type Client, openClient, type RequestOptions, type StoredObject } from './openClient.ts'
import { Progress, type ProgressListener } from './Progress.ts'
import { Sender } from './Sender.ts'
import type { StorageReply } from './sendOnce.ts'

export interface StorageOptions extends Credentials {
  region: string
  bucket: string
  /** Where the storage stands; empty means the place that region and bucket name, "/" the page's own origin. */
  endpoint?: string
  /** Whether to go by https; as the page itself when missing. */
  secure?: boolean
  /** Fetches new credentials; asked when the last ones are older than the interval (ms). */
  refreshSTSToken?: () => Promise<Credentials>
  refreshSTSTokenInterval?: number
}

export interface SendOptions {
  /** With false a name that is taken is refused, see `isNameTaken`. */
  overwrite?: boolean
  /** For how long (ms) nothing may move before the upload counts as failed. */
  timeout?: number
  /** For how long (ms) to try again while the line is broken or the storage refuses; half a minute when missing. */
  patience?: number
  /** Stops this upload and no other. It fails with `UploadCancelled`, and the storage drops what it had. */
  signal?: AbortSignal
  onProgress?: ProgressListener
}

export interface UploadOptions extends SendOptions {
  /** How many parts are on their way at once. */
  parallel?: number
  partSize?: number
  /** Continues an earlier upload, unless it was of another file or the storage has dropped it. */
  checkpoint?: Checkpoint
}

const fiveMinutes = 5 * 60_000

/**
 * The object storage under temporary credentials, which it renews by itself: keep one client for as long as
 * files go to the same place. Each upload has a published client of its own below, as cancelling there stops
 * all that a client has under way.
 */
export class StorageClient {
  readonly #credentials: CredentialKeeper

  constructor(private readonly options: StorageOptions) {
    this.#credentials = new CredentialKeeper(options, options.refreshSTSToken, options.refreshSTSTokenInterval)
  }

  /** Sends a file in one request. */
  put(name: string, file: Blob, options: SendOptions = {}): Promise<StoredObject & { url: string }> {
    const progress = new Progress(file.size, 0, options.onProgress)
    return this.#send(options, progress, (client) => client.put(name, file, requestOptions(options)))
  }

  /** Sends a file in parts, so that it can be continued after a failure; a small one goes in one request. */
  async upload(name: string, file: Blob, options: UploadOptions = {}): Promise<StoredObject> {
    // Few large parts keep the line full.
    const { checkpoint, parallel = 5, partSize = 5 * 1024 * 1024 } = options
    const earlier = checkpoint && await this.canResume(checkpoint, name, file) ? checkpoint : undefined
    const progress = new Progress(file.size, earlier ? doneBytes(earlier) : 0, options.onProgress)
    progress.checkpoint = earlier
    return this.#send(options, progress, (client) => client.multipartUpload(name, file, {
      ...requestOptions(options),
      parallel,
      partSize,
      checkpoint: progress.checkpoint && { ...progress.checkpoint, doneParts: [...progress.checkpoint.doneParts], file },
      progress: (_fraction, at, reply) => {
        if (!at) return
        const { file: _file, ...reached } = at
        progress.reach({ ...reached, lastModified: lastModifiedOf(file) }, reply)
      },
    }))
  }

  /** Whether an earlier upload was of this very file and is still open. */
  async canResume(checkpoint: Checkpoint, name: string, file: Blob): Promise<boolean> {
    if (!belongsTo(checkpoint, name, file)) return false
    try {
      await (await this.#open()).listParts(name, checkpoint.uploadId)
      return true
    } catch (error) {
      if ((error as { code?: string }).code === 'NoSuchUpload') return false
      throw error
    }
  }

  async delete(name: string): Promise<StorageReply> {
    return (await (await this.#open()).delete(name)).res
  }

  async deleteMany(names: string[]): Promise<StorageReply> {
    return (await (await this.#open()).deleteMulti(names)).res
  }

  #send<Stored>({ signal, patience }: SendOptions, progress: Progress, start: (client: Client) => Promise<Stored>): Promise<Stored> {
    const sender = new Sender(() => progress.moveTo(sender.sentBytes), patience)
    return new Promise((resolve, reject) => {
      const cancel = () => {
        sender.stop()
        if (progress.checkpoint) void this.#drop(progress.checkpoint)
        reject(new UploadCancelled())
      }
      if (signal?.aborted) return cancel()
      signal?.addEventListener('abort', cancel)
      const attempt = async () => start(await this.#open(sender))
      attempt()
        .catch(async (error: unknown) => {
          if (areCredentialsRefused(error) && await this.#credentials.renew()) return attempt()
          throw error
        })
        .finally(() => signal?.removeEventListener('abort', cancel))
        .then((stored) => {
          progress.finish()
          resolve(stored)
        })
        .catch((error: unknown) => {
          if (sender.hasGivenUp) markAsWaitedFor(error)
          reject(error as Error)
        })
    })
  }

  async #drop({ name, uploadId }: Checkpoint): Promise<void> {
    try {
      await (await this.#open()).abortMultipartUpload(name, uploadId)
    } catch {
      // The storage clears abandoned parts by itself after a while.
    }
  }

  #open(sender = new Sender()): Promise<Client> {
    return openClient(this.options, () => this.#credentials.get(), sender)
  }
}

function requestOptions({ timeout = fiveMinutes, overwrite = true }: SendOptions): RequestOptions {
  return { timeout, headers: overwrite ? {} : { 'x-oss-forbid-overwrite': 'true' } }
}
