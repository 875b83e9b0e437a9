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
 * Lays out a text on sheets of some height. Each sheet holds copies of its own blocks only, so the work grows with the
 * length of the text, and what the browser skips on the page while it is out of sight is there on paper.
 *
 * A block, row or entry that begins below the part `lateStart` of a sheet moves to the next one instead of being cut
 * through. A block marked `data-heading` goes along with the one below it.
 */
export function* layOutSheets({ paper, text }: PrintedText, sheetHeight: number, lateStart: number): Generator<Sheet> {
  const blocks = [...text.children]
  const sheet = document.createElement('div')
  Object.assign(sheet.style, { position: 'fixed', top: '0', left: '-10000px', overflow: 'hidden', background: '#fff' })
  sheet.style.setProperty('--out-of-sight', 'visible')
  sheet.inert = true
  paper.parentElement!.append(sheet)
  try {
    let first = 0
    /** How much of the first block stands on the sheet before. */
    let cut = 0
    do {
      const { frame, inner } = copyFrame(paper, text as HTMLElement)
      sheet.replaceChildren(frame)
      sheet.style.height = 'auto'
      let next = first
      const bottom = () => frame.getBoundingClientRect().bottom
      const topOf = (index: number) => inner.children[index - first]!.getBoundingClientRect().top
      const moveUp = () => {
        if (first || cut) frame.style.marginTop = `${-(topOf(first) - sheet.getBoundingClientRect().top + cut)}px`
      }
      while (next < blocks.length && (next === first || bottom() <= sheetHeight)) {
        inner.append(...blocks.slice(next, next + groupSize).map(copyBlock))
        if (next === first) moveUp()
        next = Math.min(next + groupSize, blocks.length)
      }
      let height = Math.min(Math.ceil(bottom()), sheetHeight)
      const isLast = next === blocks.length && bottom() <= sheetHeight
      if (!isLast) {
        let crossing = next - 1
        while (crossing > first && topOf(crossing) > sheetHeight) crossing -= 1
        height = findEdge(inner.children[crossing - first]!, sheetHeight, lateStart)
        while (height <= topOf(crossing) && crossing > first + 1 && blocks[crossing - 1]!.hasAttribute('data-heading')) {
          crossing -= 1
          height = Math.floor(topOf(crossing))
        }
        cut = height - topOf(crossing)
        first = crossing
      }
      sheet.style.height = `${height}px`
      yield { sheet, height, done: isLast ? 1 : first / blocks.length }
      if (isLast) return
    } while (true)
  } finally {
    sheet.remove()
  }
}

/** Where a sheet ends that a block reaches over. */
function findEdge(block: Element, sheetHeight: number, lateStart: number): number {
  const tops = [block, ...block.querySelectorAll('tr, li')]
    .map((element) => element.getBoundingClientRect())
    .filter(({ top, bottom }) => top >= Math.max(1, sheetHeight * lateStart) && top <= sheetHeight && bottom > sheetHeight)
    .map(({ top }) => Math.floor(top))
  return Math.min(sheetHeight, ...tops)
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

/** A copy in its form for paper that keeps the size of what loads by itself and loads none of it anew. */
function copyBlock(block: Element): Element {
  const copy = block.cloneNode(true) as Element
  const originals = block.querySelectorAll<HTMLElement>(loading)
  copy.querySelectorAll<HTMLElement>(loading).forEach((element, index) => {
    const original = originals[index]!
    const still = element instanceof HTMLImageElement ? element : stillOf(original)
    Object.assign(still.style, { width: `${original.offsetWidth}px`, height: `${original.offsetHeight}px` })
    element.replaceWith(still)
  })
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
