import type { Messages } from '@teaching/locales/pack'
import { expect, it } from 'vitest'
import { createI18n } from 'vue-i18n'
import english from './en-US'
import chinese from './zh-CN'

function flatten(messages: Messages, path = ''): [key: string, text: string][] {
  return Object.entries(messages).flatMap(([name, value]): [string, string][] =>
    (typeof value === 'string' ? [[path + name, value]] : flatten(value, `${path}${name}.`)))
}

const texts = ({ elementLocale: _kit, ...own }: Messages) => new Map(flatten(own))
const [inChinese, inEnglish] = [texts(chinese.message), texts(english.message)]

/** English may name a gap twice, once for each number: "{count} day ago | {count} days ago". */
const gaps = (text = '') => [...new Set(Array.from(text.matchAll(/\{\s*(\w+)\s*\}/g), (match) => match[1]))].toSorted()

it('has every text in Chinese and in English, with the same gaps', () => {
  expect([...inChinese.keys()].toSorted()).toEqual([...inEnglish.keys()].toSorted())
  for (const [key, text] of inChinese) expect([key, gaps(text)]).toEqual([key, gaps(inEnglish.get(key))])
})

it.each([['Chinese', inChinese], ['English', inEnglish]])('can show every %s text', (_language, pack) => {
  const { global } = createI18n({ legacy: false, locale: 'any', flatJson: true, messages: { any: Object.fromEntries(pack) } })
  const isBroken = (key: string) => {
    try {
      return global.t(key) === key
    } catch {
      // The catalogue can't read the text, and the screen would fail with it.
      return true
    }
  }
  expect([...pack.keys()].filter(isBroken)).toEqual([])
})
