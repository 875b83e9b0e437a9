/*
 * Makes a button for each chart type. The type stands before the hash: "bar" gives
 * `?chartType=bar#/chart`.
 */
import type { AppWindow } from './types.ts'

export function chartWindow(title: string, route: string): AppWindow {
  return { title, app: 'webtool', route, width: 1280, height: 720, insertFunction: 'noticeInsert' }
}

export default ['line', 'bar', 'pie', 'funnel', 'radar'].map((type) => chartWindow(`New ${type} chart`, `?chartType=${type}#/chart`))
