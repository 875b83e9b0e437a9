/*
 * Chooses an icon name by the first test that fits: folder, lesson plan, quoted type, then file
 * path.
 */
import { fileGroupOf } from '../../resources/files/extensions'
import { isFolder, isLessonPlan } from '../../resources/ResourceRecord'
import type { NewestResource } from '../scheduleApi'

const iconsOfQuotes: Record<string, string> = { 1: 'ppt', 3: 'word', 5: 'homework', 6: 'video', 8: 'exercise' }

/** How a resource looks in the picker, and among attachments. */
export function pickedIcon(resource: NewestResource): string {
  if (isFolder(resource)) return 'course-resource-type-folder'
  if (isLessonPlan(resource)) return 'file-icon-jiaoan'
  // quoteType 3 gives resource-icon-word. A code without an entry leaves the choice to the file
  // path.
  const quote = iconsOfQuotes[String(resource.quoteType)]
  return `resource-icon-${quote ?? (resource.filePath ? fileGroupOf(resource.filePath) : 'other')}`
}
