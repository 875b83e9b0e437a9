import { getSystemData } from '../shell/host/systemData'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { digestPassword } from './digestPassword'

/** `code` is what the teacher read in the code image. Answers false when there is no session to be had. */
export async function signInWithPassword(account: string, password: string, code: string): Promise<boolean> {
  const { loginType, versionNumber, systemType } = await getSystemData()
  const isEmail = account.includes('@')
  return useUserInfoStore().login({
    [isEmail ? 'email' : 'telephone']: account,
    password: digestPassword(password, account),
    pwdType: 1,
    code,
    etcType: 2,
    versionNumber: versionNumber || '',
    loginType: loginType || 1,
    systemType: systemType || 6,
  }, isEmail)
}
