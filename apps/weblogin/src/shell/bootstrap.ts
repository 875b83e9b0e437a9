import { followPages } from '@teaching/kept-focus'
import { createApp } from 'vue'
import App from '../App.vue'
import { tellFailedPages } from '../ui/loadLater'
import { accessDirective } from './access'
import { webviewBridge } from './bridge'
import { isAndroidHost, isWindowsHost } from './bridge/hosts'
import { localeOfAddress } from './locale/chooseLocale'
import { i18n, texts } from './locale/i18n'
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
  app.use(i18n)
  await texts.start(localeOfAddress() ? undefined : askHostLanguage())
  app.directive('access', accessDirective)
  followPageTitle(router, i18n)
  app.mount('#app')
}

/** The Qt host isn't asked: its method answers nothing. */
async function askHostLanguage(): Promise<unknown> {
  return isWindowsHost() || isAndroidHost() ? webviewBridge.getLanguage() : undefined
}
