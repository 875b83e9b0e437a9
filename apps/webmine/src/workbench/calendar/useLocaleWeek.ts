import { logFailure } from '@teaching/failure-log'
import dayjs from 'dayjs'
import { type ShallowRef, shallowRef, watch } from 'vue'
import { useI18n } from '../../shell/locale/LocaleManager'

export interface LocaleWeek {
  /** Short names, Sunday first. */
  names: string[]
  /** From 1 for Monday to 7 for Sunday. */
  firstDay: number
}

/** English is there from the start. Each also tells the kit's date pickers where a week begins. */
const loaders: Record<string, () => Promise<unknown>> = {
  'ar-sa': () => import('dayjs/locale/ar-sa'),
  'bn-bd': () => import('dayjs/locale/bn-bd'),
  'es': () => import('dayjs/locale/es'),
  'fr': () => import('dayjs/locale/fr'),
  'hi': () => import('dayjs/locale/hi'),
  'id': () => import('dayjs/locale/id'),
  'ja': () => import('dayjs/locale/ja'),
  'ko': () => import('dayjs/locale/ko'),
  'ms': () => import('dayjs/locale/ms'),
  'ru': () => import('dayjs/locale/ru'),
  'th': () => import('dayjs/locale/th'),
  'vi': () => import('dayjs/locale/vi'),
  'zh-cn': () => import('dayjs/locale/zh-cn'),
  'zh-hk': () => import('dayjs/locale/zh-hk'),
  'zh-tw': () => import('dayjs/locale/zh-tw'),
}

/** "es-es" is known as "es". */
function dateLocaleOf(locale: string): string {
  const code = locale.toLowerCase()
  return [code, code.split('-')[0]!].find((name) => name in loaders) ?? 'en'
}

export function weekOf(dateLocale: string): LocaleWeek {
  const { weekdays = [], weekdaysShort, weekStart } = dayjs.Ls[dateLocale]!
  const names = (weekdaysShort ?? weekdays.map((name) => name.slice(0, 3))).map((name) => name.replace(/[周週]/, '').toLowerCase())
  return { names, firstDay: weekStart || 7 }
}

/** How the teacher's language writes a week; nothing until that is known. */
export function useLocaleWeek(): ShallowRef<LocaleWeek | undefined> {
  const { locale } = useI18n()
  const week = shallowRef<LocaleWeek>()
  watch(locale, async (code, _before, onCleanup) => {
    let isCurrent = true
    onCleanup(() => { isCurrent = false })
    const name = dateLocaleOf(code)
    await loaders[name]?.().catch((error: unknown) => logFailure('load the names of weekdays', error))
    if (isCurrent) week.value = weekOf(name in dayjs.Ls ? name : 'en')
  }, { immediate: true })
  return week
}
