/** A session as a request carries it. */
export interface Session {
  /** Tells one session from another; empty where nobody is signed in. */
  token: string
  /** Whose it is, as far as the page knows. */
  teacher?: string | undefined
}

export interface SessionSource<Held extends Session> {
  /** What the next request would carry. Without a token, it still names the last teacher. */
  held: () => Held
  /** What the host has now; nothing when it can't say. */
  ask: () => Promise<Held | undefined>
  /** Goes on with the host's session. A page that belongs to its teacher may leave somebody else's alone until its work is done. */
  take: (session: Held) => void
  /** The session is over, and the host has no other. Called once for each. */
  end: (refused: Held) => void
}

export interface SessionKeeper<Held extends Session> {
  held: () => Held
  /** The host's token as the page has got it at its start, without asking through here. */
  hear: (token: string) => void
  /** Takes over what the host has got since it was heard last. Answers the host's session. */
  follow: () => Promise<Held | undefined>
  /** Does so whenever the window is used again: somebody may have signed in while it stood behind others. */
  followInUse: (hasHost: () => boolean) => void
  /**
   * After a refusal: whether the request may go again, as the same teacher has a new session. Some refusals only say
   * that a session is wanted, and not that one is over.
   */
  renew: (refused: Held, isOver?: boolean) => Promise<boolean>
}

/**
 * A host keeps several windows open on one session, and each learns of its end by itself. By then the teacher may
 * have signed in again elsewhere: whoever reported the old end would sign the new session out.
 */
export function keepSession<Held extends Session>({ held, ask, take, end }: SessionSource<Held>): SessionKeeper<Held> {
  const refusedTokens = new Set<string>()
  const isGood = ({ token }: Session) => token !== '' && !refusedTokens.has(token)
  let asking: Promise<Held | undefined> | undefined
  /** The host's token as it was heard last. */
  let known: string | undefined
  /** The token whose end has been told. */
  let ended: string | undefined

  function askOnce(): Promise<Held | undefined> {
    asking ??= ask().catch(() => undefined).then((session) => {
      known = session?.token ?? known
      return session
    }).finally(() => { asking = undefined })
    return asking
  }

  async function follow(): Promise<Held | undefined> {
    const before = known ?? held().token
    const session = await askOnce()
    if (session && session.token !== before && session.token !== held().token && isGood(session)) offer(session)
    return session
  }

  /** What the page leaves alone now, it is offered again. */
  function offer(session: Held): void {
    take(session)
    if (held().token !== session.token) known = held().token
  }

  function followInUse(hasHost: () => boolean): void {
    const look = () => { if (hasHost() && !document.hidden) void follow() }
    window.addEventListener('focus', look)
    document.addEventListener('visibilitychange', look)
  }

  async function renew(refused: Held, isOver = true): Promise<boolean> {
    if (refused.token) refusedTokens.add(refused.token)
    if (!isGood(held())) {
      const session = await askOnce()
      // A silent host may well have a session.
      if (!session) return false
      // It may have told the page meanwhile.
      if (!isGood(held())) {
        if (isGood(session)) offer(session)
        else if (isOver) endOnce(refused)
      }
    }
    return isGood(held()) && (refused.teacher ?? held().teacher) === held().teacher
  }

  function endOnce(refused: Held): void {
    if (ended === refused.token) return
    ended = refused.token
    end(refused)
  }

  return { held, hear: (token) => { known = token }, follow, followInUse, renew }
}
