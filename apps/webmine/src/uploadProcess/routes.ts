/*
 * Routes for uploading: /upload itself leads on to the process page, and each page's code loads
 * when first visited.
 */
import type { AppRoute } from '../shell/router/routeTable'

export default {
  path: '/upload',
  name: 'Upload',
  redirect: '/upload/process',
  children: [
    { path: 'process', name: 'uploadProcess', component: () => import('./UploadProcess.vue') },
    { path: 'example', name: 'uploadExample', component: () => import('./CloudUploaderExample.vue') },
  ],
} satisfies AppRoute
