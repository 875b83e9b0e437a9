/*
 * Checks a signed storage request by rebuilding the text that the client signed and comparing the
 * HMACs. The access key leads to the issued credentials, whose secret, token, expiry and folder
 * decide the rest; the first failed check ends the request with a 403.
 */
import { createHmac } from 'node:crypto'
import type { World } from '../World.ts'
import { credentials } from './credentials.ts'
import { type ErrorCode, StorageRefusal } from './replies.ts'
import type { StorageRequest } from './StorageRequest.ts'

/** Query keys that belong to what is signed. */
const signedKeys = ['delete', 'partNumber', 'uploadId', 'uploads']

/** Refuses a request whose signature or credentials don't allow it. */
export function authorize(world: World, request: StorageRequest, names: string[]): void {
  // Without a matching header the key is empty and is refused as unknown.
  const [, accessKeyId = '', signature] = /^OSS ([^:]+):(.+)$/.exec(request.headers.authorization ?? '') ?? []
  const issued = credentials(world).find(accessKeyId)
  if (!issued) refuse('InvalidAccessKeyId')
  // Lasting credentials have no token, so their requests must not send one either.
  if (request.headers['x-oss-security-token'] !== issued.securityToken) refuse('InvalidSecurityToken')
  if (issued.expiresAt < Date.now()) refuse('SecurityTokenExpired')
  const expected = createHmac('sha1', issued.accessKeySecret).update(textToSign(request)).digest('base64')
  if (signature !== expected) refuse('SignatureDoesNotMatch')
  // An empty folder is a prefix of every name and so opens the whole storage.
  if (names.some((name) => !name.startsWith(issued.folder))) refuse('AccessDenied')
}

/**
 * The type `never` lets the compiler treat `issued` as present after its check.
 */
function refuse(code: ErrorCode): never {
  throw new StorageRefusal(403, code)
}

function textToSign({ method, name, query, headers }: StorageRequest): string {
  const own = Object.keys(headers).filter((header) => header.startsWith('x-oss-')).sort()
  const keys = [...query.keys()].filter((key) => signedKeys.includes(key)).sort()
  // A key without a value stands alone: "uploads", but "partNumber=2&uploadId=AB".
  const resource = keys.map((key) => (query.get(key) ? `${key}=${query.get(key)}` : key)).join('&')
  return [
    method,
    headers['content-md5'] ?? '',
    headers['content-type'] ?? '',
    headers['x-oss-date'],
    ...own.map((header) => `${header}:${String(headers[header]).trim()}`),
    `/files/${name}${resource && `?${resource}`}`,
  ].join('\n')
}
