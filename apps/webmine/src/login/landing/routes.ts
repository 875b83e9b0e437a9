import type { AppRoute } from '../../shell/router/routeTable'

const ThirdPartyLoginCallback = () => import('./ThirdPartyLoginCallback.vue')
const loadingText = 'Logging in...'

/** Where the pages of providers lead back to, in the window that they were opened in. */
export default {
  path: '/redirectPage',
  name: 'RedirectPage',
  redirect: '/redirectPage/google',
  meta: { outlastsTeacher: true },
  children: [
    { path: 'google', name: 'RedirectGoogle', component: ThirdPartyLoginCallback, props: { loginType: 'google', loadingText } },
    { path: 'microsoft', name: 'RedirectMicrosoft', component: ThirdPartyLoginCallback, props: { loginType: 'microsoft', loadingText } },
    { path: 'common', name: 'RedirectCommon', component: () => import('./RedirectCommon.vue') },
  ],
} satisfies AppRoute
