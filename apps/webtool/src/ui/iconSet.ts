/** Drawings of icons that screens name by set and icon; all on a field of 24 × 24. */
const drawings: Record<string, string> = {
  'material-symbols:add': '<path d="M11 13H5v-2h6V5h2v6h6v2h-6v6h-2z"/>',
  'material-symbols:edit': '<path d="M3 17.3V21h3.7L17.8 9.9l-3.7-3.7zM20.7 7a1 1 0 0 0 0-1.4l-2.3-2.3a1 1 0 0 0-1.4 0l-1.8 1.8l3.7 3.7z"/>',
  'material-symbols:save': '<path d="M17 3H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2V7zm-5 16a3 3 0 1 1 0-6a3 3 0 0 1 0 6m3-10H5V5h10z"/>',
  'material-symbols:arrow-drop-down': '<path d="m12 15l-5-5h10z"/>',
}

export function renderIcon(name: string): string | undefined {
  const drawing = drawings[name]
  return drawing && `<svg viewBox="0 0 24 24" width="1em" height="1em" fill="currentColor" aria-hidden="true">${drawing}</svg>`
}
