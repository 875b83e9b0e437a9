/** A key in one of these fields leads on to the next one, where what is typed takes the place of what stands there. */
export function goToNext(event: KeyboardEvent, fields: Iterable<HTMLElement>): void {
  const steps = [...fields]
  const place = steps.indexOf(event.target as HTMLElement)
  const next = steps[place + 1]
  // Input methods use the key themselves, and so do editors: in a table it leads to the next cell.
  if (place < 0 || !next || event.isComposing || event.defaultPrevented) return
  event.preventDefault()
  next.focus()
  if (next instanceof HTMLInputElement) next.select()
}
