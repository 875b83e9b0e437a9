let awaited: string | undefined

/** A card that is inserted empty opens its dialog as soon as it stands in the text. */
export function openWhenInserted(name: string): void {
  awaited = name
}

export function isFresh(name: string): boolean {
  const isAwaited = awaited === name
  if (isAwaited) awaited = undefined
  return isAwaited
}
