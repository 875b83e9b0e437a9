import { logFailure } from '@teaching/failure-log'
import { answerInTime, firstText, whenHostFound } from '.'
import { useUserStoreWithOut } from '../stores/user'
import { askTwice } from './askTwice'
import { hostGlobal, type RawHost, WebviewGlobal } from './rawHost'

/**
 * The settings of the screen that opens, which the Windows host hands over as JSON text behind its token. Nothing on
 * other hosts, without settings, or when they can't be read.
 */
export async function askScreenSettings<Settings>(ask: (host: RawHost) => unknown): Promise<Settings | undefined> {
  await whenHostFound()
  const host = hostGlobal(WebviewGlobal.Window)
  if (!host) return undefined
  try {
    const told = await answerInTime(askTwice(() => ask(host)))
    const token = firstText(told)
    if (token) useUserStoreWithOut().setToken(token)
    const settings: unknown = Array.isArray(told) ? told[1] : undefined
    return typeof settings === 'string' && settings ? (JSON.parse(settings) as Settings | null) ?? undefined : undefined
  } catch (error) {
    logFailure('read the settings of the screen', error)
    return undefined
  }
}
