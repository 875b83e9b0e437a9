import { getSystemData } from '../../shell/host/systemData'
import { encryptCredential } from '../../shell/http/ciphers'
import { getAuthorization } from '../../shell/services/signIn/tokens'
import { useUserInfoStore } from '../../shell/session/userInfoStore'

/** Gets the teacher an authorization for the resource site, with what the site wants to know besides. */
export async function authorizeResourceSite(): Promise<object> {
  const { systemType, versionNumber, loginType } = await getSystemData()
  const session = useUserInfoStore()
  const telephone = session.userInfo?.telephone ?? ''
  const { data } = await getAuthorization({
    ...encryptCredential(telephone),
    systemType: String(systemType || 6),
    versionNumber: versionNumber || '',
    sourceType: String(loginType) === '6' ? '16' : String(loginType),
  })
  const { access_token, sub, refresh_token, user_id, avatar, token_type, username } = data!
  return {
    userType: 1,
    telephone,
    schoolId: session.schoolId,
    resourceAuthInfo: { access_token, sub, refresh_token, user_id, avatar, token_type, username },
  }
}
