import { findBrowserLocale } from '@teaching/locales'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { mapHostLanguage } from './hostLanguage'
import { LocaleManager, useI18n } from './LocaleManager'

beforeEach(() => setActivePinia(createPinia()))

it.each([
  ['fr-CA', 'fr-FR'],
  ['ZH-tw', 'zh-TW'],
  ['zh-HK', 'zh-CN'],
  ['ar', 'ar-SA'],
  ['pt-BR', 'zh-CN'],
])('starts a browser that prefers %s in %s', (preferred, locale) => {
  expect(findBrowserLocale(preferred)).toBe(locale)
})

it.each([['zh_Hant', 'zh-TW'], ['IN', 'id-ID'], ['en', 'en-US'], ['th_TH', 'th-TH'], ['pt', 'pt'], [undefined, '']])(
  'reads the host language %s as %s',
  (code, locale) => expect(mapHostLanguage(code)).toBe(locale),
)

it('switches texts, language and direction, and falls back to English', () => {
  const locales = LocaleManager.getInstance()
  const { t } = useI18n()
  locales.changeLocale('ar-SA')
  expect(document.documentElement).toMatchObject({ lang: 'ar-SA', dir: 'rtl' })
  locales.changeLocale('zh-HK')
  expect(document.documentElement).toMatchObject({ lang: 'zh-HK', dir: '' })
  expect(t('auth.login.title')).toBe('Sign in')
  locales.changeLocale('pt')
  expect(document.documentElement.lang).toBe('zh-HK')
})

it('fills gaps, chooses forms and leaves ready texts alone', () => {
  LocaleManager.getInstance().changeLocale('en-US')
  const { t } = useI18n()
  expect([0, 1, 5].map((count) => t('common.time.minutesAgo', { count }))).toEqual(['0 minutes ago', '1 minute ago', '5 minutes ago'])
  expect(t('上传失败')).toBe('上传失败')
  expect(t('')).toBe('')
  expect(useI18n('share').t('weixin.title')).toBe(t('share.weixin.title'))
})
