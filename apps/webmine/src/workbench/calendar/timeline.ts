/** Where the events of a day stand in a grid of 144 rows, one for ten minutes. */

export interface ScheduleDayItem {
  id: string
  title: string
  start: { date: string; time: string }
  end: { date: string; time: string }
}

export const rowCount = 144
/** Pixels. */
export const rowHeight = 10

export const convertToMinutes = (time: string): number => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  return hours * 60 + minutes
}

/** "HH:mm" of a row. */
export function timeOfRow(row: number): string {
  return `${String(Math.floor(row / 6)).padStart(2, '0')}:${row % 6}0`
}

/** Times count to the nearest row. The last four minutes of a day belong to none. */
function rowOf(time: string): number | undefined {
  const row = Math.floor((convertToMinutes(time) + 4) / 10)
  return row < rowCount ? row : undefined
}

export interface TimelineBox {
  top: number
  height: number
  /** Parts of the width: the first one's place, and how many share it. */
  place: number
  sharers: number
}

function heightOf({ start, end }: ScheduleDayItem): number {
  const from = rowOf(start.time)
  // It is there, and wants to be seen and opened.
  if (from === undefined) return rowHeight
  if (convertToMinutes(end.time) < convertToMinutes(start.time)) return (rowCount - Math.floor(convertToMinutes(start.time) / 10)) * rowHeight
  const to = rowOf(end.time)
  return to === undefined ? (rowCount - from) * rowHeight - 4 : (to - from + 1) * rowHeight
}

/** All that overlap with an event, or with one that does: touching counts. Given and answered by their places in the list. */
function groupOf(list: ScheduleDayItem[], index: number): Set<number> {
  const group = new Set([index])
  for (const member of group) {
    const { start, end } = list[member]!
    list.forEach((other, place) => {
      if (convertToMinutes(other.end.time) >= convertToMinutes(start.time) && convertToMinutes(other.start.time) <= convertToMinutes(end.time)) group.add(place)
    })
  }
  return group
}

export function boxesOf(list: ScheduleDayItem[]): TimelineBox[] {
  return list.map((item, index) => {
    const group = groupOf(list, index)
    const top = 2 + ((rowOf(item.start.time) ?? rowCount - 1) + 1) * rowHeight
    return { top, height: heightOf(item), place: [...group].filter((other) => other < index).length, sharers: group.size }
  })
}
