import { askHost, callHost, textOf } from '../../shell/host/callHost'

/** Where a file to download lies. */
export enum DriveKind {
  Velmo = '1',
  Baidu = '2',
  Google = '3',
  OneDrive = '4',
}

/** Answers {isExist} as JSON text. */
export async function checkFileIsDownloaded(fileId: string, fileName: string, path: string): Promise<string> {
  return textOf(await askHost('checkFileIsDownloaded', fileId, fileName, path))
}

/** The host downloads the file and reports its progress to the page. */
export function getFileDownloadUrl(drive: DriveKind, address: string, fileName: string, fileId: string): Promise<unknown> {
  return callHost('getFileDownloadUrl', drive, address, fileName, fileId)
}

export function openFile(fileId: string, fileName: string, path: string): Promise<unknown> {
  return callHost('openFile', fileId, fileName, path)
}

/** The teacher picks a local file in the host, which sends it to the page for a folder of the cloud drive. */
export function startTransferFile(parentId: string): Promise<unknown> {
  return callHost('startTransferFile', parentId)
}

/** The same for an external drive. */
export function startTransferFileV2(driveId: string, targetPath: string): Promise<unknown> {
  return callHost('startTransferFileV2', driveId, targetPath)
}
