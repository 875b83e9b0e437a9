import { createI18n } from 'vue-i18n'
import type { Messages } from './assemblePack'

/** The texts of a pack by their full keys. Those of the control kit aren't ours. */
export function textsOf({ elementLocale: _kit, ...own }: Messages): Map<string, string> {
  const flatten = (tree: Messages, path: string): [string, string][] => Object.entries(tree).flatMap(([name, value]) =>
    (typeof value === 'string' ? [[path + name, value] as [string, string]] : flatten(value, `${path}${name}.`)))
  return new Map(flatten(own, ''))
}

/** English may name a gap twice, once for each number: "{count} day ago | {count} days ago". */
const gapsOf = (text: string) => [...new Set(Array.from(text.matchAll(/\{\s*(\w+)\s*\}/g), (match) => match[1]))].toSorted().join(', ')

/**
 * What would go wrong on a screen, for the tests of every app's packs: texts that nobody asks for, as English doesn't
 * know them, lost values, and texts that the catalogue can't read.
 */
export function packFaults(packs: Record<string, Messages>): string[] {
  const english = textsOf(packs['en-US']!)
  return Object.entries(packs).flatMap(([locale, messages]) => {
    const texts = textsOf(messages)
    const { global } = createI18n({ legacy: false, locale, flatJson: true, messages: { [locale]: Object.fromEntries(texts) } })
    return [...texts].flatMap(([key, text]) => {
      const inEnglish = english.get(key)
      if (inEnglish === undefined) return `${locale}: nobody asks for ${key}`
      if (gapsOf(text) !== gapsOf(inEnglish)) return `${locale}: ${key} has other gaps: ${text}`
      return isShown(() => global.t(key), key) ? [] : `${locale}: ${key} can't be shown: ${text}`
    })
  })
}

function isShown(read: () => string, key: string): boolean {
  try {
    return read() !== key
  } catch {
    return false
  }
}
