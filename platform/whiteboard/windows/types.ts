/** A button on the whiteboard that opens a window of an app. */
export interface AppWindow {
  title: string
  app: string
  /** The route behind the address, "#/…". */
  route?: string
  width: number
  height: number
}
