/** "2026-03-02 08:05:20" in the school's own time, as the back ends write it. */
export function timeText(time: number): string {
  return new Date(time - new Date(time).getTimezoneOffset() * 60_000).toISOString().slice(0, 19).replace('T', ' ')
}
