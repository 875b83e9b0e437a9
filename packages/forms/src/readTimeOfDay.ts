/** A time as people type it, "9:05", "905" or "2130", as "HH:mm:ss". Chinese keyboards write a wide colon. */
export function readTimeOfDay(text: string): string | undefined {
  const [, hours, minutes, seconds = '00'] = /^([01]?\d|2[0-3]):?([0-5]\d)(?::([0-5]\d))?$/.exec(text.normalize('NFKC').trim()) ?? []
  return hours && `${hours.padStart(2, '0')}:${minutes}:${seconds}`
}
