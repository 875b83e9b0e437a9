/** What Word and WPS write in front of an entry: its number or its bullet, and blanks. */
const markerOf = (entry: Element) => entry.querySelector<HTMLElement>('[style*="mso-list:Ignore"],[style*="mso-list: Ignore"]')

/** PowerPoint tells the level of an entry by half inches alone. */
function nameSlideEntries(root: HTMLElement): void {
  for (const marker of root.querySelectorAll('[style*="mso-special-format"]')) {
    const entry = marker.closest('p')
    const style = entry?.getAttribute('style') ?? ''
    const inches = Number(/margin-left:\s*([\d.]+)in/.exec(style)?.[1] ?? 0)
    entry?.setAttribute('style', `${style};mso-list:l0 level${Math.max(1, Math.floor(inches * 2 + 0.5))}`)
    marker.setAttribute('style', 'mso-list:Ignore')
  }
}

/** Their lists are paragraphs that name a level. Makes lists of those with bullets or plain numbers; others keep theirs as text. */
export function readOfficeLists(root: HTMLElement): void {
  nameSlideEntries(root)
  /** The lists that are open, outermost first. */
  let open: { list: HTMLElement; level: number }[] = []
  let last: Element | null = null
  for (const entry of root.querySelectorAll<HTMLElement>('[style*="mso-list"]')) {
    const level = Number(/mso-list:\s*l\d+\s+level(\d)/.exec(entry.getAttribute('style')!)?.[1])
    const marker = markerOf(entry)
    if (!level || !marker) continue
    const sign = marker.textContent.replace(/\s+/g, '')
    const number = /^(\d+)[.．、]?$/.exec(sign)?.[1]
    // Courier's "o" is a round bullet; other letters count.
    const isBullet = !number && /^(o|[^\p{N}\p{L}])?$/u.test(sign)
    if (entry.matches('h1,h2,h3,h4,h5,h6') || (!number && !isBullet)) {
      marker.replaceWith(/\p{Script=Han}|[、）]$/u.test(sign) ? sign : `${sign} `)
      entry.style.textIndent = level > 1 ? `${(level - 1) * 2}em` : ''
      continue
    }
    marker.remove()
    entry.removeAttribute('class')
    entry.style.textIndent = entry.style.marginLeft = ''

    if (entry.previousElementSibling !== last) open = []
    while (open.length && open.at(-1)!.level > level) open.pop()
    const name = number ? 'ol' : 'ul'
    if (open.at(-1)?.level !== level || open.at(-1)!.list.localName !== name) {
      const isNeighbour = open.at(-1)?.level === level
      const list = root.ownerDocument.createElement(name)
      if (Number(number) > 1) list.setAttribute('start', number!)
      if (isNeighbour) open.pop()!.list.after(list)
      else if (open.length) open.at(-1)!.list.lastElementChild!.append(list)
      else {
        if (level > 1) list.dataset.indent = String(level - 1)
        entry.before(list)
      }
      open.push({ list, level })
    }
    const item = root.ownerDocument.createElement('li')
    open.at(-1)!.list.append(item)
    item.append(entry)
    last = open[0]!.list
  }
}
