/** Whether the browser, not the app, speaks Chinese. */
export function isZhCN(): boolean {
  return navigator.language.includes('zh')
}
