/** Icons that came with the scripts and that no page has shown yet, as `<symbol>` elements by name. */
const waiting = new Map<string, string>()
const shown = new Set<string>()
let sprite: SVGElement | undefined

/** Keeps icons until they are shown: hundreds in the page would hold up its start. */
export function keepIcons(symbols: Record<string, string>): void {
  for (const [name, symbol] of Object.entries(symbols)) {
    waiting.set(name, symbol)
    if (shown.has(name)) insert(name)
  }
}

/** Puts an icon into the page with its first use, and gives the address for `<use>`. */
export function iconAddress(name: string, prefix = 'icon'): string {
  shown.add(name)
  insert(name)
  return `#${prefix}-${name}`
}

function insert(name: string): void {
  const symbol = waiting.get(name)
  if (!symbol) return
  waiting.delete(name)
  if (!sprite) {
    sprite = document.createElementNS('http://www.w3.org/2000/svg', 'svg')
    sprite.setAttribute('aria-hidden', 'true')
    sprite.style.cssText = 'position:absolute;width:0;height:0'
    document.body.insertBefore(sprite, document.body.lastChild)
  }
  sprite.insertAdjacentHTML('beforeend', symbol)
}
