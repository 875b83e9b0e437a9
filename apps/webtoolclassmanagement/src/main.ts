/*
 * Starts the app: page-wide press and focus handling first, then the plugins, and the mount only
 * once the texts have started.
 */
import '@teaching/design/index.css'
import './shell/board.css'
import 'virtual:svg-sprite'
import { followPages, keepFocus } from '@teaching/kept-focus'
import { guardPresses } from '@teaching/press'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { askLanguage } from './shell/host'
import { followHostSession } from './shell/http'
import { LocalI18n } from './shell/locale/LocalI18n'
import { router } from './shell/router'
import { $util } from './shell/util'
import { tellFailedPages } from './ui/loadLater'

guardPresses()
keepFocus()
followPages(router)
tellFailedPages(router)
const texts = LocalI18n.getInstance()

const app = createApp(App)
app.config.globalProperties.$util = $util
// Installing the router begins the first navigation, so the page can load while the texts are
// still on their way.
app.use(createPinia()).use(texts.i18n).use(router)

followHostSession()

// The router loads the page meanwhile. Nobody sees texts that change.
void texts.start(askLanguage()).then(() => app.mount('#app'))
