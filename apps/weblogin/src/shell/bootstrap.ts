import { logFailure } from '@teaching/failure-log'
import { followPages } from '@teaching/kept-focus'
import { localeOfHost } from '@teaching/locales'
import { createApp } from 'vue'
import App from '../App.vue'
import { accessDirective } from './access'
import { webviewBridge } from './bridge'
import { isAndroidHost, isWindowsHost } from './bridge/hosts'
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
  await setupSignInI18n(app, askHostLocale())
  app.directive('access', accessDirective)
  followPageTitle(router, i18n)
  app.mount('#app')
}

/** The Qt host isn't asked: its method answers nothing. */
async function askHostLocale(): Promise<string | undefined> {
  if (!isWindowsHost() && !isAndroidHost()) return undefined
  try {
    const code = await webviewBridge.getLanguage()
    return code && localeOfHost(code)
  } catch (error) {
    logFailure('获取 webview 语言失败', error)
    return undefined
  }
}
