/** A value of the page's address, from the query before "#" or, where it lacks the key, behind it. */
export function readAddressQuery(key: string, address = window.location): string | undefined {
  const behind = address.hash.split('?')[1]
  return new URLSearchParams(address.search).get(key) || new URLSearchParams(behind).get(key) || undefined
}
