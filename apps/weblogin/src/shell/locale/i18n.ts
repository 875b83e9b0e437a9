import { logFailure } from '@teaching/failure-log'
import { inTime } from '@teaching/in-time'
import { compileMessage } from '@teaching/locales/compileMessage'
import type { App } from 'vue'
import { createI18n } from 'vue-i18n'
import { preferences } from '../preferences/preferences'
import { readAddressQuery } from '../readAddressQuery'
import { normalizeLocaleCode, resolveNavigatorLocale } from './chooseLocale'
import { localePackMap, type Messages } from './localePackMap'

/** Languages without texts of their own read Chinese or English, never a key. */
const fallbackLocale = { zh: ['zh-CN'], default: ['en-US'] }

export const i18n = createI18n({ legacy: false, messageCompiler: compileMessage, locale: '', fallbackLocale, messages: {}, missingWarn: false, fallbackWarn: false })

export const t = i18n.global.t

/** A host that never answers must not keep the teacher from signing in. */
const hostAnswerLimitMs = 2000

/** Chooses among the address, the host's language and the browser's languages, and shows the app in it. */
export async function setupSignInI18n(app: App, hostLocale?: Promise<string | undefined>): Promise<void> {
  app.use(i18n)
  const asked = normalizeLocaleCode(readAddressQuery('lang'))
  const own = asked ?? resolveNavigatorLocale()
  // Mostly the host speaks it, too: its texts come while the host still answers.
  void loadMessages(own)
  const early = asked || await inTime(hostLocale, hostAnswerLimitMs)
  await loadLocale(early || own)
  // A slow host is followed when it answers, unless the teacher has chosen since.
  if (!early) void hostLocale?.then((late) => { if (late && wanted === own) void loadLocale(late) })
}

let wanted = ''

/** Loads may overtake each other; the last one asked for is shown, here and in the preferences. */
export async function loadLocale(locale: string): Promise<void> {
  wanted = locale
  const needed = [locale, locale.startsWith('zh-') ? 'zh-CN' : 'en-US']
  const loaded = await Promise.all(needed.map(loadMessages))
  // Without a line the page keeps its language: the new one would show keys.
  if (wanted === locale && loaded.some(Boolean)) setActiveLocale(locale)
}

export function setActiveLocale(locale: string): void {
  i18n.global.locale.value = locale
  document.documentElement.lang = locale
  preferences.app.locale = locale
}

/** Whether the locale's texts are there. What has failed is tried again when it is next asked for. */
async function loadMessages(locale: string): Promise<boolean> {
  if (i18n.global.availableLocales.includes(locale)) return true
  const messages = await loadAppMessages(locale)
  if (messages) i18n.global.setLocaleMessage(locale, messages)
  return Boolean(messages)
}

export async function loadAppMessages(locale: string): Promise<Messages | undefined> {
  const load = localePackMap.get(locale)
  if (!load) {
    console.warn(`Locale definition not found for: ${locale}`)
    return undefined
  }
  try {
    return await load()
  } catch (error) {
    logFailure(`Failed to load locale: ${locale}`, error)
    return undefined
  }
}
