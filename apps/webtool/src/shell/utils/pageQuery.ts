/** A value from the query of the page's address. Hosts put it before or behind the route. */
export function pageQuery(name: string): string | null {
  const behindRoute = location.hash.split('?')[1]
  return new URLSearchParams(location.search).get(name) ?? new URLSearchParams(behindRoute).get(name)
}
