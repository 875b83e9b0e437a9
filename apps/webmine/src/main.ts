import '@teaching/design/index.css'
import 'virtual:svg-sprite'
import { logFailure } from '@teaching/failure-log'
import { followPages, keepFocus } from '@teaching/kept-focus'
import { whenIdle } from '@teaching/painted/whenIdle'
import { guardPresses } from '@teaching/press'
import { localeContextKey } from 'element-plus'
import zhCn from 'element-plus/es/locale/lang/zh-cn'
import { createPinia } from 'pinia'
import persistedState from 'pinia-plugin-persistedstate'
import { createApp, ref } from 'vue'
import App from './App.vue'
import { connectWindows } from './shell/connectWindows'
import { askHostLanguage } from './shell/locale/hostLanguage'
import { LocaleManager } from './shell/locale/LocaleManager'
import { createAppRouter, setupRouter } from './shell/router/createAppRouter'
import { beginSession } from './shell/session/browserSession'
import { connectSession } from './shell/session/connectSession'
import { initWebview } from './shell/session/hostSession'
import { followTeacher } from './shell/session/teacherPresence'
import { startBackgroundWork } from './shell/startBackgroundWork'
import SvgIcon from './ui/SvgIcon.vue'
import { textLight } from './ui/textLight'
import { tooltip } from './ui/tooltip'
import { takeHostFiles } from './upload/takeHostFiles'

guardPresses()
keepFocus()
const locales = LocaleManager.getInstance()

const app = createApp(App)
app.use(createPinia().use(persistedState))
connectSession()
beginSession()
// From the start: what changes while a page is new is news for the others, too.
connectWindows()
takeHostFiles()

app.component('svg-icon', SvgIcon)
app.directive('tooltip', tooltip)
app.directive('textLight', textLight)
// The kit's own labels stay Chinese in every locale.
app.provide(localeContextKey, ref(zhCn))

app.use(locales.i18n)

const router = createAppRouter()
setupRouter(router)
followPages(router)
app.use(router)

initWebview().catch((error: unknown) => logFailure('take over the session of the host', error))
// By now nobody is left whom another window has stored.
followTeacher()

// The router loads the page meanwhile. Nobody sees texts that change.
void locales.start(askHostLanguage()).then(() => {
  app.mount('#app')
  // Also where the first page couldn't be loaded.
  return router.isReady().catch(() => {}).then(() => whenIdle(startBackgroundWork))
})
