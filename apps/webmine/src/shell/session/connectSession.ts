import { hostAnswerLimitMs } from '@teaching/host'
import { logFailure } from '@teaching/failure-log'
import { inTime } from '@teaching/in-time'
import { keepSession } from '@teaching/session'
import { type BrowserSession, readLastSession, teacherOf } from '@teaching/session/tabSession'
import { watch } from 'vue'
import { useMessageBox } from '../../ui/useMessageBox'
import { eventBus } from '../eventBus'
import { currentEnv } from '../host/callHost'
import { type CarriedSession, setClientSession } from '../http/clientSession'
import { useI18n } from '../locale/LocaleManager'
import { loginFailure } from './hostCalls'
import { askForSession } from './hostSession'
import { isSignInPage, sessionReady } from './sessionReady'
import { tokenStorage } from './tokenStorage'
import { type Session, useUserInfoStore } from './userInfoStore'

interface HeldSession extends CarriedSession {
  /** All of it, where the host has handed it over. */
  whole?: Session
}

/** The teacher has been told that this one is over. */
let ended = ''
/** The same, and goes on without. */
let dropped = ''
/** Outlasts the session, so that nothing of this teacher's is sent in the name of the next one. */
let lastTeacher: string | undefined
let isHandedBack = false
/** 1 while the teacher is asked to sign in again. */
let errorCount = 0

const keeper = keepSession<HeldSession>({
  held() {
    const session = useUserInfoStore()
    const carried = carry(session)
    lastTeacher = carried.teacher ?? lastTeacher
    const isDropped = carried.token === dropped
    return { ...(isDropped ? carry() : carried), teacher: lastTeacher }
  },
  async ask() {
    // Two questions at once would get each other's answers from some hosts.
    await sessionReady()
    const whole = await inTime(askForSession(lastTeacher), hostAnswerLimitMs).catch(() => undefined)
    if (whole && (currentEnv() || isOwn(whole))) return { ...carry(whole), whole }
    // A silent host may have a session. The teacher can be asked, but without a question it mustn't lose one.
    return useUserInfoStore().token ? carry() : undefined
  },
  take: ({ whole }) => useUserInfoStore().setSession(whole!),
  end: (refused) => void endSession(refused),
})

/** Ties the session to the HTTP client: requests carry it, and on every page it ends when a service says so. */
export function connectSession(): void {
  eventBus.on('home.showLoginDialog', handBack)
  setClientSession({ ready: sessionReady, held: keeper.held, renew, hasToldOfEnd, errorCount: () => errorCount, schoolId: () => useUserInfoStore().schoolId })
  // Not every host tells its windows of a new session.
  keeper.followInUse(mayFollow)
}

function hasToldOfEnd({ token }: CarriedSession): boolean {
  return token !== '' && token === ended
}

/**
 * Services that want a session may mean a token that was signed out in another window, or a right that the teacher
 * hasn't. A host knows whether there is a new session. In a browser it is over once another tab has put its own, or
 * none, in the place of this one.
 */
async function renew(refused: CarriedSession, isOver = true): Promise<boolean> {
  if (isOver && refused.token && isSignInPage()) return forget(refused)
  if (isOver || !refused.accessToken || currentEnv()) return keeper.renew(refused, isOver)
  return readLastSession(lastTeacher)?.token !== refused.accessToken && keeper.renew(refused)
}

/** The next session begins here, and mustn't fail for the last one. */
function forget({ token }: CarriedSession): boolean {
  if (keeper.held().token === token) {
    useUserInfoStore().clear()
    tokenStorage.clear()
  }
  return true
}

/** Tabs of a browser may belong to different teachers: there only who has lost a session goes on with the own next one. */
function mayFollow(): boolean {
  if (currentEnv()) return true
  const hasLost = errorCount === 1 || keeper.held().token === ''
  return hasLost && lastTeacher !== undefined && !isSignInPage() && isOwn(readLastSession(lastTeacher))
}

/** Tokens of an address may be anybody's: only where nobody is signed in does an unknown teacher's page take any session. */
function isOwn(session?: BrowserSession): boolean {
  return lastTeacher === undefined ? !useUserInfoStore().token : teacherOf(session) === lastTeacher
}

/** Takes over a new session of the host, for what can't be sent again after a refusal. */
export async function followHostSession(): Promise<void> {
  if (mayFollow()) await keeper.follow()
}

function carry({ token, oldSystemToken, userInfo }: Session = { token: '', oldSystemToken: '', userInfo: null }): CarriedSession {
  return {
    token: [token, oldSystemToken].filter(Boolean).join(' '),
    accessToken: token,
    oldSystemToken,
    teacher: teacherOf({ token, oldSystemToken, userInfo }),
  }
}

/** Without a token there is nothing to ask: the teacher knows already, or never was signed in. */
async function endSession({ token }: HeldSession): Promise<void> {
  if (!token) return signInAnew()
  ended = token
  errorCount = 1
  const session = useUserInfoStore()
  const isOver = () => carry(session).token === token
  const until = new Promise((resolve) => { watch(isOver, resolve, { once: true }) })
  try {
    await useMessageBox().confirm(useI18n().t('sys.api.tokenExpired'), { until })
    // Only some hosts tell that somebody has signed in while the question stood here.
    await followHostSession()
    if (isOver()) signInAnew()
  } catch {
    if (!isOver()) return
    // The teacher has closed the question and may go on looking.
    dropped = token
    tokenStorage.clear()
  } finally {
    errorCount = 0
  }
}

const signInAnew = () => eventBus.emit('home.showLoginDialog', true)

/** What all pages do then. The host gets the teacher back once, however many calls find the session over. */
function handBack(): void {
  const session = useUserInfoStore()
  if (isHandedBack && !session.token) return
  isHandedBack = true
  session.clear()
  tokenStorage.clear()
  loginFailure('1').catch((error: unknown) => logFailure('hand the teacher back to the host', error))
}
