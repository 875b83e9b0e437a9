import { isFolder, QuoteType, type ResourceRecord } from './ResourceRecord'

/** What a page does with each kind of resource; a kind without a way to open it stays closed. */
export interface ResourceOpeners {
  openFolder?: (folder: ResourceRecord) => void
  openTeachPlan?: (plan: ResourceRecord) => void
  openClassroomExercise?: (exercise: ResourceRecord) => void
  openOtherResource?: (file: ResourceRecord) => void
}

/** Lesson plans that came as documents open like any other file. */
const wordSuffixes = ['docx', 'doc', '.docx', '.doc']

export function useResourceOpener(openers: ResourceOpeners) {
  function openResource(record: ResourceRecord): void {
    const quoteType = Number(record.quoteType)
    if (isFolder(record)) openers.openFolder?.(record)
    else if (quoteType === QuoteType.CLASSROOM_EXERCISE) openers.openClassroomExercise?.(record)
    else if (quoteType === QuoteType.TEACH_PLAN && !wordSuffixes.includes(record.fileSuffix ?? '')) openers.openTeachPlan?.(record)
    else openers.openOtherResource?.(record)
  }
  return { openResource }
}
