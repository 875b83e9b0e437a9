import { logFailure } from '@teaching/failure-log'
import { onScopeDispose, type Ref, ref, watch } from 'vue'
import { eventBus } from '../../shell/eventBus'

interface DriveList {
  /** The resource whose name is being typed; empty for none. */
  renamedId: Ref<string>
  refreshResources: () => Promise<unknown>
  isUpToDate: () => Promise<boolean>
}

/** Keeps a list of the drive true while the host, other windows and other apps change it too. */
export function useOutsideChanges({ renamedId, refreshResources, isUpToDate }: DriveList): void {
  const isOutdated = ref(false)
  // A name that is being typed comes first.
  watch(() => isOutdated.value && !renamedId.value, (isDue) => {
    if (!isDue) return
    isOutdated.value = false
    void refreshResources()
  })

  const report = () => { isOutdated.value = true }
  eventBus.on('creation.updateResource', report)
  eventBus.on('drive.changedElsewhere', report)

  /** A lesson plan is written in another app: who comes back from there looks for it. */
  async function look(): Promise<void> {
    if (document.hidden) return
    try {
      if (!await isUpToDate()) report()
    } catch (error) {
      logFailure('look for changes in the drive', error)
    }
  }
  document.addEventListener('visibilitychange', look)

  onScopeDispose(() => {
    eventBus.off('creation.updateResource', report)
    eventBus.off('drive.changedElsewhere', report)
    document.removeEventListener('visibilitychange', look)
  })
}
