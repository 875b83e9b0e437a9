import { decryptEcb } from '../shell/utils/ciphers'
import { parseUrlQuery } from '../shell/utils/parseUrlQuery'

/** What the host tells of the device and of who uses it. Anything may be missing. */
export interface FeedbackContext {
  userId?: string | number
  versionNumber?: string
  systemType?: string
  firmware?: string
  unitType?: string
  systemVersion?: string
}

/** The host enciphers the record and encodes it twice. Without one that can be read, the report is anonymous. */
export function readFeedbackContext({ hash, search }: Pick<Location, 'hash' | 'search'> = location): FeedbackContext {
  const data = parseUrlQuery(hash).data ?? parseUrlQuery(search).data
  if (!data) return {}
  try {
    const record = JSON.parse(decryptEcb(decodeURIComponent(data))) as unknown
    return record instanceof Object ? record : {}
  } catch {
    return {}
  }
}
