import { readDay } from '@teaching/forms/readDay'
import { readTimeOfDay } from '@teaching/forms/readTimeOfDay'
import dayjs from 'dayjs'

/** A moment as teachers type it, "8", "0850", "12-28 9:00" or only a day. What they leave out is taken from a known one. */
export function readMoment(text: string, known: string): string | undefined {
  const [, year, month, date, typedTime = text] = /^(?:(?:(\d{4})[-/年])?(\d\d?)[-/月](\d\d?)日?)?\s*(\S*)$/.exec(text.normalize('NFKC').trim()) ?? []
  const [knownDay, knownTime] = known.split(' ')
  const day = month ? readDay(`${year ?? known.slice(0, 4)}-${month}-${date}`) : knownDay
  const moment = dayjs(`${day} ${typedTime ? readTimeOfDay(typedTime) : knownTime}`)
  if (!moment.isValid()) return undefined
  // In December, "1-5" is in the next year.
  const isToCome = !year && moment.diff(known, 'month') < -6
  return moment.add(Number(isToCome), 'year').format('YYYY-MM-DD HH:mm')
}
