import { callHost, callHostPatiently } from '../shell/host/callHost'
import { isSecondPress } from '../shell/utils/isSecondPress'

/** Apps of the catalogue, by their ids. */

/** Starts a program that the host has installed: once, also for a double press. */
export async function openApp(appId: string): Promise<void> {
  if (!isSecondPress(appId)) await callHost('openApp', appId)
}

export function viewApp(appId: string, address: string): Promise<unknown> {
  return callHost('viewApp', appId, address)
}

/** The host tells when it has finished: "myApp.installSuccess". */
export function installApp(appId: string, installer: string): Promise<unknown> {
  return callHostPatiently('installApp', appId, installer)
}

/** The host reports its progress to the store `fileDownload`. */
export function downloadApp(appId: string): Promise<unknown> {
  return callHostPatiently('downloadApp', appId)
}
