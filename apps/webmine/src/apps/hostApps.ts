import { callHost } from '../shell/host/callHost'

/** Apps of the catalogue, by their ids. */

/** Starts a program that the host has installed. */
export function openApp(appId: string): Promise<unknown> {
  return callHost('openApp', appId)
}

export function viewApp(appId: string, address: string): Promise<unknown> {
  return callHost('viewApp', appId, address)
}

/** The host tells when it has finished: "myApp.installSuccess". */
export function installApp(appId: string, installer: string): Promise<unknown> {
  return callHost('installApp', appId, installer)
}

/** The host reports its progress to the store `fileDownload`. */
export function downloadApp(appId: string): Promise<unknown> {
  return callHost('downloadApp', appId)
}
