import { readAddressQuery } from '../shell/readAddressQuery'

/** What the service puts into the address of a landing page. */
export interface LandingQuery {
  /** The one-time name of this sign-in at the service. */
  uuid: string
  offset: string
  content: string
  /** "h5": a phone that signs in the page whose QR code it has scanned. */
  type: string
}

/** Undefined when the address lacks a part without which nobody can be signed in. */
export function readLandingQuery(address = window.location): LandingQuery | undefined {
  const uuid = readAddressQuery('uuid', address)
  const offset = readAddressQuery('offset', address)
  const content = readAddressQuery('content', address)
  if (!uuid || !offset || !content) return undefined
  return { uuid, offset, content: restoreBase64(content), type: readAddressQuery('type', address) ?? 'web' }
}

/** On its way a "+" may have become a blank, and whatever was escaped twice is still escaped. */
function restoreBase64(text: string): string {
  return text.replace(/%(2B|2F|3D)/gi, decodeURIComponent).replaceAll(' ', '+')
}
