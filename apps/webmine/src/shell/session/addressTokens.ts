import type { RouteLocationNormalized } from 'vue-router'

export interface AddressTokens {
  token: string
  oldSystemToken: string
}

/** The query of an address as a record. The one behind "#" goes before the one in front of it. */
export function getUrlParams(address = location.href): Record<string, string> {
  const { front, behind } = findQueries(address)
  return parseQuery(behind ?? front ?? '')
}

/** What stands in either query; the one behind "#" goes first. */
export function readAddress(address = location.href): Record<string, string> {
  const { front = '', behind = '' } = findQueries(address)
  return { ...parseQuery(front), ...parseQuery(behind) }
}

/** Tokens that whoever opened the page has put into its address, wherever in it they stand. */
export function getTokensFromRoute(route?: Pick<RouteLocationNormalized, 'query'>, address = location.href): AddressTokens {
  const params = readAddress(address)
  const read = (name: keyof AddressTokens) => textOf(route?.query[name]) || (params[name] ?? '')
  return { token: read('token'), oldSystemToken: read('oldSystemToken') }
}

/** The address less its tokens, so that a reload after a new sign-in doesn't bring the old ones back. */
export function withoutTokens(address: string): string {
  return address
    .replace(/(?<=[?&])(?:token|oldSystemToken)=[^&#]*&?/g, '')
    .replace(/[?&](?=#|$)/g, '')
}

function findQueries(address: string): { front: string | undefined; behind: string | undefined } {
  const [front = '', behind = ''] = address.split('#')
  return { front: front.split('?')[1], behind: behind.split('?')[1] }
}

function parseQuery(query: string): Record<string, string> {
  return Object.fromEntries([...new URLSearchParams(query)].map(([name, value]) => [name, decodeOnceMore(value)]))
}

/** Some openers encode the whole address, tokens included. */
function decodeOnceMore(value: string): string {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}

function textOf(value: unknown): string {
  return typeof value === 'string' ? value : ''
}
