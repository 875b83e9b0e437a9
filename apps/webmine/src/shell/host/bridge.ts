import { logFailure } from '@teaching/failure-log'
import { askHost, callHost, currentEnv, hostOffers } from './callHost'
import { WebviewEnv } from './webviewStore'

/**
 * Everything that the app asks of its host. Answers come as the host gives them; without a host an
 * operation does what its own line says, else nothing.
 */

/** The host's description of itself. */
export interface SystemData {
  loginType: number
  versionNumber: string
  systemType: number
}

export enum TokenType {
  Access = 0,
  OldSystem = 1,
}

/** Where a file to download lies. */
export enum DriveKind {
  Velmo = '1',
  Baidu = '2',
  Google = '3',
  OneDrive = '4',
}

// The session

export async function getToken(type: TokenType): Promise<string> {
  return asText(await askHost('getToken', type))
}

/** The teacher's record as JSON text. */
export async function getUserInfo(): Promise<string> {
  return asText(await askHost('getUserInfo'))
}

/** Hands a new session to the host. In a plain browser the teacher goes to the cloud drive. */
export async function loginSuccess(userInfo: string, token: string, oldSystemToken: string, jump = true): Promise<unknown> {
  if (currentEnv()) return callHost('loginSuccess', userInfo, token, oldSystemToken)
  if (jump) location.replace('#/cloudSpace/velmoCloudDrive')
  return undefined
}

/** "1": the session has ended, or a sign-out failed; "0": the teacher has signed out. */
export function loginFailure(code: '0' | '1'): Promise<unknown> {
  return callHost('loginFailure', code)
}

export async function getSystemData(): Promise<SystemData> {
  const standard = { loginType: 1, versionNumber: '', systemType: 6 }
  if (!await hostOffers('getSystemData')) return standard
  try {
    return JSON.parse(asText(await askHost('getSystemData')) || 'null') as SystemData | null ?? standard
  } catch (error) {
    logFailure('获取版本号返回错误', error)
    return standard
  }
}

export function getLanguage(): Promise<unknown> {
  return callHost('getLanguage')
}

// Drives for signing in

/** The bound USB drives as the text of a JSON list; the Qt host may give an empty list instead. */
export async function getUsbList(): Promise<unknown> {
  const answer = await askHost('getUsbList')
  return currentEnv() === WebviewEnv.QT ? answer || [] : answer
}

/** Takes {key, userCode, path} as JSON text. */
export function bindUsb(drive: string): Promise<unknown> {
  return callHost('bindUsb', drive)
}

export function unBindUsb(path: string): Promise<unknown> {
  return callHost('unBindUsb', path)
}

// Files

/** Answers {isExist} as JSON text. */
export async function checkFileIsDownloaded(fileId: string, fileName: string, path: string): Promise<string> {
  return asText(await askHost('checkFileIsDownloaded', fileId, fileName, path))
}

/** The host downloads the file and reports its progress to the page. */
export function getFileDownloadUrl(drive: DriveKind, address: string, fileName: string, fileId: string): Promise<unknown> {
  return callHost('getFileDownloadUrl', drive, address, fileName, fileId)
}

export function openFile(fileId: string, fileName: string, path: string): Promise<unknown> {
  return callHost('openFile', fileId, fileName, path)
}

/** The teacher picks a local file in the host and opens it there. */
export function openLocalFile(): Promise<unknown> {
  return callHost('openLocalFile')
}

/** The teacher picks a local file in the host, which sends it to the page for a folder of the cloud drive. */
export function startTransferFile(parentId: string): Promise<unknown> {
  return callHost('startTransferFile', parentId)
}

/** The same for an external drive. */
export function startTransferFileV2(driveId: string, targetPath: string): Promise<unknown> {
  return callHost('startTransferFileV2', driveId, targetPath)
}

/** Takes the recording's description as JSON text. */
export async function openVideoRecord(recording: string): Promise<void> {
  if (currentEnv() !== WebviewEnv.Android) await callHost('openVideoRecord', recording)
}

// Apps of the catalogue, by their ids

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

// Windows and pages

/** Opens a provider's authorisation page. */
export async function googleLogin(address: string): Promise<void> {
  if (currentEnv()) await callHost('googleLogin', address)
  else openTab(address)
}

export async function cloudStorageAuthorization(address: string): Promise<void> {
  if (currentEnv() === WebviewEnv.Android && await hostOffers('cloudStorageAuthorization')) {
    await callHost('cloudStorageAuthorization', address)
  }
}

export function closePop(): Promise<unknown> {
  return callHost('closePop')
}

export function openNewPage(address: string, fullScreen: 0 | 1): Promise<unknown> {
  return callHost('openNewPage', address, fullScreen)
}

/** The base address of a companion server in the host; empty when there is none. */
export async function getWebServerUrl(type: string | number): Promise<string> {
  return asText(await callHost('getWebServerUrl', type))
}

/** Whether the way to the workbench shows: a JSON boolean as text, or nothing when the host can't tell. */
export function getShowWorkbench(): Promise<unknown> {
  return callHost('getShowWorkbench')
}

export async function getDeviceName(): Promise<string> {
  return currentEnv() === WebviewEnv.Android ? asText(await callHost('getDeviceName')) : ''
}

export async function goToWorkbench(): Promise<void> {
  const env = currentEnv()
  if (!env) openTab(`${location.pathname}#/workbench/index`)
  else if (env !== WebviewEnv.Android) await callHost('goToWorkbench')
}

export async function goToCreation(tab: string | number): Promise<void> {
  if (currentEnv()) await callHost('goToCreation', `activeTab=${tab}`)
  else openTab(`${location.pathname}#/creation/home?activeTab=${tab}`)
}

function openTab(address: string): void {
  window.open(address, '_blank', 'noopener')
}

function asText(answer: unknown): string {
  return answer === undefined || answer === null ? '' : String(answer)
}
