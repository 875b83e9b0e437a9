import { isLabel } from '../ui/isLabel'
import { keepBlanks } from './blanks'
import { applyClassStyles } from './classStyles'
import { readColours } from './colours'
import { readFormulas } from './formulas'
import { takeLocalPictures } from './localPictures'
import { readOfficeFormulas } from './officeFormulas'
import { readOfficeLists } from './officeLists'
import { readSymbolFonts } from './symbolFonts'
import { alignCells, endRows } from './tables'
import { textsOf } from './textsOf'

/**
 * Pasted markup in plain words, whatever program it comes from: lists are lists, looks stand where both editors look
 * for them, a formula is its LaTeX. Works on an inert document: nothing in it has run or loaded.
 */
export function readPasted(html: string, readRtf: () => string): { pasted: HTMLElement; missingPictures: number } {
  const page = new DOMParser().parseFromString(html, 'text/html')
  const { body } = page
  applyClassStyles(page)
  readOfficeFormulas(page)
  readFormulas(body)
  // Until a page needs a picture, something small and empty stands in its place.
  for (const picture of body.querySelectorAll<HTMLImageElement>('img[data-src]')) {
    if (/^(data:.{0,2000})?$/.test(picture.getAttribute('src') ?? '')) picture.setAttribute('src', picture.dataset.src!)
  }
  const missingPictures = takeLocalPictures(body, readRtf)
  // What colleagues remark and what Word hides is no part of the text, and its places are none elsewhere.
  for (const element of body.querySelectorAll('.MsoCommentReference,[style*="mso-element:comment"],[style*="mso-hide:all"]')) element.remove()
  for (const link of body.querySelectorAll('a[href^="#"]')) link.replaceWith(...link.childNodes)
  // Word keeps empty paragraphs open with a blank.
  for (const element of body.getElementsByTagName('o:p')) if (!element.textContent.trim()) element.textContent = ''
  // The sounds of characters stand above them.
  for (const sound of body.querySelectorAll('rt')) if (sound.previousElementSibling?.localName !== 'rp') sound.replaceWith(`（${sound.textContent}）`)
  for (const element of body.querySelectorAll('svg,math,template')) element.remove()
  readSymbolFonts(body)
  dropNextLine(body)
  joinLabels(body)
  readOfficeLists(body)
  keepBlanks(body)
  endRows(body)
  alignCells(body)
  readColours(body)
  return { pasted: body, missingPictures }
}

/** Who presses a line three times chooses the beginning of the next one, too: it would come as an empty line, quote or list. */
function dropNextLine(root: HTMLElement): void {
  // What was copied in an editor says itself where it ends.
  if (root.querySelector('[data-pm-slice]')) return
  for (const edge of root.querySelectorAll('.Apple-interchange-newline')) edge.remove()
  const words = textsOf(root).findLast(({ data }) => /[^ \t\r\n]/.test(data)) ?? root
  let last = [...root.querySelectorAll('*')].at(-1)
  const isBehindWords = () => last!.compareDocumentPosition(words) & Node.DOCUMENT_POSITION_PRECEDING
  // Blanks within a line part words, or are room for an answer.
  while (last?.matches('article,section,blockquote,div,ul,ol,li,p,span') && !last.childElementCount && isBehindWords() && !(last.matches('span') && last.textContent)) {
    const { parentElement } = last
    last.remove()
    last = parentElement!
  }
}

/** In copied questions a label and its words are one line. */
function joinLabels(root: HTMLElement): void {
  for (const words of root.querySelectorAll('.question-body,.safe-html')) {
    const label = words.previousSibling
    if (!label || !isLabel(label.textContent!)) continue
    let line = words
    while (line.firstChild instanceof HTMLElement && line.firstChild.matches('p,div')) line = line.firstChild
    line.prepend(label)
  }
}
