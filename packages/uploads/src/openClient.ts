import type { Credentials } from './CredentialKeeper.ts'
import type { Sender } from './Sender.ts'
import type { StorageReply } from './sendOnce.ts'

/** Where an upload stands, in the client's own words. */
export interface ClientCheckpoint {
  file: Blob
  name: string
  uploadId: string
  fileSize: number
  partSize: number
  doneParts: { number: number; etag: string }[]
}

export interface RequestOptions {
  timeout?: number
  headers?: Record<string, string>
}

export interface PartsOptions extends RequestOptions {
  parallel: number
  partSize: number
  checkpoint?: ClientCheckpoint
  /** The last call comes without a checkpoint. */
  progress: (fraction: number, checkpoint?: ClientCheckpoint | null, reply?: StorageReply) => void
}

/** The client's own result of an upload. */
export interface StoredObject {
  name: string
  res: StorageReply
}

type Answer = Promise<{ res: StorageReply }>

/** What is used of the published client. It writes into the options, so every call gets a record of its own. */
export interface Client {
  put(name: string, file: Blob, options: RequestOptions): Promise<StoredObject & { url: string }>
  multipartUpload(name: string, file: Blob, options: PartsOptions): Promise<StoredObject>
  listParts(name: string, uploadId: string): Answer
  abortMultipartUpload(name: string, uploadId: string): Answer
  delete(name: string): Answer
  deleteMulti(names: string[]): Answer
}

interface Place {
  region: string
  bucket: string
  endpoint?: string
  secure?: boolean
}

const loadClient = () => import('ali-oss')

/** Fetches the published client, which is large, before the first upload needs it. */
export async function prepareUploads(): Promise<void> {
  await loadClient()
}

/** The published client with a sender of our own. */
export async function openClient({ region, bucket, endpoint, secure }: Place, credentials: () => Promise<Credentials>, sender: Sender): Promise<Client> {
  const [{ default: PublishedClient }, current] = await Promise.all([loadClient(), credentials()])
  const options = {
    ...current,
    region,
    bucket,
    ...(secure !== undefined && { secure }),
    urllib: sender,
    // Without an interval the client asks before each request.
    refreshSTSToken: credentials as () => Promise<Required<Credentials>>,
    refreshSTSTokenInterval: 0,
    ...(endpoint && { endpoint: new URL(endpoint, location.href).origin, sldEnable: true }),
  }
  return Object.assign(new PublishedClient(options) as unknown as Client, {
    // A piece of the file instead of a copy of its bytes: the browser reads it while it sends.
    _createBuffer: async (file: Blob, start: number, end: number) => file.slice(start, end),
  })
}
