import type { Editor } from '@tiptap/core'
import { shallowRef } from 'vue'

export interface OutlineEntry { position: number; level: number; text: string }

/** The headings at the top level of a document, and the one that the reader has reached. */
export function useOutline(editor: Editor, container: () => HTMLElement | null | undefined) {
  const entries = shallowRef<OutlineEntry[]>([])
  const active = shallowRef<OutlineEntry>()

  function refresh(): void {
    const found: OutlineEntry[] = []
    editor.state.doc.forEach((node, position) => {
      if (node.type.name !== 'heading' || !node.content.size) return
      // Rows of blanks, which a heading keeps, would push its end out of the list.
      found.push({ position, level: node.attrs.level as number, text: node.textContent.replace(/\s+/g, ' ') })
    })
    const isSame = found.length === entries.value.length && found.every((entry, index) => {
      const known = entries.value[index]!
      return known.text === entry.text && known.level === entry.level && known.position === entry.position
    })
    if (isSame) return
    entries.value = found
    active.value = found.find(({ text }) => text === active.value?.text) ?? found[0]
  }

  const elementOf = ({ position }: OutlineEntry) => editor.view.nodeDOM(position) as HTMLElement | null

  /** The first heading that isn't above the upper edge. */
  function follow(): void {
    const edge = container()?.getBoundingClientRect().top ?? 0
    active.value = entries.value.find((entry) => (elementOf(entry)?.getBoundingClientRect().top ?? 0) - edge > -35) ?? entries.value.at(-1)
  }

  function show(entry: OutlineEntry): void {
    active.value = entry
    elementOf(entry)?.scrollIntoView({ behavior: 'smooth' })
  }

  return { entries, active, refresh, follow, show }
}
