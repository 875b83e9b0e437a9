import { useI18n } from '../locale/LocaleManager'

/** Each unit with how many of it make one of the next. */
const units = [
  ['secondsAgo', 60],
  ['minutesAgo', 60],
  ['hoursAgo', 24],
  ['daysAgo', 30],
  ['monthsAgo', 12],
  ['yearsAgo', Infinity],
] as const

/** "3 minutes ago". A month has 30 days here, and a year 12 such months. */
export function formatTimeAgo(time: string | number | Date): string {
  // The clock of a board may be behind the server's.
  let count = Math.floor(Math.max(0, Date.now() - new Date(time).getTime()) / 1000)
  for (const [unit, size] of units) {
    if (count < size) return useI18n().t(`common.time.${unit}`, { count })
    count = Math.floor(count / size)
  }
  return ''
}
