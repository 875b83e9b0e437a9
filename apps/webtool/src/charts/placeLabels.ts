/** Where a label begins and ends above its point or below it, in pixels. */
const [near, far] = [6, 22]

export type LabelPlace = 'top' | 'bottom' | 'none'

/**
 * Where the labels of a line chart stand, by line and category: above their points, or below where another point or
 * label is in the way. `lines` holds the values, `height` is that of the whole scale, from `min` to `max`.
 */
export function placeLabels(lines: string[][], [min, max]: [number, number], height: number): LabelPlace[][] {
  const unit = height / (max - min)
  const places = lines.map((line) => line.map((): LabelPlace => 'none'))
  for (let category = 0; category < lines[0]!.length; category++) {
    const points = lines
      .map((line, index) => ({ index, value: line[category]!, at: Number(line[category]) * unit }))
      .filter(({ value, at }, index, all) => value && Number.isFinite(at) && all.findIndex((other) => other.value === value) === index)
      .toSorted((one, other) => other.at - one.at)
    const labels: number[] = []
    /** Whether a label that begins there touches no other one and hides no point. */
    const isFree = (start: number) =>
      labels.every((other) => Math.abs(other - start) >= far - near) && points.every(({ at }) => at <= start - near || at >= start + far - near)
    for (const { index, at } of points) {
      const start = [at + near, at - far].find(isFree)
      if (start === undefined) continue
      places[index]![category] = start > at ? 'top' : 'bottom'
      labels.push(start)
    }
  }
  return places
}
