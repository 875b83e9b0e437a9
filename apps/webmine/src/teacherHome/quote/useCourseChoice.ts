/*
 * Keeps the state of a dialog in which a teacher picks the course and chapter that receive a
 * quote. `load` fetches the courses, preselects the one open in the host or else the first, and
 * hands it to `choose`, which fetches its chapters and folder. Both draw a number from the same
 * counter, and a late answer is dropped when its number is no longer the latest.
 */
import { logFailure } from '@teaching/failure-log'
import { ref, shallowRef } from 'vue'
import { type CourseChapterNode, getGenerateCourseId, getLessonChapterList } from '../../resourceShare/shareTextbookApi'
import { tellUntoldFailure } from '../../shell/http/tellUntoldFailure'
import { useUserInfoStore } from '../../shell/session/userInfoStore'
import { getCurrentCourse, isSameCourse } from './currentCourse'
import { getMyLibrary, type LibraryCourse } from './quoteApi'

/**
 * `choose` relies on these four ids being present when it builds its requests. The volume may be
 * missing and is then sent as an empty text.
 */
const canTake = ({ ongoing, courseId, editionId, phaseId, gradeId }: LibraryCourse) =>
  Number(ongoing) === 1 && [courseId, editionId, phaseId, gradeId].every(Boolean)

/** The course, and the chapter of its textbook, that take what is quoted. */
export function useCourseChoice() {
  const courses = shallowRef<LibraryCourse[]>([])
  const course = shallowRef<LibraryCourse>()
  const chapters = shallowRef<CourseChapterNode[]>([])
  const chapterId = ref('')
  /** The folder with the course's resources: empty when it has none, missing until that is known. */
  const parentId = ref<string>()
  const isLoading = ref(false)
  /** Nobody knows which courses there are. */
  const hasFailed = ref(false)

  /** Another course, or another opening, makes void what is still on its way. */
  let latest = 0

  // Everything about the earlier choice is cleared before the first request, so a reopened dialog
  // doesn't show it meanwhile.
  async function load(): Promise<void> {
    const own = ++latest
    isLoading.value = true
    hasFailed.value = false
    course.value = undefined
    chapters.value = []
    chapterId.value = ''
    parentId.value = undefined
    try {
      const found = (await getMyLibrary(String(useUserInfoStore().schoolId))).filter(canTake)
      // The host is asked only when there is a course that its answer could match.
      const current = found.length ? await getCurrentCourse() : undefined
      // Checked after both waits, since a newer `load` or `choose` may have begun during either.
      if (own !== latest) return
      courses.value = found
      const opened = current && found.find((candidate) => isSameCourse(candidate, current))
      // The host's chapter goes along only if its course is in the list; the first course as a
      // fallback starts without a chapter.
      if (found.length) await choose(opened ?? found[0]!, String(opened && current?.chapterId || ''))
    } catch (error) {
      logFailure('load the courses', error)
      if (own === latest) hasFailed.value = true
    } finally {
      // After `choose` has run, the number is no longer its own, and `choose` has already ended
      // the loading state. This line serves an empty list and a failure.
      if (own === latest) isLoading.value = false
    }
  }

  /** Chapter and folder belong to the course: nothing of the one before stays. */
  async function choose(chosen: LibraryCourse, itsChapterId = ''): Promise<void> {
    const own = ++latest
    isLoading.value = false
    course.value = chosen
    chapters.value = []
    chapterId.value = itsChapterId
    parentId.value = undefined
    const { phaseId, courseId, gradeId, editionId, volumeId = '', courseType, clazzId, id, planId } = chosen
    const textbook = { phase: phaseId!, course: courseId!, grade: gradeId!, edition: editionId!, volume: volumeId }
    const named = { ...textbook, courseType: String(courseType), clazzId: String(clazzId), id: Number(courseType) === 2 ? id : planId }
    // The two requests settle independently: chapters still appear when the folder can't be found
    // out, and the other way round.
    const outcomes = await Promise.allSettled([
      getLessonChapterList(textbook).then(({ data }) => { if (own === latest) chapters.value = data ?? [] }),
      getGenerateCourseId(named).then(({ data }) => { if (own === latest) parentId.value = String(data ?? '') }),
    ])
    const failure = outcomes.find((outcome) => outcome.status === 'rejected')
    if (!failure) return
    logFailure('open a course', failure.reason)
    // The failure of a course that has been left is logged, but the teacher isn't told of it.
    if (own === latest) tellUntoldFailure(failure.reason)
  }

  return { courses, course, chapters, chapterId, parentId, isLoading, hasFailed, load, choose }
}
