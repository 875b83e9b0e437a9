import { isLabel } from './isLabel'

/** The drawing of a formula has no text, so whatever is copied takes the formula along as it was written. */
export function copyFormulas(event: ClipboardEvent): void {
  const selection = getSelection()
  if (event.defaultPrevented || !selection || selection.isCollapsed) return
  const copy = document.createElement('div')
  copy.append(reachFormulas(selection.getRangeAt(0).cloneRange()).cloneContents())
  const drawings = copy.querySelectorAll<SVGElement>('svg[data-source]')
  if (!drawings.length) return
  // Between two questions there are buttons, and the answer that nobody has opened.
  for (const part of copy.querySelectorAll('header,footer,[inert]')) part.remove()
  for (const drawing of drawings) {
    const written = document.createElement('span')
    written.textContent = drawing.dataset.source!
    // A lesson plan makes a formula of it again.
    written.dataset.latex = drawing.getAttribute('aria-label')!
    drawing.replaceWith(written)
  }
  // Other programs don't know where this page lies.
  for (const picture of copy.querySelectorAll('img')) picture.setAttribute('src', picture.src)
  event.clipboardData!.setData('text/html', copy.innerHTML)
  event.clipboardData!.setData('text/plain', readText(copy))
  event.preventDefault()
}

/** Browsers choose words alone: who draws a choice from a formula or to one gets it from the words beside that. */
function reachFormulas(range: Range): Range {
  const { startContainer, startOffset, endContainer, endOffset } = range
  const before = startContainer instanceof Text && !startOffset && findBeside(startContainer, 'previousNode')
  if (before instanceof SVGElement) range.setStartBefore(before)
  const behind = endContainer instanceof Text && endOffset === endContainer.length && findBeside(endContainer, 'nextNode')
  if (behind instanceof SVGElement) range.setEndAfter(behind)
  return range
}

const lines = 'p,div,li,td,th'

/** The formula or words that stand beside a text in its line. The letter of an option stands beside the block of its words. */
function findBeside(text: Text, step: 'previousNode' | 'nextNode'): Node | null {
  const isInBlock = isLabel(text.data)
  const neighbours = document.createTreeWalker(text.parentElement!.closest(lines) ?? document.body, NodeFilter.SHOW_ALL, (node) => {
    if (node instanceof Text) return node.data.trim() ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_SKIP
    if (!(node instanceof Element) || (node.matches(lines) && !isInBlock)) return NodeFilter.FILTER_REJECT
    if (node instanceof SVGElement) return node.dataset.source ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_REJECT
    return node.localName === 'br' ? NodeFilter.FILTER_ACCEPT : NodeFilter.FILTER_SKIP
  })
  neighbours.currentNode = text
  return neighbours[step]()
}

/** With its line breaks, which only a text in the page has. */
function readText(copy: HTMLElement): string {
  copy.style.cssText = 'position: fixed; opacity: 0'
  document.body.append(copy)
  const text = copy.innerText
  copy.remove()
  return text
}
