import { isWindowsHost } from '../bridge/hosts'
import { completeWindowsLanguage } from '../bridge/WindowsAdapter'
import { loadLocale } from './i18n'
import { mapHostLocale } from './mapHostLocale'

/** What the host may call while the page runs. Only the Windows host changes its language under a running page. */
export function createLanguageProvider(): object {
  return isWindowsHost()
    ? { update_language: (code: string) => loadLocale(mapHostLocale(completeWindowsLanguage(code))) }
    : {}
}
