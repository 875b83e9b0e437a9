import { followPages } from '@teaching/kept-focus'
import { createApp } from 'vue'
import App from '../App.vue'
import { tellFailedPages } from '../ui/loadLater'
import { accessDirective } from './access'
import { i18n, setupSignInI18n } from './locale/i18n'
import { followPageTitle } from './pageTitle'
import { router } from './router'
import { stores } from './stores/container'

export async function bootstrap(): Promise<void> {
  const app = createApp(App)
  app.use(stores)
  // The first screen's code comes while the host and the texts are waited for.
  app.use(router)
  followPages(router)
  tellFailedPages(router)
  await setupSignInI18n(app)
  app.directive('access', accessDirective)
  followPageTitle(router, i18n)
  app.mount('#app')
}
