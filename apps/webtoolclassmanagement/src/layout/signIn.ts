import { logFailure } from '@teaching/failure-log'
import { heldSession, holdToken, holdUser } from '../shell/heldSession'
import { takeToken } from '../shell/host'
import { getSessionUserByToken } from '../shell/http'

/** Takes over the session of a host that hands out its token. Others have stored it, mostly with its teacher. */
export async function whiteLogin(): Promise<void> {
  const token = takeToken()
  if (token !== undefined) holdToken(token)
  const held = heldSession()
  if (token !== undefined || (held.token && !held.user)) await refreshSessionUser()
}

/** Without an answer, the user of the last visit stays. */
export async function refreshSessionUser(): Promise<void> {
  try {
    const { state, data } = await getSessionUserByToken()
    if (state === '1' && data) holdUser(data.sessionUser)
  } catch (error) {
    logFailure('ask for the signed-in teacher', error)
  }
}
