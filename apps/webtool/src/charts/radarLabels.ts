interface Place { x: number; y: number }
interface Box extends Place { width: number; height: number }

/** Pixels between a point and its label. */
const gap = 2

/**
 * Lines often run close to each other. So on each axis the largest number stands outside its point, the smallest inside,
 * and those between them beside theirs. `lines` holds the values, by line and axis.
 */
export function layOutRadarLabels(lines: string[][], center: Place) {
  return ({ dataIndex = 0, rect, labelRect }: { dataIndex?: number; rect: Box; labelRect: Box }) => {
    const point = { x: rect.x + rect.width / 2, y: rect.y + rect.height / 2 }
    // The first axis leads upwards, the others follow it to the left.
    const { length } = lines[dataIndex]!
    const turn = Math.atan2(center.x - point.x, center.y - point.y) / (2 * Math.PI)
    const axis = (Math.round(turn * length) + length) % length
    const angle = 2 * Math.PI * (axis / length + turnLabel(lines.map((line) => line[axis]!), dataIndex))
    const [right, down] = [-Math.sin(angle), -Math.cos(angle)]
    const [width, height] = [rect.width + labelRect.width, rect.height + labelRect.height].map((both) => both / 2 + gap)
    const away = Math.min(width! / Math.abs(right), height! / Math.abs(down))
    return { x: point.x + away * right, y: point.y + away * down, align: 'center', verticalAlign: 'middle', hideOverlap: true }
  }
}

/** Where a label stands, seen from its point: outwards at 0, inwards at half a turn. */
function turnLabel(values: string[], index: number): number {
  const order = values.flatMap((value, line) => (value === '' ? [] : { line, value: Number(value) })).toSorted((one, other) => other.value - one.value)
  const rank = order.findIndex(({ line }) => line === index)
  if (rank <= 0) return 0
  if (rank === order.length - 1) return 0.5
  return rank % 2 ? 0.25 : -0.25
}
