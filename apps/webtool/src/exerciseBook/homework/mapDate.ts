import dayjs from 'dayjs'

/** The time so many calendar days from now, as homework carries it: "2026-12-24 09:05:00". */
export const mapDate = (days: number): string => dayjs().add(days, 'day').format('YYYY-MM-DD HH:mm:00')
