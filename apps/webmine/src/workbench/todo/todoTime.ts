export interface TodoTime {
  /** "YYYY-MM-DD". */
  date: string
  /** "HH:mm" as it is picked, with seconds as it is stored. */
  time: string
}

export function readTime(stored?: string | null): TodoTime {
  const [date = '', time = ''] = (stored ?? '').split(' ')
  return { date, time }
}

export const isHalf = ({ date, time }: TodoTime): boolean => Boolean(date) !== Boolean(time)

export function writeTime({ date, time }: TodoTime): string {
  if (!date || !time) return ''
  return `${date} ${time.length === 5 ? `${time}:00` : time}`
}
