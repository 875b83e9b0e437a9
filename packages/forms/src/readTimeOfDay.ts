/** A time as people type it, "9:05", "905", "2130" or "8", as "HH:mm:ss". Chinese keyboards write a wide colon. */
export function readTimeOfDay(text: string): string | undefined {
  const [, hours, minutes = '00', seconds = '00'] = /^([01]?\d|2[0-3])(?::?([0-5]\d)(?::([0-5]\d))?)?$/.exec(text.normalize('NFKC').trim()) ?? []
  return hours && `${hours.padStart(2, '0')}:${minutes}:${seconds}`
}
