import type { AppWindow } from '../whiteboard/windows/types.ts'

/** What shows a page: one of the three whiteboard hosts, or a plain browser. */
export type HostKind = 'Windows' | 'QT' | 'Android' | 'Browser'

/**
 * What a host remembers between its windows. Features add keys of their own by declaration merging:
 * `declare module '../types.ts' { interface HostState { accountHistory?: string } }`
 */
export interface HostState {
  /** The language code as this host gives it: "zh", "en", "in", "zh-Hant" … */
  language: string
  /** Old-system token, access token of the new system and user record as JSON text; empty when signed out. */
  oldToken: string
  newToken: string
  userInfo: string
  /** How long the host takes to answer; 0 answers at once. */
  answerDelayMs: number
  /** The Windows host may answer by value instead of by promise. */
  answersByValue: boolean
  /** Names of calls that the host fails to carry out. */
  failingCalls?: string[]
}

/** Something that a page handed over; it appears on the whiteboard. */
export interface Handover {
  /** Which call brought it. */
  call: string
  /** A picture as data URL or address. */
  picture?: string
  /** Anything else worth showing, as text. */
  text?: string
  /** The window in which the teacher can change it. What comes from there takes its place. */
  editor?: AppWindow
  /** The window that shows it, when the whiteboard holds no more than a link. */
  viewer?: AppWindow
}

export interface HostCall {
  at: number
  app: string
  page: string
  name: string
  args: unknown[]
}

/** Messages from a page to its host. */
export type PageMessage =
  | { type: 'hello'; app: string; page: string; address: string }
  | { type: 'call'; call: HostCall }
  | { type: 'state'; change: Partial<HostState> }
  | { type: 'handover'; handover: Handover }
  | { type: 'open'; address: string; fullScreen: boolean; isForSignIn?: boolean }
  | { type: 'close' | 'hide'; page: string }
  | { type: 'insertButton'; page: string; isShown: boolean }
  | { type: 'answer'; id: number; value?: unknown; error?: string }

/** Messages from the host to its pages and to the whiteboard that shows them. */
export type HostMessage =
  | { type: 'state'; change: Partial<HostState> }
  | { type: 'run'; id: number; name: string; args: unknown[] }
  | { type: 'call'; call: HostCall }
  | { type: 'handover'; handover: Handover }
  | { type: 'open'; address: string; fullScreen: boolean; isForSignIn?: boolean }
  | { type: 'close' | 'hide'; page: string }
  | { type: 'insertButton'; page: string; isShown: boolean }
