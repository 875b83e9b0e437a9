import dayjs from 'dayjs'

const inTwoDigits = (parts: string[], sign: string) => parts.map((part) => part.padStart(2, '0')).join(sign)

/** A time as people type it, "9:05" or "2130", as "HH:mm:ss". Chinese keyboards write a wide colon. */
export function readTime(text: string): string | undefined {
  const [, hours, minutes, seconds = '00'] = /^([01]?\d|2[0-3]):?([0-5]\d)(?::([0-5]\d))?$/.exec(text.normalize('NFKC').trim()) ?? []
  return hours && minutes && inTwoDigits([hours, minutes, seconds], ':')
}

/** A day as people type it, "2027/1/5" or "2027年1月5日", as "YYYY-MM-DD". */
export function readDay(text: string): string | undefined {
  const [, ...parts] = /^(\d{4})\D(\d{1,2})\D(\d{1,2})日?$/.exec(text.normalize('NFKC').trim()) ?? []
  const day = inTwoDigits(parts, '-')
  return dayjs(day).format('YYYY-MM-DD') === day ? day : undefined
}
