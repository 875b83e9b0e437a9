import { getSystemData } from '../shell/host/systemData'
import { useUserInfoStore } from '../shell/session/userInfoStore'
import { digestPassword } from './digestPassword'

/** What the old system wants to know of the host, whatever the host tells. */
export async function describeHost() {
  const { loginType, versionNumber, systemType } = await getSystemData()
  return { versionNumber: versionNumber || '', loginType: loginType || 1, systemType: systemType || 6 }
}

/** Signs in at the old system with what it knows a teacher by. Rejects when there is no session to be had. */
export async function signIn(fields: Record<string, string | number>, isEmail = false): Promise<void> {
  const form = { ...fields, pwdType: 1, ...await describeHost() }
  if (!await useUserInfoStore().login(form, isEmail)) throw new Error('The services gave no session')
}

/** `more` names the kind of page by `etcType`, and what the teacher read in the code image if there is one. */
export function signInWithPassword(account: string, password: string, more: { etcType: 1 | 2; code?: string }): Promise<void> {
  const isEmail = account.includes('@')
  return signIn({ [isEmail ? 'email' : 'telephone']: account, password: digestPassword(password, account), ...more }, isEmail)
}
