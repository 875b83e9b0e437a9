import * as uploads from '../../packages/uploads/src/index.ts'

export interface Access {
  /** The old-system token of a signed-in teacher. */
  token: string
  /** The app's key for vouchers. */
  key: string
}

interface OpenStorage {
  storage: uploads.StorageClient
  /** The folder that the teacher may write, without a slash behind it. */
  dir: string
  /** The address below which stored files are read. */
  prefix: string
}

declare global {
  interface Window {
    uploads: typeof uploads
    uploadAccess: Access
    /** Opens the storage with a fresh voucher, as the apps do. */
    openStorage: (options?: Partial<uploads.StorageOptions>) => Promise<OpenStorage>
  }
}

async function fetchVoucher(): Promise<uploads.StorageVoucher> {
  const { token, key } = window.uploadAccess
  const path = '/services/gateway/api/oldSystem/cloudClass/teachingTool/workbench/fileUploadCheck'
  const reply = await fetch(path, { method: 'POST', headers: { token } })
  return uploads.readVoucher(((await reply.json()) as { data: unknown }).data, key)
}

window.uploads = uploads
window.openStorage = async (options) => {
  const voucher = await fetchVoucher()
  const refreshSTSToken = async () => uploads.storageOptions(await fetchVoucher())
  const storage = new uploads.StorageClient({ ...uploads.storageOptions(voucher), endpoint: '/', refreshSTSToken, ...options })
  return { storage, dir: voucher.dir, prefix: voucher.prefix }
}
