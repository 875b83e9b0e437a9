export const VIEW_STATE = {
  /** The formula fits the canvas. */
  NO_OVERFLOW: 0,
  /** It is wider. */
  OVERFLOW: 1,
} as const

export const scrollbar = {
  thumbMinSize: 50,
}
