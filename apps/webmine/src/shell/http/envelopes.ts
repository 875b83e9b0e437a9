/** A reply of the new system; `msg` tells the teacher why it failed. */
export interface Reply<Data = unknown> {
  code: number
  msg?: string
  data?: Data
}

/** A reply of the old system: `state` "1" is success, and on a failure `code` tells the teacher why. */
export interface OldReply<Data = unknown> {
  state: string
  code?: string
  data?: Data
}

export const expiredReply: OldReply = { state: '106' }

type Verdict = { kind: 'fine' } | { kind: 'expired' } | { kind: 'refused'; text: string }

/** What a reply body says about its call, whichever system it comes from. */
export function judgeReply(body: unknown): Verdict {
  const { code, msg, state } = (body ?? {}) as Record<string, unknown>
  if (code === 1) return { kind: 'refused', text: String(msg ?? '') }
  if (state === expiredReply.state) return { kind: 'expired' }
  if (state === '2' || state === '3') return { kind: 'refused', text: String(code ?? '') }
  return { kind: 'fine' }
}
