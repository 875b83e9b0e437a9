import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/auth',
  name: 'auth',
  redirect: '/auth/login',
  children: [
    { path: 'login', name: 'Login', component: () => import('./Login.vue') },
    { path: 'notLogin', name: 'notLogin' },
    { path: 'interLogin', name: 'interLogin' },
    { path: 'interRegister', name: 'interRegister' },
    { path: 'interModifyPassword', name: 'interModifyPassword' },
    { path: 'notInterLogin', name: 'notInterLogin' },
  ],
} satisfies AppRoute
