import { availableLocales, LocaleCode } from '@teaching/locales'

export interface LocaleSetting {
  locale: string
  availableLocales: string[]
  showPicker?: boolean
}

export const localeSetting: Readonly<LocaleSetting> = {
  locale: LocaleCode.ZH_CN,
  availableLocales: [...availableLocales],
}

export const fallbackLocale = LocaleCode.ZH_CN
