import { expect, it } from 'vitest'
import type { LanguagePack } from './assemblePack'
import { missingTexts } from './missingTexts'
import { packFaults, textsOf } from './packFaults'

/**
 * Tests the texts of an app, given its packs and its code by their paths. `accepted` are faults that have to stay.
 */
export function testPacks(packs: Record<string, LanguagePack>, sources: Record<string, string>, accepted: string[] = []): void {
  const messages = Object.fromEntries(Object.entries(packs).map(([path, { message }]) => [/([^/]+)\.ts$/.exec(path)![1]!, message]))
  const namesOf = (locale: string) => [...textsOf(messages[locale]!).keys()].toSorted()

  it('has every text in Chinese and in English', () => {
    expect(namesOf('zh-CN')).toEqual(namesOf('en-US'))
  })

  it('can show every text of every language', () => {
    expect(packFaults(messages)).toEqual(accepted)
  })

  it('has every text that the app asks for', () => {
    expect(Object.keys(sources)).not.toEqual([])
    expect(missingTexts(namesOf('zh-CN'), sources)).toEqual([])
  })
}
