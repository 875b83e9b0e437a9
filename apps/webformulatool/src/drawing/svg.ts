/**
 * Creates SVG elements and sets attributes on new and existing elements through one shared
 * function.
 */
const namespace = 'http://www.w3.org/2000/svg'

type Attributes = Record<string, string | number>

export function svgElement<Name extends keyof SVGElementTagNameMap>(name: Name, attributes: Attributes = {}): SVGElementTagNameMap[Name] {
  const element = document.createElementNS(namespace, name)
  changeAttributes(element, attributes)
  return element
}

/** Leaves equal values alone: the browser would draw them anew. */
export function changeAttributes(element: Element, attributes: Attributes): void {
  for (const [name, value] of Object.entries(attributes)) {
    // Attributes read back as strings, so the number 20 has to become "20" before the two can
    // match.
    if (element.getAttribute(name) !== String(value)) element.setAttribute(name, String(value))
  }
}
