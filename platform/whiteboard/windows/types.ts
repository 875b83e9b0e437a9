/** A button on the whiteboard that opens a window of an app. */
export interface AppWindow {
  title: string
  app: string
  /** What stands behind the app's origin: mostly a route, "#/…". */
  route?: string
  width: number
  height: number
  /** The host closes the window by itself once somebody is signed in. */
  isForSignIn?: boolean
  /** The page function behind the insert button that the host draws beside the page. */
  insertFunction?: 'noticeInsert' | 'noticeInsertGuShiCi'
}
