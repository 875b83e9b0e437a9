/** Drawings of icons that screens name by set and icon; all on a field of 24 × 24. */
const drawings: Record<string, string> = {
  'material-symbols:add': '<path d="M11 13H5v-2h6V5h2v6h6v2h-6v6h-2z"/>',
  'material-symbols:arrow-drop-down': '<path d="m12 15l-5-5h10z"/>',
}

export function renderIcon(name: string): string | undefined {
  const drawing = drawings[name]
  return drawing && `<svg viewBox="0 0 24 24" width="1em" height="1em" fill="currentColor" aria-hidden="true">${drawing}</svg>`
}
