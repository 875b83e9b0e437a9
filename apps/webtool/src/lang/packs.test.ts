import { expect, it } from 'vitest'
import { createI18n } from 'vue-i18n'
import type { MessageTree } from './assemblePack'
import english from './en-US'
import chinese from './zh-CN'

function flatten(tree: MessageTree, path = ''): [key: string, text: string][] {
  return Object.entries(tree).flatMap(([name, value]): [string, string][] =>
    (typeof value === 'string' ? [[path + name, value]] : flatten(value, `${path}${name}.`)))
}

const texts = ({ elementLocale: _kit, ...pack }: MessageTree) => new Map(flatten(pack))
const placeholders = (text = '') => [...text.matchAll(/\{\s*(\w+)\s*\}/g)].map((match) => match[1]).toSorted()

it('has every text in Chinese and in English, with the same gaps', () => {
  const [inChinese, inEnglish] = [texts(chinese), texts(english)]
  expect([...inChinese.keys()].toSorted()).toEqual([...inEnglish.keys()].toSorted())
  for (const [key, text] of inChinese) expect([key, placeholders(text)]).toEqual([key, placeholders(inEnglish.get(key))])
})

it('shows every text whole', () => {
  const { global } = createI18n({ legacy: false, locale: 'en', messages: { en: english, zh: chinese }, missingWarn: false })
  for (const key of texts(english).keys()) expect([key, global.t(key, {}, { locale: 'zh' })]).not.toEqual([key, key])
})
