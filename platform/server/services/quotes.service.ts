/*
 * Copies files out of shared packs into the teacher's drive, and serves the courses, chapters and
 * folders among which a target is chosen. Both quoting routes only gather files, one by its id or
 * all of a pack, and leave the checks and the copying to one function. The drive and the packs
 * belong to the world of the request.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import type { Teacher } from '../store/accounts.ts'
import { courses, planIdOf } from '../store/courses.ts'
import { type ChapterNode, findTextbook, textbooks } from '../store/exercises/curriculum.ts'
import { type Resource, resources } from '../store/resources.ts'
import { withOldToken } from '../store/signedIn.ts'

/** Takes what colleagues have shared into the teacher's courses or library. */
export default defineService({
  base: '/services/gateway/api/oldSystem/cloudClass',
  routes: {
    /** This one answers without an envelope. */
    'GET /library/lessons/getMyLibrary': withOldToken(({ world }) => courses(world).library()),

    'GET /question/getLessonChapterList': withOldToken(({ query }) => {
      const textbook = findTextbook(['phase', 'course', 'edition', 'grade', 'volume'].map((level) => query.get(level)))
      // Renames id to chapterId at every depth and passes on nothing else but the label and the
      // children.
      const nodes = (chapters: ChapterNode[]): unknown[] => chapters.map(({ id, label, children }) => ({ chapterId: id, label, children: nodes(children) }))
      return oldSystem.success(nodes(textbook?.chapters ?? []))
    }),

    /** The course's folder in the teacher's drive. It is made when it is asked for first, or has been deleted. */
    'POST /textbook/getGenerateCourseId': withOldToken(({ world, body }, { userId }) => {
      // Courses of type 2 are matched by their own id, the others by the plan id derived from it,
      // so the type has to agree before the ids are compared.
      const course = courses(world).all().find(({ id, type }) => type === Number(body?.courseType) && (type === 2 ? id : planIdOf(id)) === Number(body?.id))
      if (!course) return oldSystem.refusal('课程不存在')
      return oldSystem.success(String(courses(world).folderOf(course, resources(world).driveOf(userId))))
    }),

    'POST /textbook/campusQuote': withOldToken((exchange, teacher) => {
      const file = resources(exchange.world).packs.findFile(Number(exchange.body?.quoteId))
      // An unknown file becomes an empty list, which quote refuses.
      return quote(exchange, teacher, file ? [file] : [])
    }),

    'POST /textbook/batchCampusQuote': withOldToken((exchange, teacher) =>
      quote(exchange, teacher, resources(exchange.world).packs.get(Number(exchange.body?.noteId))?.files ?? [])),
  },
})

/**
 * Both refusals come before the first add, so a refused request leaves the drive as it was. A
 * parentId of 0, or none, means the top level and needs no folder check.
 */
function quote({ world, body }: Exchange, { userId }: Teacher, files: Resource[]) {
  const drive = resources(world).driveOf(userId)
  const parentId = Number(body.parentId) || 0
  if (!files.length) return oldSystem.refusal('资源不存在')
  if (parentId && !drive.get(parentId)?.isFolder) return oldSystem.refusal('文件夹不存在')
  const chapter = chapterOf(Number(body.chapterId))
  for (const file of files) {
    // The copy starts its own count at 0 and takes the chosen chapter instead of the file's, while
    // the shared file's count goes up by one.
    drive.add({ top: { ...file, usedTimes: 0, chapter }, inside: [] }, parentId)
    file.usedTimes = (file.usedTimes ?? 0) + 1
  }
  return oldSystem.success()
}

function chapterOf(id: number) {
  // Looks at chapters and their direct children, no deeper. An id that isn't there gives
  // undefined.
  const all = textbooks.flatMap(({ chapters }) => chapters.flatMap((chapter) => [chapter, ...chapter.children]))
  const found = all.find((chapter) => chapter.id === id)
  return found && { id, name: found.label }
}
