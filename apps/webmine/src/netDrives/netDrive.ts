import googleMark from '@teaching/artwork/pictures/google.svg'
import microsoftMark from '@teaching/artwork/pictures/microsoft.svg'
import { DriveKind } from '../resources/files/hostFiles'
import baiduMark from './pictures/baidu.svg'

/** One bound drive: its kind as text, and its record. */
export interface NetDriveRef {
  bizType: string
  id: string
}

/** An account that the teacher has bound. */
export interface NetDriveAccount {
  id: number | string
  bizType: number
  userName: string
  email: string
  userIconPath: string
  /** The binding has lapsed and can only be removed. */
  isPastDue: boolean
}

/** A file or folder as the services list it. */
export interface NetDriveFile {
  fsId: string
  serverFilename: string
  /** 1 for a folder. */
  isdir: number
  path: string
  size: number | string
  /** "YYYY-MM-DD HH:mm:ss" */
  localMtime: string
  iconPath?: string
  /** Baidu's picture of a file, and Google's. */
  thumbs?: { icon?: string }
  thumbnailLink?: string
  /** Baidu's next page begins there, when there is one. */
  cursor?: number
  hasMore?: number
  /** Google's next page. */
  pageToken?: string
}

const isBaidu = ({ bizType }: { bizType: number | string }) => String(bizType) === DriveKind.Baidu
const isGoogle = ({ bizType }: { bizType: number | string }) => String(bizType) === DriveKind.Google

export function refOf({ bizType, id }: NetDriveAccount): NetDriveRef {
  return { bizType: String(bizType), id: String(id) }
}

/** Baidu's accounts go by a name, the others by an e-mail address. */
export function accountName(account: NetDriveAccount): string {
  return isBaidu(account) ? account.userName : account.email
}

export function accountPicture(account: NetDriveAccount): string {
  if (account.userIconPath) return account.userIconPath
  if (isBaidu(account)) return baiduMark
  return isGoogle(account) ? googleMark : microsoftMark
}

export function kindName(drive: { bizType: number | string }, t: (key: string) => string): string {
  if (isBaidu(drive)) return t('cloudSpace.centerContent.baiduDrive')
  return isGoogle(drive) ? 'Google Drive' : 'One Drive'
}
