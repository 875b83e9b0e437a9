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
  /** Set when it refers to a resource instead of a file of its own. */
  reference?: { resourceId: number | string; bizType: number }
}

/** What was stored comes back as it was: a file as a file, a reference without one as a reference. */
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
    ...(!filePath && resourceId && { reference: { resourceId, bizType } }),
  }))
}

/** Files come first. What hasn't arrived isn't stored. */
export function writeAttachments(entries: AttachmentEntry[]): AccessoryItem[] {
  const arrived = entries.filter(({ state }) => state === 'success')
  return [
    ...arrived.filter(({ reference }) => !reference)
      .map(({ resourceName, filePath, fileSize, fileSuffix }) => ({ resourceName, filePath, fileSize: String(fileSize), fileSuffix, coverPath: '' as const })),
    ...arrived.flatMap(({ reference }) => reference ?? []),
  ]
}
