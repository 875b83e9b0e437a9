/*
 * Starts downloads through the host and turns two host events into changes of the caller's apps.
 * The listeners last as long as the surrounding Vue scope.
 */
import { onScopeDispose } from 'vue'
import type { ListedApp } from '../apps/appStates'
import { downloadApp } from '../apps/hostApps'
import { eventBus } from '../shell/eventBus'
import { useFileDownloadStore } from '../shell/host/fileDownloadStore'

async function download({ id }: ListedApp): Promise<void> {
  // Only a truthy answer from the host puts the app in the download queue.
  if (await downloadApp(id)) useFileDownloadStore().addQueue({ fsId: id, progress: 0 })
}

/** Lets the host fetch programs, and passes on what it tells of them. */
export function useInstallation(change: (appId: string, news: Partial<ListedApp>) => void) {
  const noteDownload = (id: string) => change(id, { isDownloadOver: true })
  const noteInstallation = (id: string) => change(id, { isInstall: true })
  eventBus.on('myApp.downloadOver', noteDownload)
  eventBus.on('myApp.installSuccess', noteInstallation)
  // Taking a listener off needs the same function that was put on, hence the two constants.
  onScopeDispose(() => {
    eventBus.off('myApp.downloadOver', noteDownload)
    eventBus.off('myApp.installSuccess', noteInstallation)
  })
  return { download }
}
