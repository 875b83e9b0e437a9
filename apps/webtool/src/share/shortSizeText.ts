const units = ['B', 'KB', 'MB', 'GB']

/** "1.5KB", as share pages write sizes. */
export function shortSizeText(bytes: number): string {
  const power = Math.min(Math.max(Math.floor(Math.log2(bytes) / 10), 0), units.length - 1)
  return `${(bytes / 1024 ** power).toFixed(1)}${units[power]}`
}
