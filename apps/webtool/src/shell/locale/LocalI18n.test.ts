import { beforeEach, expect, it } from 'vitest'
import { localeOfHost } from './hostLocale'
import { LocalI18n, useI18n } from './LocalI18n'

const manager = LocalI18n.crateInstance()
const { t } = useI18n()

beforeEach(() => manager.changeLocale('zh-CN'))

it.each([
  ['en', 'en-US', 'Standard'],
  ['zh-Hans', 'zh-CN', '标准'],
  // Without texts of its own a language reads the fallback's, never a key.
  ['de-DE', 'de-DE', 'Standard'],
  // Nobody speaks this one: everything stays.
  ['pt', 'zh-CN', '标准'],
])('a host that answers %s shows the texts of %s', async (code, locale, text) => {
  await manager.changeLocale(localeOfHost(code))
  expect([document.documentElement.lang, t('calculator.standard')]).toEqual([locale, text])
})

it('gives back texts that are their own keys', () => {
  expect([t('保存成功'), t(''), useI18n('common').t('title')]).toEqual(['保存成功', '', '备授课'])
})

it('shows the language that was chosen last, also when its texts come first', async () => {
  await Promise.all([manager.changeLocale('fr-FR'), manager.changeLocale('en-US')])
  expect([document.documentElement.lang, t('calculator.standard')]).toEqual(['en-US', 'Standard'])
})
