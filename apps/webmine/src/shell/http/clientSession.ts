/**
 * What the client needs to know of the session. Signing in and out is built on the client, so the session hands
 * this over at start-up; until then requests go out without one.
 */
export interface ClientSession {
  /** Resolves once the session is there: a host may take its time. */
  ready: () => Promise<void>
  token: () => string
  oldSystemToken: () => string
  schoolId: () => number | string
  /** From now on no request carries a token. */
  dropTokens: () => void
}

let clientSession: ClientSession = {
  ready: async () => {},
  token: () => '',
  oldSystemToken: () => '',
  schoolId: () => 0,
  dropTokens: () => {},
}

export function useClientSession(): ClientSession {
  return clientSession
}

export function setClientSession(session: ClientSession): void {
  clientSession = session
}
