/*
 * Holds the locale settings that stand in where the stored ones lack a field or cannot be read.
 */
import { availableLocales, LocaleCode } from '@teaching/locales'

export interface LocaleSettings {
  showPicker: boolean
  locale: string
  fallback: string
  availableLocales: string[]
}

export const defaultLocaleSettings: Readonly<LocaleSettings> = {
  showPicker: true,
  locale: LocaleCode.ZH_CN,
  fallback: LocaleCode.EN_US,
  availableLocales: [...availableLocales],
}
