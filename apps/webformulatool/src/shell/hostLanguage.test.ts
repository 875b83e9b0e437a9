/*
 * Plays a Windows host that answers, fails or stays silent, and expects one call with one code
 * each time. The browser speaks French here, so its language can't be mistaken for the English
 * fallback.
 */
import { expect, it, vi } from 'vitest'
import { askHostLanguage } from './hostLanguage.ts'

it.each<[string, string, () => Promise<string>]>([
  ['its answer', 'zh-Hans', async () => 'zh-Hans'],
  ['English when it fails', 'en', () => Promise.reject(new Error('closed'))],
  ['the language of the browser when it is silent', 'fr-FR', () => new Promise(() => {})],
])('takes from the Windows host %s', async (_case, code, GetCefLanguage) => {
  vi.useFakeTimers()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(navigator, 'language', 'get').mockReturnValue('fr-FR')
  vi.stubGlobal('webBrowserObj', { GetCefLanguage })
  const use = vi.fn()
  askHostLanguage(use)
  // Reaches the two-second limit without real waiting, and lets pending promises settle on the
  // way.
  await vi.advanceTimersByTimeAsync(2000)
  expect(use.mock.calls).toEqual([[code]])
})
