/*
 * Uploads one picture with credentials fetched anew for each call. uploadBlob asks the service for
 * an encrypted voucher, readVoucher decrypts and sorts it, and send names the object, uploads it
 * and gathers the result. A failed request for the voucher reaches the caller as it is, while a
 * failure after that becomes a PictureFailure. An upload that ends with a status code other than
 * 200 does not throw here but returns with success false.
 */
import { describeFailure } from '@teaching/failure-log'
import { type Checkpoint, StorageClient, type StoredObject } from '@teaching/uploads'
import { defHttp } from '../shell/http/defHttp'
import { settings as appSettings } from '../shell/settings'
import { decryptWithIv } from '../shell/utils/ciphers'
import { PictureFailure } from './PictureFailure'

export interface VoucherParams {
  module: string
  clazzId: number
  schoolId: number
}

/** What the encrypted part of a voucher holds. These credentials have no security token. */
interface DrawingCredentials {
  region: string
  accessid: string
  accessKeySecret: string
  bucket: string
  /** Without a "/" at its end. */
  dir: string
  /** Stands before an object's name in a stored path. */
  prefix: string
  host: string
  expire?: unknown
  policy?: unknown
  signature?: unknown
}

export interface DrawingVoucher {
  options: { region: string; accessKeyId: string; accessKeySecret: string; bucket: string }
  /**
   * Only dir, prefix and host are used here; the rest is handed on unread.
   */
  other: Pick<DrawingCredentials, 'dir' | 'expire' | 'host' | 'policy' | 'prefix' | 'signature'>
  voucher: DrawingCredentials
}

/** It carries the keys: never log it. */
export interface OssUploadResult {
  saveFilePath: string
  filePath: string
  fileName: string
  fileNameSuffix: string
  saveFileName: string
  fileType: string
  source: StoredObject
  voucher: DrawingVoucher
  /**
   * This and ossSourcePath are set only when success is true.
   */
  ossPath?: string
  ossSourcePath?: string
  success: boolean
  status: number
  statusCode: number
}

interface VoucherReply {
  ossOptions: string
  secretIv: string
}

interface Sending {
  settings: typeof usualSettings
  onProgress?: (percent: number, name: string) => void
  onClient?: (client: StorageClient, checkpoint: Checkpoint | undefined) => void
}

const usualSettings = { parallel: 40, partSize: 2 * 1024 * 1024 }
const timeout = 5 * 60_000

/** Puts one picture into the object storage. Without a picture or parameters nothing is asked and nothing comes back. */
export async function uploadBlob(
  voucherParams: VoucherParams | undefined,
  blob: Blob | undefined,
  name: string,
  extension: string,
  onProgress?: Sending['onProgress'],
  onClient?: Sending['onClient'],
  settings = usualSettings,
): Promise<OssUploadResult | undefined> {
  // A blob of size 0 is still an object and goes on to the upload.
  if (!blob || !voucherParams) return undefined
  const reply = await defHttp.get<VoucherReply>({ url: '/cloudClass/resource/getDrawingOssOptions', params: { ...voucherParams } })
  try {
    // Without await a rejected upload would leave the function before the catch below could turn
    // it into a PictureFailure.
    return await send(readVoucher(reply), blob, name, extension, { settings, onProgress, onClient })
  } catch (error) {
    throw new PictureFailure(describeFailure(error))
  }
}

function readVoucher({ ossOptions, secretIv }: VoucherReply): DrawingVoucher {
  const voucher = JSON.parse(decryptWithIv(ossOptions, secretIv)) as DrawingCredentials
  const { region, accessid, accessKeySecret, bucket, dir, expire, host, policy, prefix, signature } = voucher
  return {
    options: { region, accessKeyId: accessid, accessKeySecret, bucket },
    other: { dir, expire, host, policy, prefix, signature },
    voucher,
  }
}

async function send(voucher: DrawingVoucher, blob: Blob, name: string, extension: string, { settings, onProgress, onClient }: Sending): Promise<OssUploadResult> {
  const { dir, prefix, host } = voucher.other
  const now = String(Date.now())
  const fileName = name || now
  // The time keeps pictures of one name apart: at time 1000, 'cat' with 'png' in the folder 'a'
  // becomes 'a/1000_cat.png'. With an empty name the time alone serves, giving 'a/1000.png'.
  const saveFileName = name ? `${now}_${name}` : now
  const objectName = `${dir}/${saveFileName}.${extension}`
  const client = new StorageClient({ ...voucher.options, endpoint: appSettings.storageEndpoint })
  const source = await client.upload(objectName, blob, {
    ...settings,
    timeout,
    onProgress(fraction, checkpoint) {
      // Rounded down, so 0.999 tells 99, and 100 comes only with the whole. The name is the
      // caller's own, which may be empty, not the time that replaces it.
      onProgress?.(Math.floor(fraction * 100), name)
      // The caller first gets hold of the client with the first progress report, not when the
      // upload starts.
      onClient?.(client, checkpoint)
    },
  })
  const { status, statusCode, requestUrls } = source.res
  const success = statusCode === 200
  // The prefix is joined as it stands and must bring its own separator, while host gets a "/".
  // Without success the spread adds nothing, and requestUrls is not looked into.
  return {
    saveFilePath: prefix + objectName,
    filePath: objectName,
    fileName,
    fileNameSuffix: `${fileName}.${extension}`,
    saveFileName,
    fileType: extension,
    source,
    voucher,
    ...(success && { ossPath: `${host}/${source.name}`, ossSourcePath: requestUrls[0] }),
    success,
    status,
    statusCode,
  }
}
