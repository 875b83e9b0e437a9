/** Offsets count the places between a container's children; start is never after end. */
export interface CursorRecord {
  groupId: string
  startOffset: number
  endOffset: number
}

export interface GroupInfo {
  id: string
  /** The group's element. */
  groupObj: SVGGElement
  /** The elements of its children in reading order. */
  content: SVGGElement[]
}

export interface GroupLocation {
  group: GroupInfo
  index: number
}

/** The formula's LaTeX with its cursor marks, and the span that the hidden input box selects in it. */
export interface MarkedSource {
  str: string
  startOffset: number
  endOffset: number
}
