const units = ['KB', 'MB', 'GB', 'TB']

/** "1.50 KB"; nothing for an empty or unknown size. */
export function fileSizeText(bytes: number | undefined): string {
  if (!bytes) return ''
  if (bytes < 1024) return `${bytes} B`
  let power = 1
  while (power < units.length && bytes >= 1024 ** (power + 1)) power += 1
  return `${(bytes / 1024 ** power).toFixed(2)} ${units[power - 1]}`
}
