/*
 * Checks how codes, page addresses and browser languages lead to a locale, and what fills the gaps
 * of a language pack. The last table loads packs through the page's shared catalogue, so each of
 * its rows leaves the current locale changed.
 */
import { expect, it, vi } from 'vitest'
import { readAddressQuery } from '../readAddressQuery'
import { localeOfAddress, normalizeLocaleCode, resolveNavigatorLocale } from './chooseLocale'
import { loadLocale, t } from './i18n'

it.each([
  ['en_us', 'en-US'], ['EN', 'en-US'], ['en-GB', 'en-US'], ['zh-Hant', 'zh-CN'], ['ja-JP', undefined], ['', undefined],
])('an address or browser that asks for "%s" gets %s', (code, locale) => {
  expect(normalizeLocaleCode(code)).toBe(locale)
})

// The third row tells the two functions apart: "?a=1" lacks the key, so the value "en" comes from
// behind "#", yet no language is taken from it.
it.each([
  ['/?lang=en#/auth', 'en', 'en-US'], ['/#/auth?lang=en', 'en', 'en-US'], ['/?a=1#/auth?lang=en', 'en', undefined], ['/#/auth', undefined, undefined],
])('finds in %s the value %s, and the language %s', (address, value, locale) => {
  const location = new URL(address, 'http://x') as unknown as Location
  expect([readAddressQuery('lang', location), localeOfAddress(location)]).toEqual([value, locale])
})

// The callback path turns German from Chinese to English, but a Chinese browser stays with Chinese
// there.
it.each([
  ['de-DE', '#/auth/login', 'zh-CN'], ['de-DE', '#/auth/scan-callback-en?uuid=1', 'en-US'], ['zh-TW', '#/auth/scan-callback-en', 'zh-CN'],
])('speaks to a browser in %s on %s in %s', (language, hash, locale) => {
  vi.stubGlobal('navigator', { languages: [language], language })
  expect(resolveNavigatorLocale({ hash } as Location)).toBe(locale)
  vi.unstubAllGlobals()
})

it.each([['zh-TW', '取消'], ['hu-HU', 'Cancel']])('fills what %s lacks with the language that its readers know best', async (locale, text) => {
  await loadLocale(locale)
  expect(t('auth.login.cancelToLogin')).toBe(text)
})
