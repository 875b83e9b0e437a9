import { defineStore } from 'pinia'
import { markRaw } from 'vue'
import { type RawHost, WebviewEnv } from '../host/rawHost'
import { stores } from './container'

interface WebViewState {
  webview: WebviewEnv
  instance: RawHost | undefined
}

/** Which host shows the page, and its raw object. "Windows" without an object also stands for a plain browser. */
export const useWebViewStore = defineStore('webViewStore', {
  state: (): WebViewState => ({ webview: WebviewEnv.Windows, instance: undefined }),
  getters: {
    webviewInstance: (state) => (state.webview === WebviewEnv.UOS ? window.qtWebViewInter : undefined),
  },
  actions: {
    setWebViewInstance(instance: RawHost) {
      this.instance = markRaw(instance)
    },
    setWebDev(kind: WebviewEnv) {
      this.webview = kind
    },
  },
})

export const useWebViewStoreWithOut = () => useWebViewStore(stores)
