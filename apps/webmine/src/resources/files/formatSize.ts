const units = ['B', 'KB', 'MB', 'GB', 'TB']

function scale(bytes: number, largest: string): [size: number, unit: string] {
  const power = Math.min(Math.floor(Math.log2(Math.max(bytes, 1)) / 10), units.indexOf(largest))
  return [bytes / 1024 ** power, units[power]!]
}

/** "1.5 KB": up to two decimals. */
export function formatSize(bytes: number | string | undefined): string {
  const [size, unit] = scale(Number(bytes) || 0, 'GB')
  return `${Number(size.toFixed(2))} ${unit}`
}

/** "1.50 KB": for columns of sizes, where an empty file has none. */
export function transformFileSize(bytes: number | string | undefined): string {
  if (!Number(bytes)) return ''
  const [size, unit] = scale(Number(bytes), 'TB')
  return `${unit === 'B' ? size : size.toFixed(2)} ${unit}`
}
