/*
 * Buttons for the sign-in pages. Windows marked `isForSignIn` close once the host gets a new
 * token; the plain sign-in windows are not marked and stay open.
 */
import type { AppWindow } from './types.ts'

export default [
  { title: 'Sign-in', app: 'weblogin', width: 1100, height: 700 },
  { title: 'Not signed in', app: 'weblogin', route: '#/auth/notLogin', width: 900, height: 560, isForSignIn: true },
  { title: 'Not signed in (en)', app: 'weblogin', route: '#/auth/notInterLogin', width: 900, height: 560, isForSignIn: true },
  { title: 'Sign-in, test build', app: 'webtestlogin', width: 1100, height: 700 },
] satisfies AppWindow[]
