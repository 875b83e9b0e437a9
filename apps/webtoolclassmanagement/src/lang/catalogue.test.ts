/*
 * Compares the language packs with the zh-CN one, by the names of their texts and, for five
 * languages, by the texts themselves.
 */
import type { LanguagePack, Messages } from '@teaching/locales/pack'
import { expect, it } from 'vitest'
import chinese from './zh-CN'

const packs = import.meta.glob<LanguagePack>('./??-??.ts', { eager: true, import: 'default' })

const namesOf = ({ message }: LanguagePack) => Object.entries(message.classManage!).flatMap(([section, texts]) =>
  Object.keys(texts as Messages).map((key) => `${section}.${key}`))

it('has every text in every language', () => {
  // The path is part of both sides so that a failure names the language. The order of the names
  // counts too.
  for (const [path, pack] of Object.entries(packs)) expect([path, namesOf(pack)]).toEqual([path, namesOf(chinese)])
})

it.each(['kk-KZ', 'sk-SK', 'sq-AL', 'tr-TR', 'uk-UA'])('gives %s the Simplified Chinese texts', (locale) => {
  const texts = chinese.message.classManage as Record<string, Messages>
  expect(packs[`./${locale}.ts`]!.message.classManage).toEqual({
    ...texts,
    common: { ...texts.common, requestFail: '請求失敗', requestTimeout: '請求超時' },
  })
})
