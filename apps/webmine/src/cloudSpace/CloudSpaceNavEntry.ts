export interface CloudSpaceNavEntry {
  /** The shown text. */
  name: string
  value: string
  icon?: string
  /** A group that opens and closes. */
  type?: 'collapse'
  children?: CloudSpaceNavEntry[]
  /** Takes the place of a change of page. */
  onClick?: () => void
}

export type Translate = (key: string) => string
