/*
 * Asks the host to describe itself and falls back to standard values when it doesn't offer the
 * call, answers nothing or sends text that can't be parsed.
 */
import { logFailure } from '@teaching/failure-log'
import { askHost, hostOffers, textOf } from './callHost'

/** The host's description of itself. */
export interface SystemData {
  loginType: number
  versionNumber: string
  systemType: number
}

export async function getSystemData(): Promise<SystemData> {
  const standard = { loginType: 1, versionNumber: '', systemType: 6 }
  if (!await hostOffers('getSystemData')) return standard
  try {
    // An empty answer is parsed as "null", which gives `standard` without a logged failure.
    return JSON.parse(textOf(await askHost('getSystemData')) || 'null') as SystemData | null ?? standard
  } catch (error) {
    logFailure('获取版本号返回错误', error)
    return standard
  }
}
