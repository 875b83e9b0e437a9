import { defineStore } from 'pinia'

/** The kinds of host that show the app. */
export enum WebviewEnv {
  Windows = 'Windows',
  QT = 'QT',
  Android = 'Android',
}

/** Which host shows the page; null in a plain browser, and until start-up has looked. */
export const useWebviewStore = defineStore('webview', {
  state: () => ({ webviewEnv: null as WebviewEnv | null }),
  actions: {
    setWebviewEnv(env: WebviewEnv) {
      this.webviewEnv = env
    },
  },
})
