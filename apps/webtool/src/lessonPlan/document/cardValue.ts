/** What a card holds; each card knows its own fields. */
export type CardValue = Record<string, unknown>

const decoded = new Map<string, CardValue>()
const mostKept = 2000

/** The value record of a card's `value` text; a text that doesn't decode gives an empty record. */
export function readValue(text: string | null | undefined): CardValue {
  if (!text) return {}
  const known = decoded.get(text)
  if (known) return known
  let value: CardValue = {}
  try {
    const parsed: unknown = JSON.parse(decodeURIComponent(text.slice('data:'.length)))
    if (typeof parsed === 'object' && parsed !== null) value = parsed as CardValue
  } catch {
    // The card shows empty, and its text stays as it is.
  }
  if (decoded.size > mostKept) decoded.clear()
  decoded.set(text, value)
  return value
}

export function writeValue(value?: CardValue): string {
  return `data:${encodeURIComponent(JSON.stringify(value ?? ''))}`
}

/** The data attributes that a card carries along, without its id and the engine's own. */
export function furtherData(element: Element): Record<string, string> | null {
  const kept = [...element.attributes].filter(({ name }) => /^data-(?!id$|card|pm-)/.test(name))
  return kept.length ? Object.fromEntries(kept.map(({ name, value }) => [name, value])) : null
}
