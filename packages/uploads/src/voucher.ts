import { decryptCbc } from '@teaching/ciphers'
import type { StorageOptions } from './StorageClient.ts'

/** What an upload voucher opens. Services send more, and all of it is kept. */
export interface StorageVoucher {
  accessKeyId: string
  accessKeySecret: string
  securityToken: string
  region: string
  bucket: string
  /** The folder that the voucher opens for writing. */
  dir: string
  /** Stands before an object's name in a saved path. */
  prefix: string
  /** Stands before "/" and an object's name in its direct address. */
  host: string
  expiration: string
}

/**
 * Opens the `ossOptions` and `secretIv` of a voucher reply with an app's key. A failure never quotes what
 * was decrypted.
 */
export function readVoucher(reply: unknown, key: string): StorageVoucher {
  const { ossOptions, secretIv } = (reply ?? {}) as Record<string, unknown>
  if (typeof ossOptions !== 'string' || typeof secretIv !== 'string') throw new Error('The service sent no upload voucher')
  const voucher = open(ossOptions, key, secretIv)
  if (!voucher?.accessKeyId || !voucher.accessKeySecret) throw new Error('The upload voucher cannot be read')
  // Services disagree about the name of this field.
  return { ...voucher, bucket: voucher.bucket ?? voucher.bucketName } as StorageVoucher
}

export function storageOptions({ region, bucket, accessKeyId, accessKeySecret, securityToken }: StorageVoucher): StorageOptions {
  return { region, bucket, accessKeyId, accessKeySecret, stsToken: securityToken }
}

function open(ciphertext: string, key: string, iv: string): Record<string, unknown> | undefined {
  try {
    return JSON.parse(decryptCbc(ciphertext, key, iv)) as Record<string, unknown>
  } catch {
    return undefined
  }
}
