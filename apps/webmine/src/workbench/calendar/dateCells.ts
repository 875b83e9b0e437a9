import dayjs, { type Dayjs } from 'dayjs'

export interface DateCell {
  /** "YYYY-MM-DD". */
  date: string
  text: number
  type: 'normal' | 'today' | 'prev-month' | 'next-month'
  isSelected: boolean
  isMarkDot: boolean
}

export type CalendarMode = 'month' | 'week'

/** Weekdays count from 1 for Monday to 7 for Sunday. */
const weekdayOf = (date: Dayjs) => date.day() || 7

/** With Sunday first, a month that begins on a Sunday shows the whole week before. */
function firstOfMonthGrid(shown: Dayjs, firstDay: number): Dayjs {
  const first = shown.startOf('month')
  return first.subtract(weekdayOf(first) + (firstDay > 3 ? 7 - firstDay : -firstDay), 'day')
}

function firstOfWeek(shown: Dayjs, firstDay: number): Dayjs {
  return shown.startOf('day').subtract((weekdayOf(shown) - firstDay + 7) % 7, 'day')
}

/** The first and the last day that a grid shows: five weeks, or the one that holds the shown date. */
export function rangeOf(mode: CalendarMode, shown: Dayjs, firstDay: number): { first: Dayjs; last: Dayjs } {
  const first = mode === 'month' ? firstOfMonthGrid(shown, firstDay) : firstOfWeek(shown, firstDay)
  return { first, last: first.add(mode === 'month' ? 34 : 6, 'day') }
}

interface DateGrid {
  mode: CalendarMode
  shown: Dayjs
  firstDay: number
  selected: string
  today: string
  markDotList: string[]
}

export function buildDateCells({ mode, shown, firstDay, selected, today, markDotList }: DateGrid): DateCell[] {
  const { first, last } = rangeOf(mode, shown, firstDay)
  const marked = new Set(markDotList.map((day) => dayjs(day).format('YYYY-MM-DD')))
  return Array.from({ length: last.diff(first, 'day') + 1 }, (_, index) => {
    const day = first.add(index, 'day')
    const date = day.format('YYYY-MM-DD')
    const type = day.isSame(shown, 'month') ? (date === today ? 'today' : 'normal') : day.isBefore(shown) ? 'prev-month' : 'next-month'
    return { date, text: day.date(), type, isSelected: date === selected, isMarkDot: marked.has(date) }
  })
}
