/**
 * Creates elements, attaches listeners and passes messages between parts of the page by topic. The
 * `topics` map lives in the module, so publisher and subscriber need only the same topic name, and
 * subscribers run in the order they were added.
 */
type Subscriber = (...args: unknown[]) => void

const topics = new Map<string, Subscriber[]>()

function ele(document: Document, name: 'text', text: string): Text
function ele<Name extends keyof HTMLElementTagNameMap>(document: Document, name: Name, options?: { className?: string }): HTMLElementTagNameMap[Name]
function ele(document: Document, name: string, options: string | { className?: string } = {}): Node {
  // A string as third argument makes a text node, whatever the name says.
  if (typeof options === 'string') return document.createTextNode(options)
  const element = document.createElement(name)
  if (options.className) element.className = options.className
  return element
}

/** Small helpers of the keyboard and the colour panel. Topics are shared by the whole page. */
export const uiUtils = {
  ele,

  on<Type extends keyof HTMLElementEventMap>(target: EventTarget, type: Type, handler: (event: HTMLElementEventMap[Type]) => void): void {
    target.addEventListener(type, handler as EventListener)
  },

  /** Also for elements that come later. The handler gets the element that matches. */
  delegate(target: HTMLElement, selector: string, type: keyof HTMLElementEventMap, handler: (element: HTMLElement) => void): void {
    target.addEventListener(type, (event) => {
      const element = (event.target as Element).closest<HTMLElement>(selector)
      // closest also climbs past `target`, so a match outside it is dropped here.
      if (element && target.contains(element)) handler(element)
    })
  },

  publish(topic: string, ...args: unknown[]): void {
    for (const subscriber of topics.get(topic) ?? []) subscriber(...args)
  },

  subscribe(topic: string, subscriber: Subscriber): void {
    // Builds a new array, so a subscriber added during a publish is first called at the next one.
    topics.set(topic, [...(topics.get(topic) ?? []), subscriber])
  },
}
