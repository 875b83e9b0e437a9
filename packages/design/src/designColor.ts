/** A colour of the design for what takes no variables: canvases, charts, pictures that leave the page. */
export function designColor(name: 'brand' | 'brand-strong'): string {
  return getComputedStyle(document.documentElement).getPropertyValue(`--${name}`).trim()
}
