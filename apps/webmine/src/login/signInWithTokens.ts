import type { Reply } from '../shell/http/envelopes'
import type { NewTokens } from '../shell/services/signIn/qrCode'
import { getCurrentUserSchoolInfo, getOldSystemToken } from '../shell/services/signIn/tokens'
import { completeSignIn } from '../shell/session/completeSignIn'

/** Signs in where the new system gives its tokens first. Answers false when there is no session to be had. */
export function signInWithTokens(requestTokens: () => Promise<Reply<NewTokens>>): Promise<boolean> {
  return completeSignIn(async () => {
    const { data: tokens } = await requestTokens()
    if (!tokens?.access_token || !tokens.refresh_token) throw new Error('获取token失败，请重试~')
    const token = tokens.access_token
    const { data: oldSystemToken } = await getOldSystemToken(token)
    if (!oldSystemToken) return undefined
    const { data: userInfo = null } = await getCurrentUserSchoolInfo(token)
    return { token, oldSystemToken, userInfo }
  })
}
