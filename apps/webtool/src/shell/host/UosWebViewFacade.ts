/*
 * Reads answers from the channel object's properties at the moment of each call, and sends
 * commands through the inherited PascalCase methods.
 */
import { DesktopWebViewFacade } from './DesktopWebViewFacade'

/** The Qt host answers through properties of its channel object, since its methods answer nothing. */
export class UosWebViewFacade extends DesktopWebViewFacade {
  override async getChartData(): Promise<string> {
    return this.registerWebview.chartData || ''
  }

  /**
   * Takes no type, unlike the other hosts, as there is no call to pass it to; a null or undefined
   * token becomes "".
   */
  override async getToken(): Promise<string> {
    return this.registerWebview.oldToken ?? ''
  }

  override async getUserInfo(): Promise<string | undefined> {
    return this.registerWebview.sessionUser
  }

  override async isTeaching(): Promise<unknown> {
    return this.registerWebview.isTeaching
  }

  override beginDownload(address: string, name?: string): void { return this.registerWebview.BeginDownload(address, name) }
  /**
   * The base signature's window mode is dropped here.
   */
  override openWindow(address: string): void { return this.registerWebview.OpenWindow(address) }
}
