import { logFailure } from '@teaching/failure-log'
import { hostAnswerLimitMs } from '@teaching/host'
import { inTime } from '@teaching/in-time'
import { readLastSession } from '@teaching/session/tabSession'
import { useToast } from '../../ui/useToast'
import { registerWebviewCallbacks } from '../host/registerWebviewCallbacks'
import { detectWebviewEnv, useWebviewStore, WebviewEnv } from '../host/webviewStore'
import { useI18n } from '../locale/LocaleManager'
import { getToken, getUserInfo, TokenType } from './hostCalls'
import { expectSession } from './sessionReady'
import { type Session, type UserRecord, useUserInfoStore } from './userInfoStore'

/** Requests wait for the whole session: a host that keeps silent about the teacher alone must not hold them up to the end. */
const recordLimitMs = 4000

/** Takes over the host's session, then opens the page to the host's calls. They may bring what a silent host has held back. */
export async function initWebview(): Promise<void> {
  const session = initWebviewFromHost()
  expectSession(session)
  await inTime(session, hostAnswerLimitMs, () => useToast().warning(useI18n().t('sys.api.apiTimeoutMessage')))
  registerWebviewCallbacks()
}

/** The host's session replaces whatever this page or another window has left in the browser. */
export async function initWebviewFromHost(): Promise<void> {
  const env = detectWebviewEnv()
  if (!env) return
  const session = useUserInfoStore()
  localStorage.clear()
  session.clear()
  useWebviewStore().setWebviewEnv(env)
  // A slow host answers all questions in the time of one, and hosts want the tokens asked for first.
  const tokens = getTokens()
  const record = askForRecord(env)
  const recordInTime = inTime(record, recordLimitMs)
  try {
    const { token, oldSystemToken } = await tokens
    // Somebody has signed in on the page while the host took its time.
    if (session.token) return
    session.setTokenFromRoute(token, oldSystemToken)
  } catch (error) {
    logFailure('take over the tokens of the host', error)
  }
  const tokenTaken = session.token
  void record.then((teacher) => {
    if (teacher && session.token === tokenTaken) session.setUserInfo(teacher)
  })
  await recordInTime
}

/** The session that the host has now, or in a browser the one that its last window has left. Nothing when they can't say. */
export async function askForSession(teacher?: string): Promise<Session | undefined> {
  const env = detectWebviewEnv()
  if (!env) return readLastSession(teacher) as Session | undefined
  const asked = getTokens()
  const record = inTime(askForRecord(env), recordLimitMs)
  const tokens = await asked
  if (!tokens.token && !tokens.oldSystemToken) return { ...tokens, userInfo: null }
  const userInfo = await record ?? null
  // A page that knows its teacher can't tell who this is.
  if (!userInfo && useUserInfoStore().userInfo) return undefined
  return { ...tokens, userInfo }
}

async function askForRecord(env: WebviewEnv): Promise<UserRecord | null> {
  try {
    return readUserRecord(await getUserInfo(), env)
  } catch (error) {
    logFailure('获取用户信息失败', error)
    return null
  }
}

async function getTokens(): Promise<{ token: string; oldSystemToken: string }> {
  const [oldSystemToken, token] = await Promise.all([getToken(TokenType.OldSystem), getToken(TokenType.Access)])
  return { token, oldSystemToken }
}

/** A record without a school of its own belongs to the first of its schools. */
function readUserRecord(json: string, env: WebviewEnv): UserRecord {
  const record = JSON.parse(json) as UserRecord
  if ('schoolId' in record) return record
  if (record.schoolDtoList) return { ...record, schoolId: record.schoolDtoList[0]?.schoolId ?? '' }
  if (env === WebviewEnv.QT) return record
  throw new Error('The record names no school')
}
