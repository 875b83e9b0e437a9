import { HostAdapter } from './HostAdapter'

/** Hosts that also preview and transmit resources. They answer these calls elsewhere. */
export abstract class ResourceHostAdapter extends HostAdapter {
  async getPageInfoRes(value: unknown): Promise<void> { this.request('getPageInfoRes', value) }
  async getPreviewRes(value: unknown): Promise<void> { this.request('getPreviewRes', JSON.stringify(value)) }
  async startTransmit(): Promise<void> { this.request('startTransmit') }
  async getOfficePageInfoRes(value: unknown): Promise<void> { this.request('getOfficePageInfoRes', value ? JSON.stringify(value) : '') }

  protected request(name: string, ...args: unknown[]): void {
    if (!(name in this.webview)) throw new Error(`${name} not found`)
    this.webview[name](...args)
  }
}
