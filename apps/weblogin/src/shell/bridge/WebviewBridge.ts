/** Nothing from a host that is silent. */
type Answer = Promise<string | undefined>

/** The host as the sign-in flows see it. A host that lacks an operation has no such member: test before you call. */
export interface WebviewBridge {
  /** 1: the old-system token; 0: the new access token. */
  getToken(type: 0 | 1): Answer
  /** The user record as JSON text. */
  getUserInfo?(): Answer
  /** Takes the finished session; nobody waits for its answer. */
  loginSuccess(userInfo: string, accessToken: string, oldToken: string): unknown
  /** The host's description of itself as JSON text. */
  getSystemData(): Answer
  getLanguage(): Answer
  getAccountHistory(): Answer
  saveAccountHistory(history: string): Promise<unknown>
  /** JSON text of the connected drives. */
  getUsbList(): Answer
  bindUsb(drive: string): Promise<unknown>
  unBindUsb(path: string): Promise<unknown>
  /** Opens a provider's sign-in page outside the web view. */
  thirdPartyLogin(address: string): Promise<unknown>
  openLocalFile(): Promise<unknown>
  openNewPage(address: string, fullScreen: 0 | 1): Promise<unknown>
  /** Closes the window that shows the page, if the host can. */
  closePop(): Promise<unknown>

  // One contract for all pages of the host; no sign-in flow calls these.
  goToCreation(tab: string): Promise<unknown>
  goToShareMe(): Promise<unknown>
  goToWorkbench(): Promise<unknown>
  startScreenshot?(): Promise<unknown>
  getPageInfoRes?(value: unknown): Promise<void>
  returnGetPageInfoRes?(value: unknown): Promise<void>
  getPreviewRes?(value: unknown): Promise<void>
  startTransmit?(): Promise<void>
  getOfficePageInfoRes?(value: unknown): Promise<void>
  sendClassroomInfo?(...values: unknown[]): Promise<unknown>
  changePopoverTitle?(title: unknown): Promise<unknown>
  openPopover?(...values: unknown[]): Promise<unknown>
  openClassroomManage?(): Promise<unknown>
}

export function notImplemented(name: string): never {
  throw new Error(`Method ${name} is not implemented`)
}
