import { logFailure } from '@teaching/failure-log'
import { type ProgressListener, readVoucher, StorageClient, storageOptions, type StorageVoucher, type StoredObject } from '@teaching/uploads'
import { defHttp } from '../http/defHttp'
import { settings } from '../settings'
import { showToast } from '../utils/showToast'
import { buildOssObjectName, type OssObjectName } from './objectName'

/** What the service checks before it gives a voucher. The service spells `fileSuffixArry` so. */
export interface UploadCheck {
  fileSuffixArry: string[]
  resourceType: number
  totalFileSize: number
}

/** For everything that belongs to a lesson plan. */
export const uploadCheckDefaults: UploadCheck = {
  fileSuffixArry: ['.jpg', '.docx', '.pdf', '.mp4', '.mp3', '.xlsx', '.png', '.jpeg'],
  resourceType: 8,
  totalFileSize: 0,
}

export interface OssUploadResult extends Omit<OssObjectName, 'dateNowAndSourceName'> {
  /** The path that records store; it is the file's address too. */
  saveFilePath: string
  filePath: string
  ossPath?: string
  ossSourcePath?: string
  source: StoredObject
  voucher: StorageVoucher
  status: number
  statusCode: number
  success: boolean
}

interface UploadSettings {
  onProgress?: (percent: number, fileName: string) => void
  signal?: AbortSignal
  /** For how long (ms) nothing may move; five minutes when missing. */
  timeout?: number
  /** For how long (ms) to try again while the storage can't be reached. */
  patience?: number
}

/** Vouchers are never kept: each upload or deletion asks for its own. */
async function openStorage(check: UploadCheck) {
  const voucher = readVoucher(await defHttp.post({ url: '/cloudClass/teachingTool/workbench/fileUploadCheck', params: { ...check } }), settings.credentialKey)
  return { voucher, client: new StorageClient({ ...storageOptions(voucher), endpoint: settings.storageEndpoint }) }
}

export async function uploadFileToOss(check: UploadCheck, file: File, options: UploadSettings = {}): Promise<OssUploadResult> {
  const { voucher, client } = await openStorage(check)
  return upload(client, voucher, file, options)
}

/** Uploads one file after the other under one voucher. */
export async function uploadFilesToOss(check: UploadCheck, files: File[], options: UploadSettings = {}) {
  const successUploadFile: OssUploadResult[] = []
  const errorUploadFile: OssUploadResult[] = []
  if (files.length) {
    const { voucher, client } = await openStorage(check)
    for (const file of files) {
      const result = await upload(client, voucher, file, options)
      ;(result.success ? successUploadFile : errorUploadFile).push(result)
    }
  }
  return { successUploadFile, errorUploadFile }
}

async function upload(client: StorageClient, voucher: StorageVoucher, file: File, { onProgress, ...options }: UploadSettings): Promise<OssUploadResult> {
  const { dateNowAndSourceName: name, ...names } = buildOssObjectName(file, voucher.dir)
  const report: ProgressListener = (fraction) => onProgress?.(Math.floor(fraction * 100), file.name)
  const source = await client.upload(name, file, { ...options, onProgress: report })
  const { status } = source.res
  const success = status === 200
  return {
    ...names,
    fileName: success ? names.fileName : file.name,
    saveFilePath: voucher.prefix + name,
    filePath: name,
    ...(success && { ossPath: `${voucher.host}/${name}`, ossSourcePath: source.res.requestUrls?.[0] }),
    source,
    voucher,
    status,
    statusCode: status,
    success,
  }
}

/** Deletes the object behind a stored path. A failure is only logged: the file is out of use already. */
export async function deleteOssFile(check: UploadCheck, savedPath: string, onDeleted?: () => void, showsToast = false): Promise<void> {
  try {
    const { voucher, client } = await openStorage(check)
    const { status } = await client.delete(savedPath.replace(voucher.prefix, ''))
    if (status !== 204) return
    onDeleted?.()
    if (showsToast) showToast('文件删除成功', 'success', 2000)
  } catch (error) {
    logFailure('delete a stored file', error)
  }
}
