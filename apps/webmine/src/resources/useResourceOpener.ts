import { QuoteType } from '../shell/services/resourceTypes'
import { isFolder, isLessonPlan, type ResourceRecord } from './ResourceRecord'

/** What a page does with each kind of resource; a kind without a way to open it stays closed. */
export interface ResourceOpeners {
  openFolder?: (folder: ResourceRecord) => void
  openTeachPlan?: (plan: ResourceRecord) => void
  openClassroomExercise?: (exercise: ResourceRecord) => void
  openOtherResource?: (file: ResourceRecord) => void
}

export function useResourceOpener(openers: ResourceOpeners) {
  function openResource(record: ResourceRecord): void {
    if (isFolder(record)) openers.openFolder?.(record)
    else if (Number(record.quoteType) === QuoteType.CLASSROOM_EXERCISE) openers.openClassroomExercise?.(record)
    else if (isLessonPlan(record)) openers.openTeachPlan?.(record)
    else openers.openOtherResource?.(record)
  }
  return { openResource }
}
