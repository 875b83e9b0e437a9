/*
 * Forwards the operations that every host must have to the Android object under the same camelCase
 * names; others keep the base class's behaviour, so `saveImage`, for one, throws
 * `MissingOperation`.
 */
import { WebViewFacade } from './WebViewFacade'

export class AndroidWebViewFacade extends WebViewFacade {
  override async getChartData(): Promise<string> {
    return this.registerWebview.getChartData()
  }

  override async getToken(type: 1): Promise<string> {
    return this.registerWebview.getToken(type)
  }

  /**
   * An omitted flag is passed on as `undefined`.
   */
  override insertGuShiCi(poem: string, flag?: boolean): void { return this.registerWebview.insertGuShiCi(poem, flag) }
  override closeWindow(): void { return this.registerWebview.closeWindow() }
  override hideWindow(): void { return this.registerWebview.hideWindow() }
  override insertPhysicalMapPng(picture: string): void { return this.registerWebview.insertPhysicalMapPng(picture) }
}
