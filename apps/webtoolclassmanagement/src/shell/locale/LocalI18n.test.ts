import { beforeEach, expect, it, vi } from 'vitest'
import { askLanguage } from '../host'
import { LocalI18n } from './LocalI18n'

async function start(browserLanguage: string, hostLanguage?: string): Promise<LocalI18n> {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue([browserLanguage])
  if (hostLanguage) vi.stubGlobal('webBrowserObj', { getLanguage: () => Promise.resolve(hostLanguage) })
  LocalI18n.instance = undefined
  const texts = LocalI18n.getInstance()
  await texts.start(askLanguage())
  return texts
}

beforeEach(() => localStorage.clear())

it.each([['{'], ['null'], ['"x"']])('starts over a stored locale of %s', async (stored) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  localStorage.setItem('LOCALE__', stored)
  await start('en-US')
  expect(JSON.parse(localStorage.getItem('LOCALE__')!)).toEqual({ locale: 'en-US' })
})

it.each([
  ['zh-Hans', 'zh-CN', 'zh-CN', '确定'],
  ['de-DE', 'de-DE', 'de-DE', 'OK'],
  // Some languages hold the Chinese texts.
  ['uk-UA', 'uk-UA', 'uk-UA', '确定'],
  // The class service is asked in the host's language all the same.
  ['de', 'en-US', 'de', 'OK'],
])('follows a host that answers %s', async (code, current, asked, text) => {
  vi.spyOn(console, 'warn').mockReturnValue()
  const texts = await start('en-US', code)
  await vi.waitFor(() => expect(texts.localeSetting.locale).toBe(asked))
  expect(texts.i18n.global.locale.value).toBe(current)
  expect(texts.useI18n('classManage').t('common.ok')).toBe(text)
})
