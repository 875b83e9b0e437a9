import { logFailure } from '@teaching/failure-log'
import { LocaleCode } from '@teaching/locales'
import { callHost } from '../host/callHost'
import { detectWebviewEnv } from '../host/hostObjects'
import { WebviewEnv } from '../host/webviewStore'
import { LocaleManager } from './LocaleManager'

/** Hosts say "in" for Indonesian and name Chinese by its script. */
const localesByHostCode: Record<string, LocaleCode> = {
  in: LocaleCode.ID_ID,
  'zh-hans': LocaleCode.ZH_CN,
  'zh-hant': LocaleCode.ZH_TW,
  zh: LocaleCode.ZH_CN,
}

for (const code of Object.values(LocaleCode)) {
  localesByHostCode[code.toLowerCase()] = code
  localesByHostCode[code.split('-')[0]!] ??= code
}

/** A code of no locale comes back in lower case, which no pack is named by. */
export function mapHostLanguage(code: unknown): string {
  const normalised = String(code ?? '').replaceAll('_', '-').toLowerCase()
  return localesByHostCode[normalised] ?? normalised
}

/** Windows and Android decide the language; the Qt host gives no answer, so the browser's stays. */
export async function syncHostLanguage(): Promise<void> {
  const env = detectWebviewEnv()
  if (env !== WebviewEnv.Windows && env !== WebviewEnv.Android) return
  try {
    const language = await callHost('getLanguage')
    if (env === WebviewEnv.Windows) console.info('<<< getLanguage 语言 >>>', language)
    LocaleManager.getInstance().changeLocale(mapHostLanguage(language))
  } catch (error) {
    logFailure('ask the host for its language', error)
  }
}
