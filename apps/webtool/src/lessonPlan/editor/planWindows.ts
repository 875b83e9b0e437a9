import { onScopeDispose, type Ref } from 'vue'
import { outerWindow, tellOtherWindows, useOtherWindows } from '../../shell/surroundings'

/** What windows of the teacher space tell of the drive. */
interface DriveChange {
  deletedIds?: string[]
  renamed?: { id: string; name: string }
}

interface PlanNews {
  savedElsewhere: () => void
  renamed: (name: string) => void
  /** Files and folders have gone, perhaps the plan among them. */
  deleted: (ids: string[]) => void
}

/**
 * One plan may be open in several windows, and lies in the drive that others show: each hears what another one has done
 * with it. Answers how to tell of a save here.
 */
export function usePlanWindows(id: Readonly<Ref<string>>, news: PlanNews, whenDone: () => Promise<unknown>): (hasNewText: boolean) => void {
  const tellPlans = useOtherWindows('plans', (savedId) => { if (savedId === id.value) news.savedElsewhere() }, whenDone)
  useOtherWindows('drive', (change) => {
    const { deletedIds, renamed } = Object(change) as DriveChange
    if (deletedIds && id.value) news.deleted(deletedIds)
    if (renamed && renamed.id === id.value) news.renamed(renamed.name)
  }, whenDone)
  return (hasNewText) => {
    if (hasNewText) tellPlans(id.value)
    // The teacher space shows what has changed in the drive.
    tellOtherWindows('drive', null)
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
