import { describeHost } from '../signIn'
import { uniLoginDoLogin } from '../../shell/services/signIn/provider'
import { authorizeTeacher, completeSignIn, toSourceType } from '../../shell/session/completeSignIn'
import type { ProviderAccount } from './readAccount'

/** Rejects when there is no session to be had. */
export async function signInWithProvider({ uuid, email }: ProviderAccount): Promise<void> {
  const { systemType, versionNumber, loginType } = await describeHost()
  const { data: known } = await uniLoginDoLogin({ uuid, email, projectType: 1, systemType, versionNumber, loginType })
  const client = { systemType: String(systemType), versionNumber, sourceType: toSourceType(loginType) }
  const session = known?.token ? await authorizeTeacher(known, client, email) : undefined
  if (!session) throw new Error('The services gave no session')
  await completeSignIn(session)
}
