const kept = ['text-align', 'color', 'background-color', 'font-weight', 'font-style', 'text-decoration']
/** What a text looks like anyway, or what a whole document has. */
const plain = /^(general|justify|start|left|black|windowtext|400|normal|none|transparent|white)?$/

/** Office programs name the looks of cells and headings by classes. Writes those that stand out onto the elements. */
export function applyClassStyles(page: Document): void {
  const rules = [...page.querySelectorAll('style')].flatMap((sheet) => [...sheet.textContent.matchAll(/([^{}]+)\{([^{}]*)\}/g)])
  const { style } = page.createElement('i')
  for (const [, selectors = '', declarations = ''] of rules) {
    const names = selectors.split(',').map((selector) => selector.trim()).filter((selector) => /^(h[1-6]|\w*\.[\w-]+)$/.test(selector))
    if (!names.length) continue
    style.cssText = declarations
    const looks = kept.map((name) => [name, style.getPropertyValue(name)] as const).filter(([, value]) => !plain.test(value))
    if (!looks.length) continue
    for (const element of page.body.querySelectorAll<HTMLElement>(names.join())) {
      for (const [name, value] of looks) {
        // Headings are bold by themselves.
        const isOwn = element.style.getPropertyValue(name) || (name === 'font-weight' && /^h\d$/.test(element.localName))
        if (!isOwn) element.style.setProperty(name, value)
      }
    }
  }
}
