import { findSheetEnd, isHeading, type WholePieces } from './findSheetEnd'

/** What is printed: the paper with its margins, and on it the element whose children are the blocks of the text. */
export interface PrintedText { paper: HTMLElement; text: Element }

interface Sheet {
  /** Stands beside the window until the next sheet is asked for. */
  sheet: HTMLElement
  height: number
  /** How much of the text is on paper with this sheet, from 0 to 1. */
  done: number
}

/** Blocks are added in groups, as each look at their height costs a layout. */
const groupSize = 10

/**
 * Lays out a text on sheets of some height. All is copied at once: the page may go before the last sheet. Each sheet holds
 * its own blocks only, so the work grows with the length of the text.
 */
export function* layOutSheets({ paper, text }: PrintedText, sheetHeight: number, whole: WholePieces = 'rows'): Generator<Sheet> {
  const blocks = [...text.children].map(copyBlock)
  const { frame, inner } = copyFrame(paper, text as HTMLElement)
  const sheet = document.createElement('div')
  Object.assign(sheet.style, { position: 'fixed', top: '0', left: '-10000px', overflow: 'hidden', background: '#fff' })
  sheet.ariaHidden = 'true'
  sheet.style.setProperty('--out-of-sight', 'visible')
  sheet.inert = true
  document.body.append(sheet)
  try {
    let first = 0
    /** How much of the first block stands on the sheet before. */
    let cut = 0
    do {
      inner.replaceChildren()
      frame.style.marginTop = ''
      sheet.replaceChildren(frame)
      sheet.style.height = 'auto'
      const { top: sheetTop } = sheet.getBoundingClientRect()
      let next = first
      const boxOf = (index: number) => inner.children[index - first]!.getBoundingClientRect()
      const topOf = (index: number) => boxOf(index).top - sheetTop
      const bottomOf = (index: number) => boxOf(index).bottom - sheetTop
      const bottom = () => frame.getBoundingClientRect().bottom - sheetTop
      const moveUp = () => { if (first || cut) frame.style.marginTop = `${-(topOf(first) + cut)}px` }
      while (next < blocks.length && (next === first || bottom() <= sheetHeight)) {
        inner.append(...blocks.slice(next, next + groupSize))
        if (next === first) moveUp()
        next = Math.min(next + groupSize, blocks.length)
      }
      let height = Math.min(Math.ceil(bottom()), sheetHeight)
      const isLast = next === blocks.length && bottom() <= sheetHeight
      if (cut) rule(sheet, inner.children[0]!, 0)
      if (!isLast) {
        /** The first block that isn't whole on this sheet. */
        let over = next - 1
        while (over > first && bottomOf(over - 1) > sheetHeight) over -= 1
        height = findSheetEnd(inner.children[over - first]!, sheetTop, sheetHeight, whole)
        while (height <= topOf(over) && over > first + 1 && isHeading(blocks[over - 1]!)) {
          over -= 1
          height = Math.floor(topOf(over))
        }
        rule(sheet, inner.children[over - first]!, height - 1)
        cut = Math.max(0, height - topOf(over))
        first = over
      }
      sheet.style.height = `${height}px`
      yield { sheet, height, done: isLast ? 1 : first / blocks.length }
      if (isLast) return
    } while (true)
  } finally {
    sheet.remove()
  }
}

/** Closes the tables of a block where a sheet cuts them. */
function rule(sheet: HTMLElement, block: Element, y: number): void {
  const { left, top: sheetTop } = sheet.getBoundingClientRect()
  for (const cell of block.querySelectorAll('td, th')) {
    const box = cell.getBoundingClientRect()
    if (box.top - sheetTop >= y || box.bottom - sheetTop <= y) continue
    const { borderLeftWidth, borderLeftStyle, borderLeftColor } = getComputedStyle(cell)
    const line = document.createElement('div')
    Object.assign(line.style, {
      position: 'absolute',
      top: `${y}px`,
      left: `${box.left - left}px`,
      width: `${box.width}px`,
      borderTop: `${borderLeftWidth} ${borderLeftStyle} ${borderLeftColor}`,
    })
    sheet.append(line)
  }
}

/** The boxes around the text without the text, as wide as on the page. */
function copyFrame(paper: HTMLElement, text: HTMLElement): { frame: HTMLElement; inner: HTMLElement } {
  const inner = text.cloneNode() as HTMLElement
  inner.removeAttribute('contenteditable')
  inner.style.minHeight = '0'
  let frame = inner
  for (let box = text; box !== paper;) {
    box = box.parentElement!
    const copy = box.cloneNode() as HTMLElement
    copy.append(frame)
    frame = copy
  }
  Object.assign(frame.style, { width: `${paper.offsetWidth}px`, minHeight: '0', paddingBottom: '0', boxShadow: 'none' })
  return { frame, inner }
}

const loading = 'img, video'
/** For a picture that never came. */
const unknownSize = { width: 240, height: 120 }

/** A copy in its form for paper that keeps the size of what loads by itself and loads none of it anew. */
function copyBlock(block: Element): Element {
  // The block itself may be a picture.
  const box = document.createElement('div')
  box.append(block.cloneNode(true))
  const originals = [block as HTMLElement, ...block.querySelectorAll<HTMLElement>(loading)].filter((element) => element.matches(loading))
  box.querySelectorAll<HTMLElement>(loading).forEach((element, index) => {
    const original = originals[index]!
    const still = element instanceof HTMLImageElement ? element : stillOf(original)
    const isUnknown = original instanceof HTMLImageElement && !original.naturalWidth
    const width = isUnknown ? Math.max(original.offsetWidth, unknownSize.width) : original.offsetWidth
    const height = isUnknown ? Math.max(original.offsetHeight, unknownSize.height) : original.offsetHeight
    Object.assign(still.style, { width: `${width}px`, height: `${height}px` })
    if (still !== element) element.replaceWith(still)
  })
  const copy = box.firstElementChild!
  copy.querySelectorAll('.on-screen, .card-bar, .ProseMirror-gapcursor').forEach((element) => element.remove())
  for (const mark of ['on-paper', 'ProseMirror-selectednode', 'selectedCell']) {
    for (const element of [copy, ...copy.querySelectorAll(`.${mark}`)]) element.classList.remove(mark)
  }
  return copy
}

function stillOf(original: HTMLElement): HTMLElement {
  if (original instanceof HTMLVideoElement && original.poster) {
    return Object.assign(new Image(), { src: original.poster, className: original.className })
  }
  const box = document.createElement('div')
  box.style.background = '#eef1f5'
  return box
}
