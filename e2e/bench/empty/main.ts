import '@teaching/design/index.css'
import { ElButton, ElConfigProvider } from 'element-plus'
import { createPinia } from 'pinia'
import { createApp, h } from 'vue'
import { createI18n } from 'vue-i18n'
import { createRouter, createWebHashHistory } from 'vue-router'

/** The framework, the kit and a Chinese font with nothing to do: what every start is measured against. */
const page = { render: () => h(ElConfigProvider, () => h(ElButton, { class: 'ready' }, () => '开始上课')) }

createApp(page)
  .use(createPinia())
  .use(createI18n({ legacy: false, locale: 'en', messages: { en: {} } }))
  .use(createRouter({ history: createWebHashHistory(), routes: [{ path: '/', component: page }] }))
  .mount('#app')
