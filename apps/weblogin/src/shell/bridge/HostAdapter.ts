import type { HostNamespace, HostObject } from './hosts'
import { notImplemented, type WebviewBridge } from './WebviewBridge'

/** What every host offers: its own methods under the same names. A method that the host lacks fails at the call. */
export abstract class HostAdapter implements WebviewBridge {
  readonly webview: HostObject

  constructor(namespace: HostNamespace, missing: string) {
    const webview = window[namespace]
    if (!webview) throw new Error(missing)
    this.webview = webview
  }

  async getToken(type: 0 | 1): Promise<string> { return this.webview.getToken(type) }
  async getUserInfo(): Promise<string> { return this.webview.getUserInfo() }
  async getSystemData(): Promise<string> { return this.webview.getSystemData() }
  async getLanguage(): Promise<string> { return this.webview.getLanguage() }
  async getAccountHistory(): Promise<string> { return this.webview.getAccountHistory() }
  async saveAccountHistory(history: string): Promise<unknown> { return this.webview.saveAccountHistory(history) }
  async getUsbList(): Promise<string> { return this.webview.getUsbList() }
  async bindUsb(drive: string): Promise<unknown> { return this.webview.bindUsb(drive) }
  async unBindUsb(path: string): Promise<unknown> { return this.webview.unBindUsb(path) }
  async thirdPartyLogin(address: string): Promise<unknown> { return this.webview.thirdPartyLogin(address) }
  async openLocalFile(): Promise<unknown> { return this.webview.openLocalFile() }
  async openNewPage(address: string, fullScreen: 0 | 1): Promise<unknown> { return this.webview.openNewPage(address, fullScreen) }
  async closePop(): Promise<unknown> { return this.webview.closePop?.() }
  async startScreenshot(): Promise<unknown> { return this.webview.startScreenshot() }

  /** Called at once, so that the session is handed over before the host closes the page. */
  loginSuccess(userInfo: string, accessToken: string, oldToken: string): unknown {
    return this.webview.loginSuccess(userInfo, accessToken, oldToken)
  }

  async goToCreation(tab: string): Promise<unknown> { return this.#navigate('goToCreation', `activeTab=${tab}`) }
  async goToShareMe(): Promise<unknown> { return this.#navigate('goToShareMe') }
  async goToWorkbench(): Promise<unknown> { return this.#navigate('goToWorkbench') }

  #navigate(name: string, ...args: string[]): unknown {
    return typeof this.webview[name] === 'function' ? this.webview[name](...args) : notImplemented(name)
  }
}
