import { packFaults } from '@teaching/locales/packFaults'
import { expect, it, vi } from 'vitest'
import { readAddressQuery } from '../readAddressQuery'
import { normalizeLocaleCode } from './chooseLocale'
import { i18n, loadLocale, t } from './i18n'
import { localePackMap } from './localePackMap'

it.each([
  ['en_us', 'en-US'], ['EN', 'en-US'], ['en-GB', 'en-US'], ['zh-Hant', 'zh-CN'], ['ja-JP', undefined], ['', undefined],
])('an address or browser that asks for "%s" gets %s', (code, locale) => {
  expect(normalizeLocaleCode(code)).toBe(locale)
})

it.each([
  ['/?lang=en#/auth', 'en'], ['/#/auth?lang=en', 'en'], ['/?a=1#/auth?lang=en', 'en'], ['/#/auth', undefined],
])('reads the language of %s as %s', (address, language) => {
  expect(readAddressQuery('lang', new URL(address, 'http://x') as unknown as Location)).toBe(language)
})

it('shows the locale asked for last, however long the loads take', async () => {
  const load = localePackMap.get('ja-JP')!
  vi.spyOn(localePackMap, 'get').mockImplementation((code) => (code === 'ja-JP'
    ? async () => { await new Promise((resolve) => { setTimeout(resolve, 20) }); return load() }
    : Map.prototype.get.call(localePackMap, code)))
  await Promise.all([loadLocale('ja-JP'), loadLocale('zh-TW')])
  expect(i18n.global.locale.value).toBe('zh-TW')
  // What the language lacks comes from the one that its readers know best.
  expect(t('auth.login.cancelToLogin')).toBe('取消')
})

it('asks again for texts that could not be had, and never shows keys', async () => {
  const load = vi.spyOn(localePackMap, 'get').mockReturnValue(() => Promise.reject(new Error('offline')))
  await loadLocale('ru-RU')
  expect(t('auth.login.cancelToLogin')).toBe('Cancel')
  load.mockRestore()
  await loadLocale('ru-RU')
  expect(t('auth.login.cancelToLogin')).toBe('Отмена')
  await loadLocale('zh-SG')
  expect(t('auth.login.cancelToLogin')).toBe('取消')
})

it('can show every text of every language', async () => {
  const packs = await Promise.all([...localePackMap].map(async ([code, load]) => [code, await load()] as const))
  // The slogan has stood there since before the products had one each.
  expect(packFaults(Object.fromEntries(packs))).toEqual(['hu-HU: nobody asks for auth.login.slogan'])
})
