/** Pages that are looked at and inserted together. */
export interface PageSpread {
  urlArr: string[]
  checked: boolean
  sortNum: number
}

/** A textbook lies open: two pages belong together, and the last may stand alone. */
export function pairPages(pages: { filePath: string }[]): PageSpread[] {
  return Array.from({ length: Math.ceil(pages.length / 2) }, (_, index) => ({
    urlArr: pages.slice(index * 2, index * 2 + 2).map(({ filePath }) => filePath),
    checked: false,
    sortNum: index,
  }))
}
