import { eventBus } from '../eventBus'
import { useFileDownloadStore } from './fileDownloadStore'

declare module '../eventBus' {
  interface AppEvents {
    /** The host has changed something in the teacher's drive. */
    'creation.updateResource': undefined
    /** The id of an app that the host has installed. */
    'myApp.installSuccess': string
    /** A USB drive has been plugged in or pulled out. */
    'host.drivesChanged': undefined
  }
}

/** What every kind of host tells the page. */
export const commonCallbacks = {
  test_console: (): void => console.info('run test_console'),

  update_download_progress(report: string): void {
    const { fsId, progress } = JSON.parse(report) as { fsId?: string; progress?: number }
    if (fsId && progress) useFileDownloadStore().updateQueue(fsId, { progress })
  },

  app_install_success: (appId: string): void => eventBus.emit('myApp.installSuccess', appId),

  update_resource: (): void => eventBus.emit('creation.updateResource', undefined),
}
