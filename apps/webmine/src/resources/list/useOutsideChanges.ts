import { logFailure } from '@teaching/failure-log'
import { onReturn } from '@teaching/loaded/onReturn'
import { onScopeDispose, type Ref, ref, watch } from 'vue'
import { type DriveChange, eventBus } from '../../shell/eventBus'
import type { useBreadcrumbs } from '../useBreadcrumbs'

interface DriveList extends Pick<ReturnType<typeof useBreadcrumbs>, 'breadcrumbs' | 'goTo'> {
  /** The resource whose name is being typed; empty for none. */
  renamedId: Ref<string>
  refreshResources: () => Promise<unknown>
  isUpToDate: () => Promise<boolean>
}

/** Keeps a list of the drive true while the host, other windows and other apps change it too. */
export function useOutsideChanges({ renamedId, refreshResources, isUpToDate, breadcrumbs, goTo }: DriveList): void {
  const isOutdated = ref(false)
  // A name that is being typed comes first.
  watch(() => isOutdated.value && !renamedId.value, (isDue) => {
    if (!isDue) return
    isOutdated.value = false
    void refreshResources()
  })

  const report = () => { isOutdated.value = true }
  eventBus.on('creation.updateResource', report)
  function follow({ deletedIds = [], renamed }: DriveChange = {}): void {
    const trail = breadcrumbs.value
    const gone = trail.findIndex(({ resourceId }) => deletedIds.includes(String(resourceId)))
    if (renamed) breadcrumbs.value = trail.map((folder) => (String(folder.resourceId) === renamed.id ? { ...folder, resourceName: renamed.name } : folder))
    // What is put into a deleted folder would go with it.
    if (gone < 0) report()
    else goTo(trail.slice(0, gone))
  }
  eventBus.on('drive.changedElsewhere', follow)

  /** A lesson plan is written in another app: who comes back from there looks for it. */
  onReturn(async () => {
    try {
      if (!await isUpToDate()) report()
    } catch (error) {
      logFailure('look for changes in the drive', error)
    }
  })

  onScopeDispose(() => {
    eventBus.off('creation.updateResource', report)
    eventBus.off('drive.changedElsewhere', follow)
  })
}
