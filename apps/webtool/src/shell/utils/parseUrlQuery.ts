/** The query of an address as a record. Standard queries are better read with `URLSearchParams` or the route. */
export function parseUrlQuery(address: string): Record<string, string> {
  const query = address.split('?')[1]
  if (!query) return {}
  return Object.fromEntries(query.split('&').map((pair) => {
    const [name = '', value = ''] = pair.split('=')
    return [decode(name), decode(value)]
  }))
}

/** A stray "%" is no reason to lose the other parameters. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
