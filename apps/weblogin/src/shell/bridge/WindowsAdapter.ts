import { WINDOWS_NAMESPACE } from './hosts'
import { ResourceHostAdapter } from './ResourceHostAdapter'

export class WindowsAdapter extends ResourceHostAdapter {
  constructor() { super(WINDOWS_NAMESPACE, 'Windows webview (window.webBrowserObj) not found.') }

  async sendClassroomInfo(...values: unknown[]): Promise<unknown> { return this.webview.sendClassroomInfo(...values) }
  async changePopoverTitle(title: unknown): Promise<unknown> { return this.webview.changePopoverTitle(title) }
  async openPopover(...values: unknown[]): Promise<unknown> { return this.webview.openPopover(...values) }
  async openClassroomManage(): Promise<unknown> { return this.webview.openClassroomManage() }
}
