import { notImplemented, type WebviewBridge } from './WebviewBridge'

/** A plain browser: nothing is known, and what a host would do is only named in the log. */
export class WebAdapter implements WebviewBridge {
  async getToken(): Promise<string> { return '' }
  async getSystemData(): Promise<string> { return '' }
  async getLanguage(): Promise<string> { return '' }
  async getAccountHistory(): Promise<string> { return '' }
  async getUsbList(): Promise<string> { return '' }
  async openLocalFile(): Promise<null> { return null }
  async closePop(): Promise<null> { return null }

  loginSuccess(): null { return skip('loginSuccess') }
  async saveAccountHistory(): Promise<null> { return skip('saveAccountHistory') }
  async bindUsb(): Promise<string> { return skip('bindUsb') ?? '' }
  async unBindUsb(): Promise<null> { return skip('unBindUsb') }
  async thirdPartyLogin(): Promise<null> { return skip('thirdPartyLogin') }
  async openNewPage(): Promise<null> { return skip('openNewPage') }

  async goToCreation(): Promise<never> { return notImplemented('goToCreation') }
  async goToShareMe(): Promise<never> { return notImplemented('goToShareMe') }
  async goToWorkbench(): Promise<never> { return notImplemented('goToWorkbench') }
}

function skip(operation: string): null {
  console.warn(`<<< ${operation} >>>`)
  return null
}
