/*
 * Adds to the shared desktop operations those that the Windows host answers by method calls, and
 * those that the Qt facade leaves unimplemented. Method names mix camelCase and PascalCase, so
 * each must be kept exactly as written. Some methods are looked up before the call, with a
 * fallback or an error of their own when absent.
 */
import { DesktopWebViewFacade } from './DesktopWebViewFacade'

export class WindowsWebViewFacade extends DesktopWebViewFacade {
  override async getChartData(): Promise<string> {
    return this.registerWebview.getChartData()
  }

  override async getCefLanguage(): Promise<string> {
    return this.registerWebview.GetCefLanguage ? this.registerWebview.GetCefLanguage() : 'zh'
  }

  /**
   * Tries `getLanguage`, then `GetCefLanguage`, and ends at "zh" when the host has neither.
   */
  override async getLanguage(): Promise<string | undefined> {
    return this.registerWebview.getLanguage ? this.registerWebview.getLanguage() : this.getCefLanguage()
  }

  /** In the windows of this app the host answers a list: the token, then settings of the screen. */
  override async getToken(type: 1): Promise<string | string[]> {
    return this.registerWebview.getToken(type)
  }

  override insertVideo(...values: [unknown, unknown, unknown]): void { return this.registerWebview.InsertVideo(...values) }
  override localStorage(settings: string): void { return this.registerWebview.LocalStorage(settings) }
  override previewSlide(...values: [unknown, unknown, unknown]): void { return this.registerWebview.PreviewSlide(...values) }
  override saveState(value: unknown): void { return this.registerWebview.SaveState(value) }

  /**
   * An empty or missing name is left out of the call altogether. The error is a plain one, not
   * `MissingOperation`, so `askTwice` would try again after it.
   */
  override beginDownload(address: string, name?: string): void {
    if (!this.registerWebview.BeginDownload) throw new Error('没有此方法')
    return name ? this.registerWebview.BeginDownload(address, name) : this.registerWebview.BeginDownload(address)
  }

  /**
   * Each call goes out only if the host has that method, and only `openNewPage` receives the mode.
   */
  override openWindow(address: string, mode = 0): void {
    this.registerWebview.OpenWindow?.(address)
    this.registerWebview.openNewPage?.(address, mode)
  }

  override async isTeaching(): Promise<unknown> {
    return this.registerWebview.IsTeaching()
  }

  override async getPreviewData(): Promise<string> {
    return this.registerWebview.GetPreviewData()
  }
}
