import { WINDOWS_NAMESPACE } from './hosts'
import { ResourceHostAdapter } from './ResourceHostAdapter'

/** Two of this host's codes are too short for the table of host languages. */
export function completeWindowsLanguage(code: string): string {
  return { hi: 'hi-IN', ru: 'ru-RU' }[code] ?? code
}

export class WindowsAdapter extends ResourceHostAdapter {
  constructor() { super(WINDOWS_NAMESPACE, 'Windows webview (window.webBrowserObj) not found.') }

  override async getLanguage(): Promise<string> { return completeWindowsLanguage(await super.getLanguage()) }

  async sendClassroomInfo(...values: unknown[]): Promise<unknown> { return this.webview.sendClassroomInfo(...values) }
  async changePopoverTitle(title: unknown): Promise<unknown> { return this.webview.changePopoverTitle(title) }
  async openPopover(...values: unknown[]): Promise<unknown> { return this.webview.openPopover(...values) }
  async openClassroomManage(): Promise<unknown> { return this.webview.openClassroomManage() }
}
