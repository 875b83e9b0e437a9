import type { Category } from './Constant.ts'

export interface KeyboardState {
  /** The category shown. */
  type: Category
  /** Its page, counted from 0. */
  page: number
  totalPage: number
}

/** Begins the classes and ids of everything on the keyboard. */
export const PREFIX = 'formula-editor-ui-'
