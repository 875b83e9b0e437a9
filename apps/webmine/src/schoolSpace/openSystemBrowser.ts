import { logFailure } from '@teaching/failure-log'
import { callHost, currentEnv, hostOffers } from '../shell/host/callHost'
import { openTab } from '../shell/host/openPages'
import { WebviewEnv } from '../shell/host/webviewStore'

/** Opens a system of the school's own: in the device's browser where the host leads there, else in a tab. */
export async function openSystemBrowser(address: string): Promise<void> {
  // A host doesn't know which page a relative address starts from.
  const { href } = new URL(address, location.href)
  try {
    if (currentEnv() === WebviewEnv.Windows && await hostOffers('OpenSystemBrowser')) {
      await callHost('OpenSystemBrowser', href)
      return
    }
  } catch (error) {
    logFailure('open the device’s browser', error)
  }
  openTab(href)
}
