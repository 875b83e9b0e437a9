import type { LocationQuery, LocationQueryValue } from 'vue-router'
import { decodeBase64 } from '../shell/utils/ciphers'

/** What the share service wants to know of a shared resource. */
export interface ShareInfoQuery {
  id: string
  userId: string
  resType?: number
  superiorsId?: string
  chapterId?: string
}

/** All that a share link says. */
export interface SharePayload {
  id: string
  userId: string
  /** The type as the link writes it, "" when it names none. */
  typeText: string
  resType?: number
  /** Empty for an open link. */
  extractionCode: string
  /** In ms; 0 never expires. */
  expiry: number
  superiorsId?: string
  chapterId?: string
  /** Whose brand the desktop page wears. */
  terminalType: number
  infoQuery: ShareInfoQuery
}

type QueryValue = LocationQueryValue | LocationQueryValue[] | undefined

/** Nothing for a page that was opened without a readable link. */
export function decodeSharePayload(share: QueryValue): SharePayload | undefined {
  const fields = decodeFields(share)
  if (!fields) return undefined
  const [id = '', userId = '', typeText = '', extractionCode = '', expiry, , superiorsId, chapterId, terminalType] = fields
  const resType = Number(typeText) || undefined
  return {
    id,
    userId,
    typeText,
    resType,
    extractionCode,
    expiry: Number(expiry) || 0,
    superiorsId,
    chapterId,
    terminalType: Number(terminalType) || 1,
    infoQuery: { id, userId, ...(resType && { resType }), ...(superiorsId && { superiorsId }), ...(chapterId && { chapterId }) },
  }
}

/** Which resource of whom a preview shows: from `previewId`, else from `id` and `userId`. Nothing unless both are known. */
export function readPreviewId({ previewId, id, userId }: LocationQuery): { id: string; userId: string } | undefined {
  const [resource, owner] = previewId ? decodeFields(previewId) ?? [] : [id, userId]
  return resource && owner ? { id: String(resource), userId: String(owner) } : undefined
}

function decodeFields(value: QueryValue): string[] | undefined {
  if (typeof value !== 'string' || !value) return undefined
  try {
    // A plus sign that the address didn't escape arrives as a blank.
    return decodeBase64(value.replaceAll(' ', '+')).split('/')
  } catch {
    return undefined
  }
}
