import { expect, it } from 'vitest'
import { LocalI18n } from '../shell/locale/LocalI18n'
import type { Messages } from './languageModule'

const { langModules } = LocalI18n.getInstance()

/** "section.key" with the names of the gaps that its text leaves. */
function listGaps(locale: string): Record<string, string[]> {
  const sections = (langModules.get(locale)?.message.classManage ?? {}) as Record<string, Record<string, string>>
  return Object.fromEntries(Object.entries(sections).flatMap(([section, texts]) =>
    Object.entries(texts).map(([key, text]) => [`${section}.${key}`, (text.match(/\{\w+\}/g) ?? []).sort()])))
}

it('has 34 languages, each with every text or none yet', () => {
  const wanted = listGaps('zh-CN')
  expect(Object.keys(wanted)).toHaveLength(96)
  expect(langModules.size).toBe(34)
  for (const [locale, { message }] of langModules) {
    if (message.classManage) expect({ locale, gaps: listGaps(locale) }).toEqual({ locale, gaps: wanted })
  }
})

it.each(['kk-KZ', 'sk-SK', 'sq-AL', 'tr-TR', 'uk-UA'])('gives %s the Simplified Chinese texts', (locale) => {
  const chinese = langModules.get('zh-CN')!.message.classManage as Record<string, Messages>
  expect(langModules.get(locale)!.message.classManage).toEqual({
    ...chinese,
    common: { ...chinese.common, requestFail: '請求失敗', requestTimeout: '請求超時' },
  })
})
