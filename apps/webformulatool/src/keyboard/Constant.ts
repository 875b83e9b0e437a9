import type { Device } from '../engine/index.ts'

export const Constant = {
  Type: {
    Common: 'common',
    Algebra: 'algebra',
    Geometry: 'geometry',
    Unit: 'unit',
    Other: 'other',
    Letter: 'letter',
  },
} as const

/** The categories in their order on the keyboard. */
export const categories = [
  Constant.Type.Common,
  Constant.Type.Algebra,
  Constant.Type.Geometry,
  Constant.Type.Letter,
  Constant.Type.Other,
] as const

export type Category = (typeof categories)[number]

export const keysPerRow = 8

export interface PageSize {
  /** The rows of a page. */
  rows: number
  /** The rows that are wholly in view, of which the last may be the next category's. */
  shownRows: number
  /** From one row to the next. */
  rowHeight: number
}

export const pageSizes: Readonly<Record<Device, PageSize>> = {
  android: { rows: 4, shownRows: 4, rowHeight: 146 },
  pc: { rows: 5, shownRows: 6, rowHeight: 63 },
}
