/**
 * Whether an address from outside may go into the browser's address, a new tab or the host: a whole http or https
 * address, never a script or a local file.
 */
export function isWebAddress(address: unknown): address is string {
  return typeof address === 'string' && /^https?:\/\/[^/]/i.test(address)
}
