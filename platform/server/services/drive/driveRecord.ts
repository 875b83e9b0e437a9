import type { Exchange } from '../../exchange.ts'
import { fileAddress } from '../../storage/fileAddress.ts'
import { type Resource, resourceTypes } from '../../store/resources.ts'
import { timeText } from '../../timeText.ts'
import { courseIdOf, gradeIdOf } from './subjects.ts'

/** What others call a resource when they refer to it, by its type. */
const quoteTypes: Record<number, number> = {
  [resourceTypes.courseware]: 1,
  [resourceTypes.folder]: 2,
  [resourceTypes.lessonPlan]: 3,
  [resourceTypes.homework]: 5,
  [resourceTypes.video]: 6,
  [resourceTypes.exercise]: 8,
}

/** The pictures that stand in for a file's own, by its type. */
const covers: Record<number, string> = {
  [resourceTypes.picture]: 'picture16_16',
  [resourceTypes.audio]: 'voice',
  [resourceTypes.video]: 'video',
  [resourceTypes.lessonPlan]: 'lessonPlan',
  [resourceTypes.courseware]: 'courseware',
}

/** A resource as the drive's services put it: ids and sizes are texts, the top has the id "0". */
export function driveRecord(exchange: Exchange, teacherId: number, resource: Resource) {
  const { id, parentId, isFolder, type, name, suffix, filePath, size, createdAt, updatedAt, course, grade, chapter, usedTimes = 0 } = resource
  return {
    id: String(id),
    parentId: String(parentId),
    userId: String(teacherId),
    resourceName: name,
    resourceType: type,
    quoteType: quoteTypes[type] ?? 7,
    folder: isFolder ? '1' : '0',
    isFolder: Number(isFolder),
    filePath: filePath && fileAddress(exchange, filePath),
    fileSuffix: suffix,
    iconPath: isFolder ? '' : `/services/pictures/static/school_v5/0/0/cover/${covers[type] ?? 'other'}.png`,
    fileSize: String(size),
    createTime: timeText(createdAt),
    updateTime: timeText(updatedAt),
    chapterId: String(chapter?.id ?? -1),
    chapterName: chapter?.name ?? '',
    courseId: courseIdOf(course),
    gradeId: gradeIdOf(grade),
    quoteNum: usedTimes,
  }
}
