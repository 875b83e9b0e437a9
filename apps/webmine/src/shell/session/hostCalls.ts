import { askHostPatiently, callHost, currentEnv, textOf } from '../host/callHost'

export enum TokenType {
  Access = 0,
  OldSystem = 1,
}

/** A session that comes late still counts; `sessionReady` knows when to give it up. */
export async function getToken(type: TokenType): Promise<string> {
  return textOf(await askHostPatiently('getToken', type))
}

/** The teacher's record as JSON text. */
export async function getUserInfo(): Promise<string> {
  return textOf(await askHostPatiently('getUserInfo'))
}

/** Hands a new session to the host. In a plain browser the teacher goes to the cloud drive. */
export async function loginSuccess(userInfo: string, token: string, oldSystemToken: string, jump = true): Promise<unknown> {
  if (currentEnv()) return callHost('loginSuccess', userInfo, token, oldSystemToken)
  if (jump) location.replace('#/cloudSpace/velmoCloudDrive')
  return undefined
}

/** "1": the session has ended, or a sign-out failed; "0": the teacher has signed out. */
export function loginFailure(code: '0' | '1'): Promise<unknown> {
  return callHost('loginFailure', code)
}
