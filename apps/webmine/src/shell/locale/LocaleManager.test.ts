/*
 * Runs the page's single locale manager against a fresh Pinia for each test. The manager outlives
 * the tests and carries its language over, so each test switches to a known language before it
 * reads any text.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { useWebviewStore, WebviewEnv } from '../host/webviewStore'
import { useAppLocaleStore } from './appLocaleStore'
import { askHostLanguage } from './hostLanguage'
import { LocaleManager, useI18n } from './LocaleManager'

beforeEach(() => setActivePinia(createPinia()))
afterEach(() => { vi.unstubAllGlobals() })

it('records the language, and falls back to English', async () => {
  await LocaleManager.getInstance().changeLocale('zh-HK')
  // The fallback lends an English text without changing the recorded language, which stays zh-HK.
  expect([useAppLocaleStore().getLocale, useI18n().t('auth.login.title')]).toEqual(['zh-HK', 'Sign in'])
})

it('fills gaps, chooses forms and leaves ready texts alone', async () => {
  await LocaleManager.getInstance().changeLocale('en-US')
  const { t } = useI18n()
  expect([0, 1, 5].map((count) => t('common.time.minutesAgo', { count }))).toEqual(['0 minutes ago', '1 minute ago', '5 minutes ago'])
  // A text that is no key comes back as it went in.
  expect(t('上传失败')).toBe('上传失败')
  expect(t('')).toBe('')
  expect(useI18n('share').t('weixin.title')).toBe(t('share.weixin.title'))
})

it.each([
  ['zh-TW', '1 day ago, 2 days ago'],
  ['ru-RU', '1 дней назад, 2 дней назад'],
  ['ar-SA', 'قبل 1 يوم, قبل 2 يوم'],
])('counts days in the given words of %s', async (locale, texts) => {
  await LocaleManager.getInstance().changeLocale(locale)
  expect([1, 2].map((count) => useI18n().t('common.time.daysAgo', { count })).join(', ')).toBe(texts)
})

// The host's code is put in small letters before the lookup: zh_Hant arrives as zh_hant and still
// finds zh-TW, while zh-hk finds nothing, so the zh-CN set beforehand stays.
it.each([['zh_Hant', 'zh-TW'], ['zh-HK', 'zh-CN']])('shows a teacher whose host names %s the texts of %s', async (code, locale) => {
  vi.stubGlobal('webBrowserObj', { getLanguage: () => Promise.resolve(code) })
  useWebviewStore().webviewEnv = WebviewEnv.Windows
  const locales = LocaleManager.getInstance()
  await locales.changeLocale('zh-CN')
  await locales.start(askHostLanguage())
  expect(locales.i18n.global.locale.value).toBe(locale)
})
