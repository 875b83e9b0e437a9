import type { TimetableItem } from './timetableApi'

interface ColorPair {
  background: string
  text: string
}

const TimetableColorPairs: ColorPair[] = [
  { background: '#E5F2FF', text: '#1486FA' },
  { background: '#EBFAF7', text: '#1BC8AB' },
  { background: '#FFEBEB', text: '#FF6969' },
  { background: '#FFF7EA', text: '#E5A83B' },
  { background: '#F2E5FF', text: '#B47AF1' },
  { background: '#EAEAFF', text: '#8D8BFF' },
]

export interface Lesson {
  clazzName: string
  subject: string
  color: ColorPair
}

/** A lesson period with what the teacher gives on each day, Monday first. */
export interface LessonPeriod {
  workAndRestQuantum: string
  days: (Lesson | undefined)[]
}

export const weekdays = [1, 2, 3, 4, 5, 6, 7] as const

/** The service lists each class on its own; the teacher sees one week. Of two lessons at one time the later stands. */
export function mergeTimetable(items: TimetableItem[]): LessonPeriod[] {
  const colors = new Map<string, ColorPair>()
  const periods = new Map<string, LessonPeriod>()
  for (const item of items) {
    const { clazzName, workAndRestQuantum } = item
    const color = colors.get(clazzName) ?? TimetableColorPairs[colors.size % TimetableColorPairs.length]!
    colors.set(clazzName, color)
    const period = periods.get(workAndRestQuantum) ?? { workAndRestQuantum, days: weekdays.map(() => undefined) }
    periods.set(workAndRestQuantum, period)
    for (const day of weekdays) {
      const text = item[`week${day}`]
      if (text) period.days[day - 1] = { clazzName, subject: text.split('-')[0]!, color }
    }
  }
  return [...periods.values()]
}
