import { findBrowserLocale } from '@teaching/locales'
import { beforeEach, expect, it, vi } from 'vitest'
import { LocalI18n } from './LocalI18n'
import { syncHostLanguage } from './syncHostLanguage'

function start(browserLanguage: string): LocalI18n {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue([browserLanguage])
  LocalI18n.instance = undefined
  const texts = LocalI18n.getInstance()
  texts.initBrowserPreferredLocale()
  return texts
}

const translate = (texts: LocalI18n, key: string) => texts.useI18n('classManage').t(key)

beforeEach(() => localStorage.clear())

it.each([
  ['en-us', 'en-US'], ['en-GB', 'en-US'], ['fr-CA', 'fr-FR'], ['zh-HK', 'zh-CN'], ['zh-TW', 'zh-TW'], ['pt-BR', 'zh-CN'], ['de-DE', 'zh-CN'],
])('starts for a browser in %s with %s', (browser, locale) => {
  expect(findBrowserLocale(browser)).toBe(locale)
})

it.each([['{'], ['null'], ['"x"']])('starts over a stored locale of %s', (stored) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  localStorage.setItem('LOCALE__', stored)
  start('en-US')
  expect(JSON.parse(localStorage.getItem('LOCALE__')!)).toEqual({ locale: 'en-US' })
})

it('turns the page for Arabic and back, and shows Chinese where a text is missing', () => {
  const texts = start('ar')
  expect(document.documentElement).toMatchObject({ lang: 'ar-SA', dir: 'rtl' })
  texts.changeLocale('en-US')
  expect(document.documentElement.hasAttribute('dir')).toBe(false)
  texts.changeLocale('de-DE')
  expect(translate(texts, 'common.ok')).toBe('确定')
})

it.each([
  ['zh-Hans', 'zh-CN', '确定'],
  ['tr-TR', 'tr-TR', '确定'],
  ['de', 'en-US', 'OK'],
])('follows a host that answers %s', async (code, current, text) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  vi.stubGlobal('webBrowserObj', { getLanguage: () => Promise.resolve(code) })
  const texts = start('en-US')
  await syncHostLanguage()
  expect(texts.i18n.global.locale.value).toBe(current)
  expect(translate(texts, 'common.ok')).toBe(text)
})
