/**
 * Keeps texts in the browser's localStorage, where a missing key reads back as empty text.
 */
export function setLocalItem(key: string, text: string): void {
  localStorage.setItem(key, text)
}

export function getLocalItem(key: string): string {
  return localStorage.getItem(key) ?? ''
}
