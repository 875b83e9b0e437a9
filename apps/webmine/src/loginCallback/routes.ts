/*
 * Sends a visit to the bare /redirectPage on to its google child; the children's relative paths
 * extend the parent's.
 */
import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/redirectPage',
  name: 'RedirectPage',
  redirect: '/redirectPage/google',
  children: [
    { path: 'google', name: 'RedirectGoogle' },
    { path: 'microsoft', name: 'RedirectMicrosoft' },
    { path: 'common', name: 'RedirectCommon' },
  ],
} satisfies AppRoute
