import { useI18n } from '../shell/locale/LocaleManager'
import { type AppRecord, ApplyType } from './appApi'

declare module '../shell/eventBus' {
  interface AppEvents {
    /** The id of an app whose download is complete. */
    'myApp.downloadOver': string
  }
}

/** An app in a list, with what the host has told of it since the list was loaded. */
export interface ListedApp extends AppRecord {
  isInstall: boolean
  isDownloadOver: boolean
}

export type AppAction = 'view' | 'download' | 'install' | 'open'

/** Programs aren't shown among the apps to choose from. */
export function listApps(records: AppRecord[]): ListedApp[] {
  return records
    .filter(({ applyType }) => applyType !== ApplyType.Native)
    .map((record) => ({ ...record, isInstall: false, isDownloadOver: false }))
}

/** What a press on the app's button does next; nothing for kinds that this page doesn't know. */
export function actionOf({ applyType, isInstall, isDownloadOver }: ListedApp): AppAction | undefined {
  if (applyType === ApplyType.Web || applyType === ApplyType.Website) return 'view'
  if (applyType !== ApplyType.Native) return undefined
  if (isInstall) return 'open'
  return isDownloadOver ? 'install' : 'download'
}

export function buttonTextOf(app: ListedApp): string {
  return useI18n().t(`workbench.allApp.moreApp.${actionOf(app) ?? 'view'}`)
}
