import { inTime } from '@teaching/in-time'
import { keepSession, type Session } from '@teaching/session'
import { leaveTab, readLastSession, teacherOf } from '@teaching/session/tabSession'
import { onScopeDispose, type Ref, ref, watch } from 'vue'
import { firstText, isHostHeard, whenHostHeard } from '../host'
import { askHost } from '../host/askHost'
import { isOwnTab, useUserStoreWithOut } from '../stores/user'
import { isEmbedded, tellContainer } from '../surroundings'
import { tellHostOfExpiry } from './sessionExpiry'

/** A session with the path of the request that carries it. */
export interface SentSession extends Session {
  path?: string
}

/** Requests have left without the token of a host that is slow to start. They go again if it comes by then. */
const lateHostLimitMs = 10_000
/** The teacher space hands over a next session at once, and says nothing when there is none. */
const containerLimitMs = 1000

/** Whether there is work of the teacher whose session is held. */
const works = new Set<() => boolean>()
const hasNextTeacher = ref(false)

export const session = keepSession<SentSession>({
  held: heldSession,
  ask: askHostSession,
  take({ token, teacher }) {
    const user = useUserStoreWithOut()
    hasNextTeacher.value = Boolean(user.teacher) && user.teacher !== teacher && [...works].some((isOpen) => isOpen())
    if (!hasNextTeacher.value) user.setToken(token, teacher)
  },
  end({ token, path }) {
    if (isOwnTab()) leaveTab()
    tellHostOfExpiry(token, path)
  },
})

export function heldSession(): SentSession {
  const user = useUserStoreWithOut()
  return { token: user.getToken ?? '', teacher: user.teacher }
}

/**
 * For a page that holds one teacher's work: another's session isn't taken before the page is left, or before the work is
 * done. Answers whether somebody else is waiting.
 */
export function belongToTeacher(isOpen = () => true): Readonly<Ref<boolean>> {
  works.add(isOpen)
  onScopeDispose(() => {
    works.delete(isOpen)
    if (hasNextTeacher.value) void session.follow()
  })
  return hasNextTeacher
}

export function followHostSession(): void {
  void whenHostHeard().then(async () => {
    const user = useUserStoreWithOut()
    const { token } = user
    session.hear(token)
    const teacher = await askTeacher()
    if (user.token === token) user.teacher ??= teacher
  })
  session.followInUse(() => Boolean(window._webview))
}

async function askHostSession(): Promise<SentSession | undefined> {
  if (!isHostHeard()) {
    await inTime(whenHostHeard(), lateHostLimitMs)
    return isHostHeard() ? heldSession() : undefined
  }
  if (!window._webview) return isEmbedded ? askContainer() : findNextSession()
  const [token, teacher] = await Promise.all([askHost((host) => host.getToken(1)), askTeacher()])
  return token === undefined ? undefined : { token: firstText(token), teacher }
}

/** The teacher space knows whose session it hands over, but may hear only from here that the last one is over. */
async function askContainer(): Promise<SentSession> {
  const { token } = heldSession()
  const isRenewed = new Promise((resolve) => { watch(() => heldSession().token, resolve, { once: true }) })
  tellContainer({ endedSession: token })
  await inTime(isRenewed, containerLimitMs)
  return heldSession()
}

/** In a plain browser the teacher signs in again in the teacher space. Somebody else may have done so since. */
function findNextSession(): SentSession {
  const { token, teacher } = heldSession()
  const last = readLastSession(teacher)
  const isOwn = teacher ? teacher === teacherOf(last) : !token
  return { token: (isOwn && last?.oldSystemToken) || token, teacher }
}

async function askTeacher(): Promise<string | undefined> {
  const record = await askHost((host) => host.getUserInfo())
  try {
    const { userId } = Object(JSON.parse(record || 'null')) as { userId?: string | number }
    return userId === undefined ? undefined : String(userId)
  } catch {
    return undefined
  }
}
