import { onScopeDispose, type Ref } from 'vue'
import { outerWindow, tellOtherWindows, useOtherWindows, useTurns } from '../../shell/surroundings'

/** What windows of the teacher space tell of the drive. */
interface DriveChange {
  deletedIds?: string[]
  renamed?: { id: string; name: string }
}

/** A save of a plan in one window. */
interface Save {
  id: string
  /** Where its new PDF lies, when the text is the same as before. */
  pdf?: string
  /** The window has gone before it knew of an answer. */
  isCut?: boolean
}

interface PlanNews {
  /** Where that window has gone before it knew, the text may still arrive. */
  savedElsewhere: (isCut?: boolean) => void
  printedElsewhere: (pdf: string) => void
  renamed: (name: string) => void
  /** Files and folders have gone, perhaps the plan among them. */
  deleted: (ids: string[]) => void
}

interface PlanWindows {
  /** One window at a time stores a plan, and knows by then what the one before has stored. */
  inTurn: <Result>(work: () => Promise<Result>) => Promise<Result>
  tellOfSave: (pdf?: string) => void
}

/**
 * One plan may be open in several windows, and lies in the drive that others show: each hears what another one has done
 * with it.
 */
export function usePlanWindows(id: Readonly<Ref<string>>, news: PlanNews, whenDone: () => Promise<unknown>): PlanWindows {
  const tellPlans: (save: Save) => void = useOtherWindows('plans', (save) => {
    const { id: savedId, pdf, isCut } = save as Save
    if (savedId !== id.value) return
    if (pdf === undefined) news.savedElsewhere(isCut)
    else news.printedElsewhere(pdf)
  }, whenDone)
  // What was on its way when the window closed may well have arrived.
  const takeTurn = useTurns('plan turns', whenDone, (plan) => tellOtherWindows('plans', { id: plan, isCut: true } satisfies Save))
  useOtherWindows('drive', (change) => {
    const { deletedIds, renamed } = Object(change) as DriveChange
    if (deletedIds && id.value) news.deleted(deletedIds)
    if (renamed && renamed.id === id.value) news.renamed(renamed.name)
  }, whenDone)
  return {
    // Nobody else can have a plan that isn't stored yet.
    inTurn: (work) => (id.value ? takeTurn(id.value, work) : work()),
    tellOfSave(pdf) {
      tellPlans({ id: id.value, pdf })
      // The teacher space shows what has changed in the drive.
      tellOtherWindows('drive', null)
    },
  }
}

/** Stored PDFs of a plan that nobody else can refer to yet: the window hasn't been left since they were made here. */
export function useUnsharedPdfs(): Set<string> {
  const unshared = new Set<string>()
  const forget = () => unshared.clear()
  outerWindow.addEventListener('blur', forget)
  onScopeDispose(() => outerWindow.removeEventListener('blur', forget))
  return unshared
}
