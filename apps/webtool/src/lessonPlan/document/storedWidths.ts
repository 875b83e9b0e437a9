import type { Node } from '@tiptap/pm/model'

/** How wide the text of a plan is: no table is wider. */
export const textWidth = 700

/** The widths that a table's columns have been given, 0 for those that have none. */
export function storedWidths(table: Node): number[] {
  return (table.firstChild?.children ?? []).flatMap(({ attrs }) =>
    Array.from({ length: attrs.colspan as number }, (_, column) => Number(attrs.colwidth?.[column] ?? 0)))
}
