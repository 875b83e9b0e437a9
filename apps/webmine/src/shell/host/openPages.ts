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

export function openTab(address: string): void {
  window.open(address, '_blank', 'noopener')
}

/** Opens another page of the teacher space beside this one. */
export function openRouteInTab(route: string): void {
  // A path that begins with two slashes would name another site.
  openOwnTab(`${location.origin}${location.pathname}#${route}`)
}

/** Only a tab that knows its opener at first gets a copy of this tab's session; another tab's teacher may be signed in, too. */
export function openOwnTab(address: string): void {
  const tab = window.open(address, '_blank')
  if (tab) tab.opener = null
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
