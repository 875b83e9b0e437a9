import type { LanguagePack, Messages } from '@teaching/locales/pack'
import { expect, it } from 'vitest'
import chinese from './zh-CN'

const packs = import.meta.glob<LanguagePack>('./??-??.ts', { eager: true, import: 'default' })
const packOf = (locale: string) => packs[`./${locale}.ts`]!

/** "section.key" with the names of the gaps that its text leaves. */
function listGaps({ message }: LanguagePack): Record<string, string[]> {
  const sections = (message.classManage ?? {}) as Record<string, Record<string, string>>
  return Object.fromEntries(Object.entries(sections).flatMap(([section, texts]) =>
    Object.entries(texts).map(([key, text]) => [`${section}.${key}`, (text.match(/\{\w+\}/g) ?? []).sort()])))
}

it('has 34 languages, each with every text or none yet', () => {
  const wanted = listGaps(chinese)
  expect(Object.keys(wanted)).toHaveLength(96)
  expect(Object.keys(packs)).toHaveLength(34)
  for (const [locale, pack] of Object.entries(packs)) {
    if (pack.message.classManage) expect({ locale, gaps: listGaps(pack) }).toEqual({ locale, gaps: wanted })
  }
})

it.each(['kk-KZ', 'sk-SK', 'sq-AL', 'tr-TR', 'uk-UA'])('gives %s the Simplified Chinese texts', (locale) => {
  const texts = chinese.message.classManage as Record<string, Messages>
  expect(packOf(locale).message.classManage).toEqual({
    ...texts,
    common: { ...texts.common, requestFail: '請求失敗', requestTimeout: '請求超時' },
  })
})
