import { localeOfHost } from '@teaching/locales'
import localeData from './localeData.json'

export type LocaleTexts = Record<'common' | 'algebra' | 'geometry' | 'letters' | 'other' | 'cancel' | 'confirm', string>

type Locale = keyof typeof localeData

/** The keyboard's texts in the language that a host names; English for one that we don't have. */
export const FormulaEditorLocale = {
  getLocale(code: string): Locale {
    const locale = localeOfHost(code)
    return locale in localeData ? locale as Locale : 'en-US'
  },
  getLocaleTexts: (code: string): LocaleTexts => localeData[FormulaEditorLocale.getLocale(code)],
}
