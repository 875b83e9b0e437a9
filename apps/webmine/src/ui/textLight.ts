import type { ObjectDirective } from 'vue'

interface LightText {
  /** What to highlight in `text`, whatever its case. */
  hText: string
  text: string
  color: string
}

/** Shows a text with every match of a search in a colour of its own. Both are plain text, never markup. */
export const textLight: ObjectDirective<HTMLElement, LightText | undefined> = { mounted: draw, updated: draw }

function draw(element: HTMLElement, { value }: { value: LightText | undefined }): void {
  if (typeof value !== 'object' || value === null) return
  const { hText, text, color } = value
  element.replaceChildren(...splitAtMatches(text, hText).map((part, index) => {
    if (index % 2 === 0) return part
    const match = document.createElement('span')
    match.style.color = color
    match.textContent = part
    return match
  }))
}

/** Odd entries are the matches. */
function splitAtMatches(text: string, search: string): string[] {
  if (!search) return [text]
  const literal = search.replace(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`)
  return text.split(new RegExp(`(${literal})`, 'gi'))
}
