import { describeHost } from '../signIn'
import { uniLoginDoLogin } from '../../shell/services/signIn/provider'
import { authorizeTeacher, completeSignIn, toSourceType } from '../../shell/session/completeSignIn'
import type { ProviderAccount } from './readAccount'

/** Rejects when there is no session to be had. */
export async function signInWithProvider({ uuid, email }: ProviderAccount): Promise<void> {
  const isSignedIn = await completeSignIn(async () => {
    const { systemType, versionNumber, loginType } = await describeHost()
    const { data: known } = await uniLoginDoLogin({ uuid, email, projectType: 1, systemType, versionNumber, loginType })
    const client = { systemType: String(systemType), versionNumber, sourceType: toSourceType(loginType) }
    return known?.token ? authorizeTeacher(known, client, email) : undefined
  }, { awaitsHost: true })
  if (!isSignedIn) throw new Error('The services gave no session')
}
