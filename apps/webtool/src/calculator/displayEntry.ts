const longestPlainEntry = 14

export function isLongEntry(entry: string): boolean {
  return entry.length > longestPlainEntry
}

/** The entry as the calculator shows it: grouped by thousands, or in exponential notation when it is long. */
export function displayEntry(entry: string): string {
  if (isLongEntry(entry)) {
    const value = Number(entry)
    if (Number.isFinite(value)) return value.toExponential(8)
  }
  return entry.replace(/\.\d*|\d(?=(?:\d{3})+(?!\d))/g, (found) => (found.startsWith('.') ? found : `${found},`))
}
