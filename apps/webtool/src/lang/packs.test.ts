/*
 * Loads the language packs of this folder and checks their `message` namespace for missing and
 * faulty texts.
 */
import type { LanguagePack } from '@teaching/locales/pack'
import { packFaults, textsOf } from '@teaching/locales/packFaults'
import { expect, it } from 'vitest'

/**
 * The pattern takes names like `en-US.ts` and so passes over `assemblePack.ts` and this test.
 */
const packs = import.meta.glob<LanguagePack>('./??-??.ts', { eager: true, import: 'default' })
/**
 * Cuts `./en-US.ts` down to `en-US`.
 */
const messages = Object.fromEntries(Object.entries(packs).map(([path, { message }]) => [path.slice(2, -3), message]))

it('has every text in Chinese and in English', () => {
  expect([...textsOf(messages['zh-CN']!).keys()].toSorted()).toEqual([...textsOf(messages['en-US']!).keys()].toSorted())
})

it('can show every text of every language', () => {
  expect(packFaults(messages)).toEqual([])
})
