/** A session as the teacher space leaves it in a browser, where all apps stand on one origin. */
export interface BrowserSession {
  token: string
  oldSystemToken: string
  userInfo: { userId?: number | string } | null
}

const key = 'userInfo'

const read = (storage: Storage) => (JSON.parse(storage.getItem(key) ?? 'null') as BrowserSession | null) ?? undefined

/** What has begun in other tabs since this page was opened, by teacher. */
const heard = new Map<string, BrowserSession>()
window.addEventListener('storage', ({ storageArea, key: changed, newValue }) => {
  if (storageArea !== localStorage || changed !== key || !newValue) return
  const session = JSON.parse(newValue) as BrowserSession
  const teacher = teacherOf(session)
  if (teacher && session.token) heard.set(teacher, session)
})

/** The one that has begun last in this browser, in whichever tab. The given teacher's own, if somebody else has signed in after it. */
export function readLastSession(teacher?: string): BrowserSession | undefined {
  const last = read(localStorage)
  return teacher && teacher !== teacherOf(last) ? heard.get(teacher) ?? last : last
}

/**
 * Several teachers may be signed in, each in tabs of their own. A new tab begins with the last session, and keeps it over
 * reloads, whoever signs in elsewhere.
 */
export function readTabSession(): BrowserSession | undefined {
  const own = read(sessionStorage)
  if (own?.token || own?.oldSystemToken) return own
  const last = readLastSession()
  if (last) keepInTab(last)
  return last
}

export function keepInTab(session: BrowserSession): void {
  sessionStorage.setItem(key, JSON.stringify(session))
}

/** The session is over. Unless its teacher signs in again, a reload begins with the last one, as new tabs do. */
export function leaveTab(): void {
  sessionStorage.removeItem(key)
}

/** The session to which tokens belong that come from elsewhere, such as an address: only it tells whose they are. */
export function findSession(tokens: Partial<Pick<BrowserSession, 'token' | 'oldSystemToken'>>): BrowserSession | undefined {
  const isOf = (session?: BrowserSession) => (['token', 'oldSystemToken'] as const).every((name) => !tokens[name] || tokens[name] === session?.[name])
  return [readTabSession(), readLastSession(), ...heard.values()].find(isOf)
}

export function teacherOf(session?: BrowserSession): string | undefined {
  const { userId } = session?.userInfo ?? {}
  return userId === undefined ? undefined : String(userId)
}
