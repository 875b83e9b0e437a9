import { HostKind } from '@teaching/host'
import { defineStore } from 'pinia'

export { HostKind as WebviewEnv }

/** Which host shows the page; null in a plain browser, and until start-up has looked. */
export const useWebviewStore = defineStore('webview', {
  state: () => ({ webviewEnv: null as HostKind | null }),
  actions: {
    setWebviewEnv(env: HostKind) {
      this.webviewEnv = env
    },
  },
})
