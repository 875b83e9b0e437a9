import dayjs, { type Dayjs } from 'dayjs'

/** What a teacher writes down of an event. Times are local, "YYYY-MM-DD HH:mm:ss". */
export interface EventFields {
  title: string
  start: string
  end: string
  remark: string
  accessoryList: unknown[]
}

export interface Repetition {
  /** "1" never, "2" days, "3" weeks, "4" months, "5" years. */
  type: string
  step: number
  /** Weekdays from 1 for Monday, or days of the month. */
  days: number[]
  /** It counts too. */
  lastDay: string
}

export interface Occurrence extends EventFields {
  /** The series and the day that the rule names; it stays when the occurrence is moved. */
  id: string
}

const dayOf = (time: string | Dayjs) => dayjs(time).format('YYYY-MM-DD')
const startOfWeek = (day: Dayjs) => day.subtract((day.day() || 7) - 1, 'day')

/** An event with all its repetitions. */
export class Series {
  /** Occurrences that were changed (or deleted) on their own, by the day that the rule names. */
  readonly changed = new Map<string, EventFields | undefined>()

  constructor(readonly id: string, public fields: EventFields, public repetition: Repetition, public isTodo: boolean) {}

  get repeats(): boolean {
    return this.repetition.type !== '1'
  }

  /** The first one stands on the start day, whatever the rule says. */
  #fallsOn(day: Dayjs): boolean {
    const first = dayjs(this.fields.start).startOf('day')
    const { type, step, days, lastDay } = this.repetition
    if (day.isSame(first, 'day')) return true
    if (!this.repeats || day.isBefore(first) || dayOf(day) > lastDay) return false
    const isDue = (passed: number) => passed % Math.max(1, step) === 0
    switch (type) {
      case '2': return isDue(day.diff(first, 'day'))
      case '3': return days.includes(day.day() || 7) && isDue(startOfWeek(day).diff(startOfWeek(first), 'week'))
      case '4': return days.includes(day.date()) && isDue((day.year() - first.year()) * 12 + day.month() - first.month())
      default: return day.month() === first.month() && day.date() === first.date() && isDue(day.year() - first.year())
    }
  }

  #on(day: string): Occurrence | undefined {
    const id = `${this.id}-${day}`
    const changed = this.changed.get(day)
    if (changed) return { ...changed, id }
    if (this.changed.has(day) || !this.#fallsOn(dayjs(day))) return undefined
    const { start, end } = this.fields
    const shiftDays = dayjs(day).diff(dayjs(start).startOf('day'), 'day')
    const shift = (time: string) => dayjs(time).add(shiftDays, 'day').format('YYYY-MM-DD HH:mm:ss')
    return { ...this.fields, start: shift(start), end: shift(end), id }
  }

  get(day: string): Occurrence | undefined {
    return this.#on(day)
  }

  /** All that touch the days from `first` to `last`. */
  between(first: string, last: string): Occurrence[] {
    const length = dayjs(dayOf(this.fields.end)).diff(dayOf(this.fields.start), 'day')
    const days = new Set(this.changed.keys())
    for (let day = dayjs(first).subtract(length, 'day'); dayOf(day) <= last; day = day.add(1, 'day')) days.add(dayOf(day))
    return [...days].flatMap((day) => this.#on(day) ?? []).filter(({ start, end }) => dayOf(start) <= last && dayOf(end) >= first)
  }

  /** The next one from now on, or the last that was. */
  next(now = dayjs()): Occurrence | undefined {
    const { lastDay } = this.repetition
    const last = this.repeats ? dayjs(lastDay) : dayjs(this.fields.start)
    for (let day = now.startOf('day'); !day.isAfter(last, 'day'); day = day.add(1, 'day')) {
      const found = this.#on(dayOf(day))
      if (found && !dayjs(found.end).isBefore(now)) return found
    }
    return this.#on(dayOf(this.fields.start)) ?? { ...this.fields, id: this.id }
  }

  /** Nothing of it is left from a day on. */
  endBefore(day: string): void {
    this.repetition = { ...this.repetition, lastDay: dayOf(dayjs(day).subtract(1, 'day')) }
    for (const changedDay of this.changed.keys()) if (changedDay >= day) this.changed.delete(changedDay)
  }
}
