import { callHost, callHostPatiently } from '../shell/host/callHost'
import { runForTeacher } from '../shell/http/runForTeacher'
import { isSecondPress } from '../shell/utils/isSecondPress'

/** Apps of the catalogue, by their ids. Each call answers whether the host has taken it, and tells a refusal. */

/** Starts a program that the host has installed: once, also for a double press. */
export async function openApp(appId: string): Promise<boolean> {
  return isSecondPress(appId) || runForTeacher('start a program', () => callHost('openApp', appId))
}

/** The host tells when it has finished: "myApp.installSuccess". */
export function installApp(appId: string, installer: string): Promise<boolean> {
  return runForTeacher('install a program', () => callHostPatiently('installApp', appId, installer))
}

/** The host reports its progress to the store `fileDownload`. */
export function downloadApp(appId: string): Promise<boolean> {
  return runForTeacher('download a program', () => callHostPatiently('downloadApp', appId))
}
