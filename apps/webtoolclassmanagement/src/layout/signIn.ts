import { logFailure } from '@teaching/failure-log'
import { takeToken } from '../shell/host'
import { $util } from '../shell/util'
import { getSessionUserByToken } from './services'

/** Takes over the session of a host that hands out its token. */
export async function whiteLogin(): Promise<void> {
  const token = takeToken()
  if (token === undefined) return
  $util.storage.set('token', token)
  await refreshSessionUser()
}

/** Without an answer, the user of the last visit stays. */
export async function refreshSessionUser(): Promise<void> {
  try {
    const { state, data } = await getSessionUserByToken()
    if (state === '1' && data) $util.storage.set('loginData', data.sessionUser)
  } catch (error) {
    logFailure('ask for the signed-in teacher', error)
  }
}
