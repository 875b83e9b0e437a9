/**
 * Writes a byte count in the largest unit that fits, up to GB.
 */
const units = ['B', 'KB', 'MB', 'GB']

/** "1.5 KB": up to two decimals. */
export function formatSize(bytes: number | string | undefined): string {
  const size = Number(bytes) || 0
  // For 1536 bytes log2 is about 10.58, a tenth of it floors to 1, and 1536 / 1024 gives "1.5 KB".
  const power = Math.min(Math.floor(Math.log2(Math.max(size, 1)) / 10), units.length - 1)
  return `${Number((size / 1024 ** power).toFixed(2))} ${units[power]}`
}
