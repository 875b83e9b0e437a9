/*
 * Hands out one schedule per teacher, created when it is first asked for and the same object from
 * then on. The teacher named in the seed starts with sample events and to-dos, dated relative to
 * that moment; others start empty.
 */
import dayjs from 'dayjs'
import samples from '../seed/schedule.json' with { type: 'json' }
import { worldPart } from '../World.ts'
import { Schedule } from './schedules/Schedule.ts'

/** Calendars and to-dos by teacher. */
class Schedules {
  readonly #schedules = new Map<number, Schedule>()

  of(teacherId: number): Schedule {
    let schedule = this.#schedules.get(teacherId)
    if (!schedule) this.#schedules.set(teacherId, (schedule = teacherId === Number(samples.teacher) ? sampleSchedule() : new Schedule()))
    return schedule
  }
}

/**
 * The time becomes part of the format string, where dayjs leaves digits and colons as they are:
 * `on(1, '08:30')` is tomorrow at 08:30:00.
 */
const on = (inDays: number, time: string) => dayjs().add(inDays, 'day').format(`YYYY-MM-DD ${time}:00`)

/** Lies around the present day, as in the middle of a term. */
function sampleSchedule(): Schedule {
  const schedule = new Schedule()
  for (const { title, inDays, from, to, untilDays = 0, remark = '', repeat = '1', weekdays = [] } of samples.events) {
    schedule.add({
      fields: { title, remark, start: on(inDays, from), end: on(inDays + untilDays, to), accessoryList: [] },
      repetition: { type: repeat, step: 1, days: weekdays, lastDay: dayjs().add(120, 'day').format('YYYY-MM-DD') },
      isTodo: false,
    })
  }
  for (const { title, dueInDays, due, steps = [], doneSteps = 0, isDone = false } of samples.todos) {
    schedule.todos.push({
      id: `todo${schedule.newId()}`,
      root: schedule.newMatter(title, isDone),
      steps: steps.map((name, index) => schedule.newMatter(name, isDone || index < doneSteps)),
      warnTime: '',
      endTime: due ? on(dueInDays ?? 0, due) : '',
      accessoryList: [],
    })
  }
  return schedule
}

export const schedules = worldPart(() => new Schedules())
