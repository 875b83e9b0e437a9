import { isWebAddress } from '@teaching/web-address'
import type { LocationQuery } from 'vue-router'

const keys = ['url', 'link', 'shareLink', 'href']

/** The address that a share link carries in its query; empty when there is none. */
export function sharedAddressOf(query: LocationQuery): string {
  const text = keys.map((key) => [query[key]].flat()[0]).find(Boolean)?.trim() ?? ''
  // The router has decoded the query. What still isn't an address was encoded twice.
  return isWebAddress(text) ? text : decode(text).trim()
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
