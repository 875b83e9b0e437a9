/** The drawing of a formula has no text, so whatever is copied takes the formula along as it was written. */
export function copyFormulas(event: ClipboardEvent): void {
  const selection = getSelection()
  if (event.defaultPrevented || !selection?.rangeCount) return
  const copy = document.createElement('div')
  copy.append(selection.getRangeAt(0).cloneContents())
  const drawings = copy.querySelectorAll<SVGElement>('svg[data-source]')
  if (!drawings.length) return
  for (const drawing of drawings) {
    const written = document.createElement('span')
    written.textContent = drawing.dataset.source!
    // A lesson plan makes a formula of it again.
    written.dataset.latex = drawing.getAttribute('aria-label')!
    drawing.replaceWith(written)
  }
  event.clipboardData!.setData('text/html', copy.innerHTML)
  event.clipboardData!.setData('text/plain', readText(copy))
  event.preventDefault()
}

/** With its line breaks, which only a text in the page has. */
function readText(copy: HTMLElement): string {
  copy.style.cssText = 'position: fixed; opacity: 0'
  document.body.append(copy)
  const text = copy.innerText
  copy.remove()
  return text
}
