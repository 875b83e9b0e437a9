/*
 * Checks the language packs against each other and against the sources: Chinese and English have
 * the same keys, no pack has faults, and keys written out in code or templates exist in the
 * Chinese pack.
 */
import { packFaults, textsOf } from '@teaching/locales/packFaults'
import { expect, it } from 'vitest'
import type { LanguagePack } from './languagePack'

/**
 * The pattern takes names like `zh-CN.ts` and leaves out the helper and the test beside them.
 */
const packs = import.meta.glob<LanguagePack>('./??-??.ts', { eager: true, import: 'default' })
/**
 * Cuts './zh-CN.ts' down to 'zh-CN'.
 */
const messages = Object.fromEntries(Object.entries(packs).map(([path, { message }]) => [path.slice(2, -3), message]))

it('has every text in Chinese and in English', () => {
  expect([...textsOf(messages['zh-CN']!).keys()].toSorted()).toEqual([...textsOf(messages['en-US']!).keys()].toSorted())
})

it('can show every text of every language', () => {
  expect(packFaults(messages)).toEqual([])
})

const sources = import.meta.glob<string>(['../**/*.{ts,vue}', '!../**/*.test.ts'], { eager: true, query: '?raw', import: 'default' })

it('has every text that a screen asks for by its name', () => {
  const known = textsOf(messages['zh-CN']!)
  const asked = Object.entries(sources).flatMap(([path, source]) => {
    const namespaces = Array.from(source.matchAll(/\{ t\b.*\} = useI18n\((?:'(.+)')?\)/g), ([, namespace]) => (namespace ? `${namespace}.` : ''))
    // Whoever is given its `t` names texts in full.
    const places = namespaces.length ? namespaces : ['']
    // No dot or word character may stand before `t`, so `emit('...')` isn't taken for a text. A
    // file with several namespaces yields one candidate key for each of them.
    return Array.from(source.matchAll(/[^.\w]t\('([\w.]+)'/g), ([, key]) => ({ path, keys: places.map((place) => place + key) }))
  })
  // If the patterns stopped matching, the next check would pass on an empty list.
  expect(asked.length).toBeGreaterThan(0)
  expect(asked.filter(({ keys }) => !keys.some((key) => known.has(key)))).toEqual([])
})
