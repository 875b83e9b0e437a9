import type { Session } from '@teaching/session'

/** The session as requests carry it. Its `token` stands for both systems' tokens together. */
export interface CarriedSession extends Session {
  accessToken: string
  oldSystemToken: string
}

/**
 * What the client needs to know of the session. Signing in and out is built on the client, so the session hands
 * this over at start-up; until then requests go out without one.
 */
export interface ClientSession {
  /** Resolves once the session is there: a host may take its time. */
  ready: () => Promise<void>
  held: () => CarriedSession
  schoolId: () => number | string
  /** After a refusal: whether the request may go again, with a new session. */
  renew: (refused: CarriedSession, isOver?: boolean) => Promise<boolean>
  /** The teacher has been asked to sign in again: no call needs words of its own. */
  hasToldOfEnd: (refused: CarriedSession) => boolean
  /** 1 while the teacher is asked to sign in again, else 0. */
  errorCount: () => number
}

let clientSession: ClientSession = {
  ready: async () => {},
  held: () => ({ token: '', accessToken: '', oldSystemToken: '' }),
  schoolId: () => 0,
  renew: async () => false,
  hasToldOfEnd: () => false,
  errorCount: () => 0,
}

export function useClientSession(): ClientSession {
  return clientSession
}

export function setClientSession(session: ClientSession): void {
  clientSession = session
}
