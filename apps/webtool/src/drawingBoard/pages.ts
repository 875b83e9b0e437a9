import type { PaintingRecord } from './paintings/catalogue'

/** One page with its steps. A picture never changes once it is drawn, so that all steps share it. */
export interface PageRecord<Picture> {
  /** The step that the page shows; -1 for an empty page. */
  chIndex: number
  /** What was on the page after each step, the oldest first. */
  historyList: Picture[][]
  /** The colouring picture below the drawing. */
  paining?: PaintingRecord
}

export function createPage<Picture>(): PageRecord<Picture> {
  return { chIndex: -1, historyList: [] }
}

export function saveStep<Picture>(page: PageRecord<Picture>, pictures: Picture[]): void {
  page.historyList.push(pictures)
  page.chIndex++
}

/** Goes one step back for good. */
export function undoStep<Picture>(page: PageRecord<Picture>): void {
  if (page.chIndex < 0) return
  page.historyList.pop()
  page.chIndex--
}

export function shownPictures<Picture>(page: PageRecord<Picture>): Picture[] {
  return page.historyList[page.chIndex] ?? []
}
