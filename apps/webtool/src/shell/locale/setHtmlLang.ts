/** The writing direction never changes with the locale in this app. */
export function setHtmlLang(code: string): void {
  document.querySelector('html')?.setAttribute('lang', code)
}
