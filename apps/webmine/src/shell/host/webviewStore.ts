import { HostKind } from '@teaching/host'
import { defineStore } from 'pinia'

export { findHostKind as detectWebviewEnv, HostKind as WebviewEnv } from '@teaching/host'

/** Which host shows the page; null in a plain browser, and until start-up has looked. */
export const useWebviewStore = defineStore('webview', {
  state: () => ({ webviewEnv: null as HostKind | null }),
  actions: {
    setWebviewEnv(env: HostKind) {
      this.webviewEnv = env
    },
  },
})
