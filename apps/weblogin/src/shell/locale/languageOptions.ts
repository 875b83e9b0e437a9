/*
 * Offers the shared locale list with Hindi inserted after its first six entries.
 */
import { LocaleCode as SignInLocaleCode, localeList } from '@teaching/locales'

const hindi = { text: 'Hindi', event: SignInLocaleCode.HI_IN }

export const languageOptions = [...localeList.slice(0, 6), hindi, ...localeList.slice(6)]
