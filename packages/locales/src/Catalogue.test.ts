/*
 * Checks how a language is found from a host's or a browser's code, and how `Catalogue` loads,
 * changes and falls back between packs. Most catalogue tests build theirs with `create` and
 * compare what `read` gives: the page's language and direction, then two texts. All of them share
 * one `document`, whose language and direction a new catalogue may set again or leave as they
 * were.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { Catalogue } from './Catalogue'
import { findBrowserLocale, localeOfHost } from './index'

/**
 * Has no `cancel`, so "Cancel" beside a loaded text shows that the fallback fills the gap.
 */
const pack = (ok: string) => ({ message: { common: { ok } as Record<string, string> } })

function create(ownChoice = 'zh-CN') {
  const catalogue = new Catalogue({
    locale: ownChoice,
    fallback: 'en-US',
    readyPacks: { 'en-US': { message: { common: { ok: 'OK', cancel: 'Cancel' } } } },
    packs: {
      '../lang/zh-CN.ts': async () => pack('确定'),
      '../lang/ar-SA.ts': async () => pack('موافق'),
      '../lang/de-DE.ts': () => Promise.reject(new Error('offline')),
    },
    rightToLeft: ['ar-SA'],
  })
  const { t } = catalogue.useI18n()
  return { catalogue, read: () => [document.documentElement.lang, document.documentElement.dir, t('common.ok'), t('common.cancel')] }
}

afterEach(() => { vi.useRealTimers() })

// Underscores and capitals don't matter: "zh_Hant" is looked up as "zh-hant". A code without an
// entry, such as "pt", comes back unchanged.
it.each([
  ['in', 'id-ID'], ['zh', 'zh-CN'], ['zh-Hans', 'zh-CN'], ['zh_Hant', 'zh-TW'], ['EN', 'en-US'], ['th_TH', 'th-TH'], ['pl-PL', 'pl-PL'], ['pt', 'pt'], [undefined, ''],
])('reads the host language %s as %s', (code, locale) => {
  expect(localeOfHost(code)).toBe(locale)
})

// "zh-HK" has no match of its own and takes zh-CN, which stands before zh-TW in the list. "pt-BR"
// shares its language with none and ends at the default.
it.each([
  ['en-us', 'en-US'], ['fr-CA', 'fr-FR'], ['ZH-tw', 'zh-TW'], ['zh-HK', 'zh-CN'], ['ar', 'ar-SA'], ['pt-BR', 'zh-CN'],
])('starts a browser that prefers %s in %s', (preferred, locale) => {
  expect(findBrowserLocale(preferred)).toBe(locale)
})

it.each([
  ['names its language', async () => 'ar', ['ar-SA', 'rtl', 'موافق', 'Cancel']],
  ['names one without texts', async () => 'pt', ['zh-CN', '', '确定', 'Cancel']],
  ['fails', () => Promise.reject(new Error('gone')), ['zh-CN', '', '确定', 'Cancel']],
  ['gives no answer', async () => undefined, ['zh-CN', '', '确定', 'Cancel']],
])('has the first texts when it has started with a host that %s', async (_case, ask, texts) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { catalogue, read } = create()
  await catalogue.start(ask())
  expect(read()).toEqual(texts)
})

it('waits only a moment for the host, and follows it later', async () => {
  vi.useFakeTimers()
  const { catalogue, read } = create()
  let answer!: (code: string) => void
  const start = catalogue.start(new Promise((resolve) => { answer = resolve }))
  // Twice the 500 ms that the host is given, so `start` settles with the own choice.
  await vi.advanceTimersByTimeAsync(1000)
  await start
  expect(read()[0]).toBe('zh-CN')
  // Still followed, since no other language was chosen in the meantime.
  answer('ar')
  await vi.waitFor(() => expect(read()[0]).toBe('ar-SA'))
})

it('shows the language that was chosen last, whatever comes first or not at all', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { catalogue, read } = create()
  // The second call replaces the wanted locale before the Arabic pack is there, so the first one
  // ends without showing it.
  await Promise.all([catalogue.changeLocale('ar-SA'), catalogue.changeLocale('en-US')])
  expect(read()).toEqual(['en-US', '', 'OK', 'Cancel'])
  await catalogue.changeLocale('de-DE')
  expect(read()).toEqual(['en-US', '', 'OK', 'Cancel'])
})

it('starts without ready texts in the own language when the host\'s cannot be had, and gives each language its own fallback', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const load = vi.fn(() => Promise.reject(new Error('offline')) as Promise<ReturnType<typeof pack>>)
  const catalogue = new Catalogue({
    locale: 'en-US',
    // With the empty zh-TW pack below, "确定" can come from zh-CN alone; a common English fallback
    // would give "OK".
    fallback: (locale) => (locale === 'zh-TW' ? 'zh-CN' : 'en-US'),
    packs: { './en-US.ts': async () => pack('OK'), './zh-CN.ts': async () => pack('确定'), './zh-TW.ts': async () => ({ message: { common: {} } }), './de-DE.ts': load },
  })
  const { t } = catalogue.i18n.global
  await catalogue.start(Promise.resolve('de-DE'))
  expect(t('common.ok')).toBe('OK')
  // A failed load isn't kept, so the next change to this language asks the loader again.
  load.mockResolvedValue(pack('Gut'))
  await catalogue.changeLocale('de-DE')
  expect(t('common.ok')).toBe('Gut')
  await catalogue.changeLocale('zh-TW')
  expect(t('common.ok')).toBe('确定')
})

it('holds a sentence from the right together where the page runs from the left', async () => {
  // The first two begin in Arabic and have an end sign or a Latin word, so they are wrapped. A
  // digit alone, a Latin beginning or a blank at the end leaves a text as it is.
  const texts = { end: 'تعذّرت العملية!', word: 'منصة Velmo', name: 'الفئة 1', latin: 'Velmo!', piece: 'بقي ' }
  const { i18n } = new Catalogue({ locale: 'fa-IR', fallback: 'fa-IR', readyPacks: { 'fa-IR': { message: texts } }, packs: {}, isolatesFromRight: true })
  document.documentElement.dir = ''
  expect(Object.keys(texts).map((key) => i18n.global.t(key))).toEqual([`\u2067${texts.end}\u2069`, `\u2067${texts.word}\u2069`, texts.name, texts.latin, texts.piece])
  // The direction is read at each translation, so the same catalogue stops wrapping at once.
  document.documentElement.dir = 'rtl'
  expect(i18n.global.t('end')).toBe(texts.end)
})
