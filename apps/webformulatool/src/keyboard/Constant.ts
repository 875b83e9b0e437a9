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

/** How many rows a page has, and how far one row of keys is from the next. */
export const pageSizes: Readonly<Record<Device, { rows: number; rowHeight: number }>> = {
  android: { rows: 4, rowHeight: 146 },
  pc: { rows: 5, rowHeight: 63 },
}
