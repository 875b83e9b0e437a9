import { logFailure } from '@teaching/failure-log'
import { inTime } from '@teaching/in-time'
import { answerLimitMs, firstText, whenHostReady } from '.'
import { useUserStoreWithOut } from '../stores/user'
import { hostGlobal, type RawHost, WebviewGlobal } from './rawHost'

const retryMs = 500

/**
 * The settings of the screen that opens, which the Windows host hands over as JSON text behind its token. Nothing on
 * other hosts, without settings, or when they can't be read.
 */
export async function askScreenSettings<Settings>(ask: (host: RawHost) => unknown): Promise<Settings | undefined> {
  await whenHostReady()
  const host = hostGlobal(WebviewGlobal.Window)
  if (!host) return undefined
  const answer = async () => inTime(ask(host), answerLimitMs)
  try {
    // The window may have opened a moment before its host is ready.
    const told = await answer().catch(() => new Promise((resolve) => { setTimeout(() => resolve(answer()), retryMs) }))
    const token = firstText(told)
    if (token) useUserStoreWithOut().setToken(token)
    const settings: unknown = Array.isArray(told) ? told[1] : undefined
    return typeof settings === 'string' && settings ? (JSON.parse(settings) as Settings | null) ?? undefined : undefined
  } catch (error) {
    logFailure('read the settings of the screen', error)
    return undefined
  }
}
