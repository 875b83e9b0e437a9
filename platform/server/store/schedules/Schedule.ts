/*
 * Keeps a teacher's event series and to-dos in step with each other. Occurrences aren't stored but
 * worked out by `Series`, so edits and removals first resolve an occurrence's id to its series and
 * day. Whatever adds or edits a series then passes through `#follow`, which creates, renames or
 * drops the to-do tied to it.
 */
import { type EventFields, type Occurrence, type Repetition, Series } from './Series.ts'
import type { Matter, Todo } from './Todo.ts'

export interface EventRecord {
  fields: EventFields
  repetition: Repetition
  isTodo: boolean
}

type Scope = 'this' | 'following' | 'all'

/** The calendar and the to-dos of one teacher. */
export class Schedule {
  readonly series = new Map<string, Series>()
  todos: Todo[] = []
  #lastId = 0

  newId(): number {
    return ++this.#lastId
  }

  between(first: string, last: string): Occurrence[] {
    return [...this.series.values()].flatMap((series) => series.between(first, last))
  }

  /** An occurrence's id names its series and the day that the rule names. */
  find(id: string): { series: Series; day: string; occurrence: Occurrence } | undefined {
    // The day takes the last 10 characters and a hyphen precedes it: "event3-2026-12-25" gives
    // "event3" and "2026-12-25".
    const [seriesId = '', day = ''] = [id.slice(0, -11), id.slice(-10)]
    const series = this.series.get(seriesId)
    const occurrence = series?.get(day)
    return series && occurrence && { series, day, occurrence }
  }

  add({ fields, repetition, isTodo }: EventRecord): Series {
    const series = new Series(`event${this.newId()}`, fields, repetition, isTodo)
    this.series.set(series.id, series)
    this.#follow(series)
    return series
  }

  /** One changed occurrence stays with its series; "this and all following" begin a new one. */
  change(id: string, record: EventRecord, scope: Scope): boolean {
    const found = this.find(id)
    if (!found) return false
    const { series, day } = found
    if (scope === 'this' && series.repeats) {
      // Stored under the rule's day, not the new start, so the id still finds an occurrence that
      // was moved.
      series.changed.set(day, record.fields)
      series.isTodo = record.isTodo
      this.#follow(series)
    } else if (series.repeats) {
      this.remove(id, 'following')
      this.add(record)
    } else {
      Object.assign(series, record)
      this.#follow(series)
    }
    return true
  }

  remove(id: string, scope: Scope): boolean {
    const found = this.find(id)
    if (!found) return false
    const { series, day } = found
    // A series always shows its start day, even past `lastDay`, so cutting it off from there would
    // leave one occurrence behind; it has to be deleted whole.
    const isFirst = day <= series.fields.start.slice(0, 10)
    if (scope === 'all' || !series.repeats || (scope === 'following' && isFirst)) {
      this.series.delete(series.id)
      this.todos = this.todos.filter((todo) => todo.series !== series)
    } else if (scope === 'this') {
      // The key must stay with `undefined` as its value; without it the rule would bring the day
      // back.
      series.changed.set(day, undefined)
    } else {
      series.endBefore(day)
    }
    return true
  }

  newMatter(name: string, isDone = false): Matter {
    return { id: this.newId(), name, isDone }
  }

  /** Each event that is also a to-do has one. */
  #follow(series: Series): void {
    // Compares the object itself, so a series must be edited in place to keep its to-do.
    const known = this.todos.find((todo) => todo.series === series)
    if (!series.isTodo) {
      this.todos = this.todos.filter((todo) => todo !== known)
    } else if (known) {
      known.root.name = series.fields.title
    } else {
      this.todos.unshift({ id: `todo${this.newId()}`, root: this.newMatter(series.fields.title), steps: [], warnTime: '', endTime: '', accessoryList: [], series })
    }
  }
}
