/*
 * Turns the service's answer into what the landing pages show. describeItem settles the type and
 * the extension first, because both the icon and the kind are chosen from them. A folder outranks
 * its type in both choices.
 */
import { type PagePicture, SharedType, type ShareResourceInfo } from '../sharedItems/services'

/** A shared resource as both landing pages show it. */
export interface SharedItem extends ShareResourceInfo {
  resourceType: number
  dtoList: PagePicture[]
  /** Pages that only the receiver will see. */
  unread: number
  /** Lower case, with its dot; empty without a file. */
  extension: string
  icon: string
  kind: SharedKind
}

export type SharedKind = 'folder' | 'courseware' | 'lessonPlan' | 'picture' | 'video' | 'sound' | 'file' | 'unknown'

const typeIcons: Record<number, string> = {
  [SharedType.LessonPlan]: 'share-teachingplan',
  [SharedType.Courseware]: 'share-courseware',
  [SharedType.Video]: 'share-video',
  [SharedType.Homework]: 'share-homework',
  [SharedType.TestPaper]: 'share-testpaper',
}

const pictures = ['.png', '.jpg', '.jpeg', '.gif', '.bmp']
const extensionIcons: [icon: string, extensions: string[]][] = [
  ['share-word', ['.doc', '.docx']],
  ['share-execl', ['.xls', '.xlsx']],
  ['share-pdf', ['.pdf']],
  ['share-ppt', ['.pptx', '.ppt']],
  ['share-txt', ['.txt']],
  ['share-rar', ['.zip', '.rar']],
  ['share-video', ['.avi', '.wmv', '.mpg', '.mpeg', '.ram', '.mov', '.flv', '.mkv', '.asf', '.mp4']],
  ['share-audio', ['.wav', '.wma', '.mp3']],
  ['share-img', pictures],
]

/** Types that are shown as the single file that they are. */
const fileTypes = [1, SharedType.Homework, SharedType.Video, 31, SharedType.TestPaper]

export function describeItem(info: ShareResourceInfo): SharedItem {
  // Not ??, so that 0 counts as courseware just like a missing type.
  const resourceType = info.resourceType || SharedType.Courseware
  const extension = extensionOf(info.filePath)
  // Without a list no page counts as seen: a previewSize of 12 then gives 12 unread.
  const dtoList = info.dtoList ?? []
  return {
    ...info,
    resourceType,
    dtoList,
    unread: (info.previewSize ?? 0) - dtoList.length,
    extension,
    icon: getShareIconName(info.isFolder, resourceType, extension),
    kind: kindOf(info.isFolder, resourceType, extension),
  }
}

export function getShareIconName(isFolder: number, resourceType: number, extension: string): string {
  if (isFolder === 1) return 'share-file'
  // The type wins over the extension: homework in a .pdf gets share-homework, not share-pdf. An
  // empty extension is in no list and ends as share-unknown.
  return typeIcons[resourceType] ?? extensionIcons.find(([, extensions]) => extensions.includes(extension))?.[0] ?? 'share-unknown'
}

function kindOf(isFolder: number, resourceType: number, extension: string): SharedKind {
  if (isFolder === 1) return 'folder'
  if (resourceType === SharedType.Courseware) return 'courseware'
  if (resourceType === SharedType.LessonPlan) return 'lessonPlan'
  // Has to come before the extension checks, or a type outside the list would pass for a picture
  // or a file because of its path.
  if (!fileTypes.includes(resourceType)) return 'unknown'
  if (pictures.includes(extension)) return 'picture'
  // Narrower than the icons: a .mkv of type 1 has the icon share-video but is of kind file.
  if (extension === '.mp4') return 'video'
  return extension === '.mp3' ? 'sound' : 'file'
}

function extensionOf(filePath?: string | null): string {
  // Cuts at the last dot, so a.b/IMG.JPG gives .jpg; the lists above are in lower case.
  return filePath?.includes('.') ? filePath.slice(filePath.lastIndexOf('.')).toLowerCase() : ''
}
