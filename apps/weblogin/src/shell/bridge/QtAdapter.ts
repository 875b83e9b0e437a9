import { HostAdapter } from './HostAdapter'
import { QT_NAMESPACE } from './hosts'
import { QtSignalManager } from './QtSignalManager'

/** Methods of the Qt host answer nothing; what they find out comes as a signal named after them. */
export class QtAdapter extends HostAdapter {
  readonly signalManager: QtSignalManager

  constructor() {
    super(QT_NAMESPACE, 'Qt webview (window.QtWebView) not found.')
    this.signalManager = new QtSignalManager(this.webview)
  }

  override async getToken(type: 0 | 1): Promise<string> { return this.#ask('getToken', type) }
  override async getUserInfo(): Promise<string> { return this.#ask('getUserInfo') }

  // Older hosts have no answer signals for these.
  override async getSystemData(): Promise<string> { return this.#askIfAnswered('getSystemData') }
  override async getUsbList(): Promise<string> { return this.#askIfAnswered('getUsbList') }

  #ask(name: string, ...args: unknown[]): Promise<string> {
    return this.signalManager.invokeQtMethodWithSignal(() => this.webview[name](...args), `${name}Changed`) as Promise<string>
  }

  #askIfAnswered(name: string): Promise<string> {
    return this.webview[`${name}Changed`] ? this.#ask(name) : this.webview[name]()
  }
}
