export interface Topic { text: string; children: Topic[] }
interface Box { text: string; x: number; y: number; width: number; level: number }
interface MindMapLayout { boxes: Box[]; lines: string[]; viewBox: string; width: number }

export const topicHeight = 32
const rowHeight = 44
const gap = 36
const padding = 12
const fontSize = 14

/** The topics of a map, the middle one first. The page that draws maps has a form of its own: only names and children are read. */
export function readTopics(data: unknown): Topic | undefined {
  if (typeof data !== 'object' || data === null) return undefined
  const record = data as Record<string, unknown>
  const text = record.topic ?? record.text ?? (record.data as typeof record | undefined)?.text
  if (typeof text !== 'string') return Object.values(record).map(readTopics).find(Boolean)
  const children = Array.isArray(record.children) ? record.children : []
  return { text, children: children.map(readTopics).filter((child) => child !== undefined) }
}

/** Places the branches to the right and the left of the middle, half of them on each side. */
export function layOutMindMap(root: Topic): MindMapLayout {
  const boxes: Box[] = []
  const lines: string[] = []

  /** Places a topic with all below it between `top` and the row that it answers. `x` is the edge towards the middle. */
  function place(topic: Topic, side: 1 | -1, level: number, x: number, top: number, from: { x: number; y: number }): number {
    const width = widthOf(topic.text)
    const bottom = top + heightOf(topic)
    const y = (top + bottom) / 2
    boxes.push({ text: topic.text, x: side > 0 ? x : x - width, y, width, level })
    const middle = (from.x + x) / 2
    lines.push(`M${from.x} ${from.y}C${middle} ${from.y} ${middle} ${y} ${x} ${y}`)
    const outer = x + side * width
    placeAll(topic.children, side, level + 1, outer, top, { x: outer, y })
    return bottom
  }

  function placeAll(topics: Topic[], side: 1 | -1, level: number, edge: number, top: number, from: { x: number; y: number }): void {
    topics.reduce((next, topic) => place(topic, side, level, edge + side * gap, next, from), top)
  }

  const width = widthOf(root.text)
  boxes.push({ text: root.text, x: -width / 2, y: 0, width, level: 0 })
  const half = Math.ceil(root.children.length / 2)
  for (const [side, topics] of [[1, root.children.slice(0, half)], [-1, root.children.slice(half)]] as const) {
    const edge = side * width / 2
    placeAll(topics, side, 1, edge, -sum(topics.map(heightOf)) / 2, { x: edge, y: 0 })
  }
  const left = Math.min(...boxes.map((box) => box.x)) - 2
  const right = Math.max(...boxes.map((box) => box.x + box.width)) + 2
  const top = Math.min(...boxes.map((box) => box.y)) - rowHeight / 2
  const bottom = Math.max(...boxes.map((box) => box.y)) + rowHeight / 2
  return { boxes, lines, width: right - left, viewBox: `${left} ${top} ${right - left} ${bottom - top}` }
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
const heightOf = ({ children }: Topic): number => Math.max(rowHeight, sum(children.map(heightOf)))

/** Chinese signs are as wide as high, others about half as wide. */
const widthOf = (text: string) => 2 * padding + sum([...text].map((sign) => (sign > '\u2e7f' ? fontSize : fontSize * 0.6)))
