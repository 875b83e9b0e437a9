import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/auth',
  name: 'auth',
  redirect: '/auth/login',
  meta: { outlastsTeacher: true },
  children: [
    { path: 'login', name: 'Login', component: () => import('./Login.vue') },
    { path: 'notLogin', name: 'notLogin', component: () => import('./notSignedIn/NotLogin.vue') },
    { path: 'interLogin', name: 'interLogin', component: () => import('./international/InterLogin.vue') },
    { path: 'interRegister', name: 'interRegister', component: () => import('./international/Register.vue') },
    { path: 'interModifyPassword', name: 'interModifyPassword', component: () => import('./international/ModifyPassword.vue') },
    { path: 'notInterLogin', name: 'notInterLogin', component: () => import('./notSignedIn/NotInterLogin.vue') },
  ],
} satisfies AppRoute
