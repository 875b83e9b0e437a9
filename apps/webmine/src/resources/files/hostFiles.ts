import { inTime } from '@teaching/in-time'
import { answerLimitMs, askHost, callHost, textOf } from '../../shell/host/callHost'

/** Where a file to download lies. */
export enum DriveKind {
  Velmo = '1',
  Baidu = '2',
  Google = '3',
  OneDrive = '4',
}

let lastQuestion: Promise<unknown> = Promise.resolve()

/**
 * Answers {isExist} as JSON text. The Qt host's answers don't tell which file they are about: two files that are
 * opened in a row are asked for one after the other.
 */
export async function checkFileIsDownloaded(fileId: string, fileName: string, path: string): Promise<string> {
  const answer = lastQuestion.then(() => inTime(askHost('checkFileIsDownloaded', fileId, fileName, path), answerLimitMs))
  lastQuestion = answer.catch(() => {})
  return textOf(await answer)
}

/** The host downloads the file and reports its progress to the page. It may answer only when all is done: nobody waits for that. */
export function getFileDownloadUrl(drive: DriveKind, address: string, fileName: string, fileId: string): Promise<unknown> {
  return inTime(callHost('getFileDownloadUrl', drive, address, fileName, fileId), answerLimitMs)
}

export function openFile(fileId: string, fileName: string, path: string): Promise<unknown> {
  return inTime(callHost('openFile', fileId, fileName, path), answerLimitMs)
}
