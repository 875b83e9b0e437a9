/** LaTeX that shows a command the typesetter doesn't know, by its name. */
export function shownByName(source: string): string {
  return `\\text{${source.replace(/[\\{}$]/g, '\\$&')}}`
}
