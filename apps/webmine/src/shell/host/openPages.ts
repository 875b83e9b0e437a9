import { callHost, callHostPatiently, currentEnv, hostOffers } from './callHost'
import { WebviewEnv } from './webviewStore'

/** Opens an address in a window of the host's own. */
export function openNewPage(address: string, ...fullScreen: [(0 | 1)?]): Promise<unknown> {
  return callHost('openNewPage', address, ...fullScreen)
}

export function closePop(): Promise<unknown> {
  return callHost('closePop')
}

/** The teacher picks a local file in the host and opens it there. */
export function openLocalFile(): Promise<unknown> {
  return callHostPatiently('openLocalFile')
}

/** Opens a provider's authorisation page, in a plain browser in a tab. */
export async function googleLogin(address: string): Promise<void> {
  if (currentEnv()) await callHost('googleLogin', address)
  else openTab(address)
}

export async function cloudStorageAuthorization(address: string): Promise<void> {
  if (currentEnv() === WebviewEnv.Android && await hostOffers('cloudStorageAuthorization')) {
    await callHost('cloudStorageAuthorization', address)
  }
}

/** A page of our own must know its opener at first: only then it gets this tab's session, not that of whoever signed in last. */
export function openTab(address: string): void {
  const isOwn = new URL(address, location.href).origin === location.origin
  const tab = window.open(address, '_blank', isOwn ? '' : 'noopener')
  if (tab) tab.opener = null
}

/** Opens another page of the teacher space beside this one. */
export function openRouteInTab(route: string): void {
  // A path that begins with two slashes would name another site.
  openTab(`${location.origin}${location.pathname}#${route}`)
}

/**
 * Opens an address that has yet to be asked for. A plain browser lets a tab open only with the click, so it
 * opens at once and is led on.
 */
export async function openWhenKnown(findAddress: () => Promise<string>, open: (address: string) => Promise<void>): Promise<void> {
  const tab = currentEnv() ? null : window.open('about:blank', '_blank')
  if (tab) tab.opener = null
  try {
    const address = await findAddress()
    if (tab) tab.location.replace(address)
    else await open(address)
  } catch (error) {
    tab?.close()
    throw error
  }
}
