import { transformFileSize } from '../../resources/files/formatSize'
import { commonUtils } from '../../shell/utils/commonUtils'
import { useFileIcon } from '../../ui/useFileIcon'
import type { AccessoryItem, StoredAccessory } from '../scheduleRecords'

/** One line of a list of attachments. */
export interface AttachmentEntry {
  uid: string
  /** The name to store. */
  resourceName: string
  /** The name shown. */
  fileName: string
  filePath: string
  fileSize: number
  fileSuffix: string
  sizeUnit: string
  state: 'loading' | 'success' | 'error'
  iconName: string
  /** The resource behind it. One that has a file, too, keeps both: the file may be replaced while the event lasts. */
  reference?: { resourceId: number | string; bizType: number }
}

export function readAttachments(list?: StoredAccessory[] | null): AttachmentEntry[] {
  return (list ?? []).map(({ resourceName, filePath, fileSize, fileSuffix, resourceId, bizType = 1 }) => ({
    uid: commonUtils.getNonDuplicateID(),
    resourceName,
    fileName: resourceName,
    filePath: filePath ?? '',
    fileSize: Number(fileSize) || 0,
    fileSuffix: fileSuffix ?? '',
    sizeUnit: transformFileSize(Number(fileSize) || 0),
    state: 'success',
    iconName: useFileIcon().getFileSvgIconBySuffix(fileSuffix ?? ''),
    ...(resourceId && { reference: { resourceId, bizType } }),
  }))
}

/** Files come first. What hasn't arrived isn't stored. */
export function writeAttachments(entries: AttachmentEntry[]): AccessoryItem[] {
  const arrived = entries.filter(({ state }) => state === 'success')
  return [
    ...arrived.filter(({ filePath }) => filePath)
      .map(({ resourceName, filePath, fileSize, fileSuffix, reference }) =>
        ({ resourceName, filePath, fileSize: String(fileSize), fileSuffix, coverPath: '' as const, ...reference })),
    ...arrived.flatMap(({ filePath, reference }) => (!filePath && reference) || []),
  ]
}
