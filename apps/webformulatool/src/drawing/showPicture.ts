/** Shows a picture in place of the page until a click or Escape brings the untouched page back. */
export function showPicture(source: string, onClosed: () => void): void {
  const page = [...document.body.childNodes]
  const picture = new Image()
  picture.src = source
  picture.style.cssText = 'background: red;'
  document.body.replaceChildren(picture)

  function close(): void {
    window.removeEventListener('click', close)
    window.removeEventListener('keydown', closeByKey)
    document.body.replaceChildren(...page)
    onClosed()
  }
  function closeByKey({ key }: KeyboardEvent): void {
    if (key === 'Escape') close()
  }
  window.addEventListener('click', close)
  window.addEventListener('keydown', closeByKey)
}
