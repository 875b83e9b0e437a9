import { onScopeDispose, type Ref } from 'vue'
import { outerWindow, tellOtherWindows, useOtherWindows } from '../../shell/surroundings'

/** One plan may be open in several windows: each hears when another one has stored a new text. Answers how to tell of a save here. */
export function usePlanWindows(id: Readonly<Ref<string>>, onSavedElsewhere: () => void, whenDone: () => Promise<unknown>): (hasNewText: boolean) => void {
  const tellPlans = useOtherWindows('plans', (savedId) => { if (savedId === id.value) onSavedElsewhere() }, whenDone)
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
