import { ResourceType } from '../shell/services/resourceTypes'
import { type FileGroup, fileGroupOf } from './files/extensions'
import { isFolder, isLessonPlan, type ResourceRecord } from './ResourceRecord'

/** Cover and tag of each type on a card, by the names of icons and texts; other types go by their file. */
const kindsOfTypes: Partial<Record<ResourceType, [icon: string, text: string]>> = {
  [ResourceType.COURSE]: ['course', 'course'],
  [ResourceType.COURSEWARE]: ['ppt', 'courseware'],
  [ResourceType.TEACHING_PLAN]: ['word', 'teachingPlan'],
  [ResourceType.TEST_PAPER_V2]: ['exercise', 'testPaper'],
  [ResourceType.COURSE_EXERCISE]: ['exercise', 'courseExercise'],
  [ResourceType.HOMEWORK]: ['homework', 'homework'],
  [ResourceType.VIDEO]: ['video', 'video'],
  [ResourceType.SHARE_FOLDER]: ['folder', ''],
  [ResourceType.PICTURE]: ['image', 'picture'],
  [ResourceType.AUDIO]: ['audio', 'audio'],
}

const textsOfGroups: Record<FileGroup, string> = {
  ppt: 'ppt', word: 'document', excel: 'spreadsheet', video: 'video', audio: 'audio', archive: 'archive', image: 'picture', pdf: 'pdf', txt: 'other', other: 'other',
}

export function coverIconOf(record: ResourceRecord): string {
  if (isLessonPlan(record)) return 'file-icon-jiaoan'
  const icon = kindsOfTypes[record.resourceType as ResourceType]?.[0] ?? (isFolder(record) ? 'folder' : fileGroupOf(record.filePath))
  return `resource-icon-${icon}`
}

/** The key of the tag's text; empty without a tag. */
export function tagKeyOf(record: ResourceRecord): string {
  const text = kindsOfTypes[record.resourceType as ResourceType]?.[1] ?? textsOfGroups[fileGroupOf(record.filePath)]
  return text && !isFolder(record) ? `resource.type.${text}` : ''
}

/** Times that aren't dates, such as "3 分钟前", stay as they come. */
export function dateOf(time = ''): string {
  return /^\d{4}-\d{2}-\d{2}/.exec(time)?.[0] ?? time
}
