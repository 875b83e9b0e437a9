import { DesktopWebViewFacade } from './DesktopWebViewFacade'
import type { RawHost } from './rawHost'

/** The Qt host answers through properties of its channel object, since its methods answer nothing. */
export class UosWebViewFacade extends DesktopWebViewFacade {
  readonly #oldToken: string

  constructor(registerWebview: RawHost) {
    super(registerWebview)
    this.#oldToken = registerWebview.oldToken ?? ''
  }

  override async getChartData(): Promise<string> {
    return this.registerWebview.chartData || ''
  }

  override async getToken(): Promise<string> {
    return this.#oldToken
  }

  override async isTeaching(): Promise<unknown> {
    return this.registerWebview.isTeaching
  }

  override beginDownload(address: string, name?: string): void { return this.registerWebview.BeginDownload(address, name) }
  override openWindow(address: string): void { return this.registerWebview.OpenWindow(address) }
}
