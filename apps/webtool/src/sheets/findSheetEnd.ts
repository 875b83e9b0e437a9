/** What isn't cut where it fits on a sheet: the text's blocks, or only the rows of its tables. */
export type WholePieces = 'blocks' | 'rows'

/** The head of a table alone looks lost at the foot of a sheet. */
const leastHeight = 50
/** So does a line alone on either side: paragraphs and entries of up to three lines aren't parted. */
const shortHeight = 90

/** A row that begins above this part of a sheet is cut between its lines: moved as a whole it would leave too much white. */
const lateRow = 0.6

export const isHeading = (block: Element) => block.matches('h1, h2, h3, h4, [data-heading]')

interface Box { top: number; bottom: number }
const crosses = ({ top, bottom }: Box, y: number) => top < y - 0.5 && bottom > y + 0.5

/** Where a sheet ends that a block reaches over: between its rows and lines, and never within a picture that fits on one. */
export function findSheetEnd(block: Element, sheetTop: number, sheetHeight: number, whole: WholePieces): number {
  const boxOf = (element: Element | Range): Box => {
    const { top, bottom } = element.getBoundingClientRect()
    return { top: top - sheetTop, bottom: bottom - sheetTop }
  }
  const blockTop = boxOf(block).top
  const pieces = whole === 'blocks' ? [block] : [...block.querySelectorAll('tr')]
  const latest = whole === 'blocks' ? 0 : sheetHeight * lateRow
  const moved = pieces.map(boxOf).filter((box) => crosses(box, sheetHeight) && box.top > latest && box.bottom - box.top <= sheetHeight)
  let end = Math.min(sheetHeight, ...moved.map(({ top }) => top))

  const lines = linesOf(block).map(({ top, bottom }) => ({ top: top - sheetTop, bottom: bottom - sheetTop }))
    .filter(({ top, bottom }) => top < sheetHeight && bottom > 0 && bottom - top <= sheetHeight)
  for (;;) {
    const cut = lines.filter((line) => crosses(line, end))
    if (!cut.length) break
    end = Math.min(...cut.map(({ top }) => top))
  }

  if (blockTop > 0 && end - blockTop < leastHeight) end = Math.min(end, blockTop)
  return end > 0 ? Math.floor(end) : sheetHeight
}

/** The boxes of a block's lines of text, and of what isn't cut either. */
function linesOf(block: Element): DOMRect[] {
  const texts = document.createTreeWalker(block, NodeFilter.SHOW_TEXT)
  const range = document.createRange()
  const boxes = [...block.querySelectorAll('img, svg, canvas, hr, .plan-card')].map((element) => element.getBoundingClientRect())
  boxes.push(...[block, ...block.querySelectorAll('p, li')].map((element) => element.getBoundingClientRect()).filter(({ height }) => height <= shortHeight))
  while (texts.nextNode()) {
    range.selectNodeContents(texts.currentNode)
    boxes.push(...range.getClientRects())
  }
  return boxes
}
