import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, ref, watch } from 'vue'
import { eventBus } from '../shell/eventBus'
import type { ResourceManager } from './manager/useResourceManager'

/** Keeps the list true while the host, other windows and other apps change the drive too. */
export function useOutsideChanges({ renamedId, loadResources, isUpToDate }: ResourceManager): void {
  const isOutdated = ref(false)
  // A name that is being typed comes first.
  watch(() => isOutdated.value && !renamedId.value, (isDue) => {
    if (!isDue) return
    isOutdated.value = false
    void loadResources(true)
  })

  const report = () => { isOutdated.value = true }
  eventBus.on('creation.updateResource', report)

  async function look(): Promise<void> {
    if (document.hidden) return
    try {
      if (!await isUpToDate()) report()
    } catch (error) {
      logFailure('look for changes in the drive', error)
    }
  }
  eventBus.on('drive.changedElsewhere', look)
  // A lesson plan is written in another app: who comes back from there looks for it.
  document.addEventListener('visibilitychange', look)

  onScopeDispose(() => {
    eventBus.off('drive.changedElsewhere', look)
    eventBus.off('creation.updateResource', report)
    document.removeEventListener('visibilitychange', look)
  })
}
