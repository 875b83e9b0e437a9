/** Reads "YYYY-MM-DD HH:mm:ss" as local time and gives epoch milliseconds; null when it isn't one. */
export function parseDateTime(text?: string): number | null {
  if (!text) {
    console.warn('时间格式为空')
    return null
  }
  const time = new Date(text.replace(' ', 'T')).getTime()
  if (!Number.isNaN(time)) return time
  console.warn('无效的时间格式')
  return null
}
