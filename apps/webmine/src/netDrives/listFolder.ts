import { DriveKind } from '../resources/files/hostFiles'
import type { Reply } from '../shell/http/envelopes'
import { getBaiduFileList, getGoogleDriveFileList, getMicrosoftFileList } from '../shell/services/netDrives'
import type { NetDriveFile, NetDriveRef } from './netDrive'

interface Listing {
  list: (query: object) => Promise<Reply<NetDriveFile[]>>
  /** What asks for the first page. */
  start: object
  /** What asks for the page behind a row; nothing behind the last page. */
  next: (last: NetDriveFile) => object | undefined
}

const listings: Record<string, Listing> = {
  [DriveKind.Baidu]: {
    list: getBaiduFileList,
    start: { pageNum: 0 },
    next: ({ hasMore, cursor }) => (hasMore === 1 ? { pageNum: cursor } : undefined),
  },
  [DriveKind.Google]: {
    list: getGoogleDriveFileList,
    start: { pageToken: '' },
    next: ({ pageToken }) => (pageToken ? { pageToken } : undefined),
  },
  // A folder comes as a whole.
  [DriveKind.OneDrive]: { list: getMicrosoftFileList, start: {}, next: () => undefined },
}

export interface FolderPage {
  files: NetDriveFile[]
  /** Hand it over to get the next page. */
  next: object | undefined
}

/** The provider has ended the sign-in: the binding is no good any longer. */
export class DriveSignedOut extends Error {
  override readonly name = 'DriveSignedOut'
}

/** One page of a folder. Each kind of drive has a path of its own; without one it lists its top. */
export async function listFolder(
  { id, bizType }: NetDriveRef,
  path: string | undefined,
  pageSize: number,
  page?: object,
): Promise<FolderPage> {
  const listing = listings[bizType]
  if (!listing) return { files: [], next: undefined }
  const isPaged = bizType !== DriveKind.OneDrive
  const { code, data } = await listing.list({ id, ...(isPaged && { pageSize }), path, ...(page ?? listing.start) })
  if (code === 401) throw new DriveSignedOut()
  if (!Array.isArray(data)) throw new Error('The drive gave no list')
  const last = data.at(-1)
  return { files: data, next: last && listing.next(last) }
}
