import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { useAppLocaleStore } from './appLocaleStore'
import { LocaleManager, useI18n } from './LocaleManager'

beforeEach(() => setActivePinia(createPinia()))

it('records the language, and falls back to English', async () => {
  await LocaleManager.getInstance().changeLocale('zh-HK')
  expect([useAppLocaleStore().getLocale, useI18n().t('auth.login.title')]).toEqual(['zh-HK', 'Sign in'])
})

it('fills gaps, chooses forms and leaves ready texts alone', async () => {
  await LocaleManager.getInstance().changeLocale('en-US')
  const { t } = useI18n()
  expect([0, 1, 5].map((count) => t('common.time.minutesAgo', { count }))).toEqual(['0 minutes ago', '1 minute ago', '5 minutes ago'])
  expect(t('上传失败')).toBe('上传失败')
  expect(t('')).toBe('')
  expect(useI18n('share').t('weixin.title')).toBe(t('share.weixin.title'))
})
