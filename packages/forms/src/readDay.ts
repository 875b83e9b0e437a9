import dayjs from 'dayjs'

/** A day as people type it, "2027/1/5" or "2027年1月5日", as "YYYY-MM-DD". */
export function readDay(text: string): string | undefined {
  const [, ...parts] = /^(\d{4})\D(\d{1,2})\D(\d{1,2})日?$/.exec(text.normalize('NFKC').trim()) ?? []
  const day = parts.map((part) => part.padStart(2, '0')).join('-')
  return dayjs(day).format('YYYY-MM-DD') === day ? day : undefined
}
