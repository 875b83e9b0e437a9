/**
 * Keeps one DOM listener per element and event type and runs the handlers from a list behind it.
 * The weak map lets an element's lists go with the element.
 */
type Handler = (this: EventTarget | null, event: Event) => unknown

const handlersOf = new WeakMap<EventTarget, Map<string, Handler[]>>()

export const EventListener = {
  /** Handlers run in the order of their registration; one that gives false stops the rest for that event. */
  addEvent<Type extends keyof HTMLElementEventMap>(
    element: EventTarget,
    type: Type,
    handler: (this: EventTarget | null, event: HTMLElementEventMap[Type]) => unknown,
  ): void {
    const byType = handlersOf.get(element) ?? new Map<string, Handler[]>()
    handlersOf.set(element, byType)
    const known = byType.get(type)
    if (known) {
      known.push(handler as Handler)
      return
    }
    // The listener below closes over this same array, so handlers pushed later run without another
    // addEventListener.
    const handlers = [handler as Handler]
    byType.set(type, handlers)
    element.addEventListener(type, (event) => {
      for (const each of handlers) {
        // The receiver is the event's target, which may be a descendant of the element.
        if (each.call(event.target, event) === false) break
      }
    })
  },

  trigger(element: EventTarget, type: string): void {
    element.dispatchEvent(new Event(type, { bubbles: true, cancelable: true }))
  },
}
