import { localeOfHost } from '@teaching/locales'
import { isWindowsHost } from '../bridge/hosts'
import { loadLocale } from './i18n'

/** What the host may call while the page runs. Only the Windows host changes its language under a running page. */
export function createLanguageProvider(): object {
  return isWindowsHost()
    ? { update_language: (code: string) => loadLocale(localeOfHost(code)) }
    : {}
}
