import type { Session } from '@teaching/session'
import { $util } from './util'

/** The signed-in teacher, as the class service knows them. */
export interface SessionUser {
  userId?: number | string
  userName?: string
  userIconPath?: string
}

export interface ClassSession extends Session {
  user?: SessionUser | undefined
}

let held: ClassSession = { token: '' }

/**
 * Hosts, and whoever opened the page in a browser, have left the session in the page's storage. Other windows share
 * that and may empty it at any time: once read, it is kept here.
 */
export function heldSession(): ClassSession {
  // The session is over. What is stored since may be another teacher's: `keepSession` finds out before it goes on.
  if (held.teacher && !held.user) return held
  const token = held.token || readStoredToken()
  const user = held.user ?? $util.storage.get<SessionUser>('loginData') ?? undefined
  if (token !== held.token || user !== held.user) held = { token, user, teacher: user && teacherOf(user) }
  return held
}

export function readStoredToken(): string {
  return $util.storage.get<string>('token') ?? ''
}

export function holdToken(token: string): void {
  held = { token }
  $util.storage.set('token', token)
}

export function holdUser(user: SessionUser | undefined): void {
  if (!user) return
  held = { ...held, user, teacher: teacherOf(user) }
  $util.storage.set('loginData', user)
}

/** Whose the session was stays known: nothing of theirs goes out in the name of the next teacher. */
export function dropSession(): void {
  held = { token: '', teacher: held.teacher }
  $util.storage.remove('loginData')
  $util.storage.remove('token')
}

/** For a page that shows nothing of anybody's: whoever signs in next may use it. */
export function forgetTeacher(): void {
  held = { token: '' }
}

export function teacherOf({ userId }: SessionUser): string | undefined {
  return userId === undefined ? undefined : String(userId)
}
