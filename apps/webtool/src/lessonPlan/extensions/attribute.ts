import type { Attribute } from '@tiptap/core'

/** An attribute that the document keeps and the page doesn't show. */
export function kept<Value>(parse: (element: HTMLElement) => Value): Partial<Attribute> {
  return { default: null, rendered: false, parseHTML: parse }
}

export function parseJson(text: string | null | undefined): unknown {
  try {
    return text ? JSON.parse(text) as unknown : null
  } catch {
    return null
  }
}
