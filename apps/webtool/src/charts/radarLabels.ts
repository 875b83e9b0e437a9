interface Place { x: number; y: number }
interface Box extends Place { width: number; height: number }

/** Pixels between a point and its label. */
const gap = 2

/**
 * Lines often run close to each other. So on each axis the largest number stands outside its point, the smallest inside,
 * those between them beside theirs, and each a little further on where another one is in the way. `lines` holds the
 * values, by line and axis; `min` stands in the centre.
 */
export function layOutRadarLabels(lines: string[][], center: Place, min = 0) {
  return ({ dataIndex = 0, rect, labelRect }: { dataIndex?: number; rect: Box; labelRect: Box }) => {
    const point = { x: rect.x + rect.width / 2, y: rect.y + rect.height / 2 }
    // The first axis leads upwards, the others follow it to the left.
    const { length } = lines[dataIndex]!
    const turn = Math.atan2(center.x - point.x, center.y - point.y) / (2 * Math.PI)
    const axis = (Math.round(turn * length) + length) % length
    const values = lines.map((line) => line[axis]!)
    const own = values[dataIndex]!
    const numbers = values.flatMap((value, line) => {
      if (value === '' || !Number.isFinite(Number(value))) return []
      const share = (Number(value) - min) / (Number(own) - min) || 0
      const at = { x: center.x + share * (point.x - center.x), y: center.y + share * (point.y - center.y) }
      // Before each number stands the mark of its line.
      const width = labelRect.width * ((value.length + 2) / (own.length + 2)) + rect.width
      return [{ line, value: Number(value), at, width, height: labelRect.height + rect.height }]
    }).toSorted((one, other) => other.value - one.value)

    const taken = new Map<number, Box>()
    // The outermost and the innermost have their places for sure.
    for (const rank of [0, numbers.length - 1, ...numbers.keys()]) {
      const number = numbers[rank]
      if (!number || taken.has(number.line)) continue
      const wanted = rank === 0 ? 0 : rank === numbers.length - 1 ? 0.5 : rank % 2 ? 0.25 : -0.25
      const places = ways.map(([by, further]) => standBeside(number, axis / length + wanted + by, further))
      const isFree = (place: Box) => [...taken.values(), ...numbers.map(({ at }) => ({ ...at, width: 3, height: 3 }))].every((other) => !overlap(place, other))
      taken.set(number.line, places.find(isFree) ?? places[0]!)
    }
    const { x, y } = taken.get(dataIndex) ?? point
    return { x, y, align: 'center', verticalAlign: 'middle', hideOverlap: true }
  }
}

/** Where to look for room: by how much of a turn from the wanted side, and by how many pixels further away. */
const ways = [0, 14, 28].flatMap((further) => [0, 0.125, -0.125, 0.25, -0.25, 0.375, -0.375, 0.5].map((by) => [by, further] as const))

function standBeside({ at, width, height }: { at: Place; width: number; height: number }, turn: number, further: number): Box {
  const [right, down] = [-Math.sin(2 * Math.PI * turn), -Math.cos(2 * Math.PI * turn)]
  const away = Math.min((width / 2 + gap) / Math.abs(right), (height / 2 + gap) / Math.abs(down)) + further
  return { x: at.x + away * right, y: at.y + away * down, width, height }
}

/** Boxes go by their middles. */
function overlap(one: Box, other: Box): boolean {
  return Math.abs(one.x - other.x) < (one.width + other.width) / 2 && Math.abs(one.y - other.y) < (one.height + other.height) / 2
}
