import { toHostName } from '@teaching/host'
import { askHost, callHost, textOf } from '../../shell/host/callHost'

/** Where a file to download lies. */
export enum DriveKind {
  Velmo = '1',
  Baidu = '2',
  Google = '3',
  OneDrive = '4',
}

/** The external drive that an address means: Baidu's when it names none. The services may know further kinds. */
export function driveKindOf(bizType: unknown): string {
  return String(bizType || DriveKind.Baidu)
}

/** Answers {isExist} as JSON text. */
export async function checkFileIsDownloaded(fileId: string, fileName: string, path: string): Promise<string> {
  return textOf(await askHost('checkFileIsDownloaded', fileId, toHostName(fileName), path))
}

/** The host downloads the file and reports its progress to the page. It may answer only when all is done: nobody waits for that. */
export function getFileDownloadUrl(drive: DriveKind, address: string, fileName: string, fileId: string): Promise<unknown> {
  return callHost('getFileDownloadUrl', drive, address, toHostName(fileName), fileId)
}

export function openFile(fileId: string, fileName: string, path: string): Promise<unknown> {
  return callHost('openFile', fileId, toHostName(fileName), path)
}
