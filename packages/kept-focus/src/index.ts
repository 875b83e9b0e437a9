import { FocusPlace, isFocusNowhere } from './FocusPlace'

export { FocusPlace, isFocusNowhere }

/** How long a control may rest before the one beside it gets the focus. */
const patienceMs = 10_000

const changes: MutationObserverInit = { subtree: true, childList: true, attributeFilter: ['disabled', 'inert', 'hidden', 'style'] }

/** Where the keyboard has led. Undefined for fingers and mice, which need no focus. */
let place: FocusPlace | undefined

let isPageNew = false

/** Another page has come: who is led by keyboard goes on, and is read on, from its beginning. */
export function followPages(router: { afterEach(hook: (to: { path: string }, from: { path: string }) => void): unknown }): void {
  router.afterEach((to, from) => { isPageNew = to.path !== from.path })
}

function focusNewPage(): boolean {
  const start = document.querySelector<HTMLElement>('main') ?? document.querySelector<HTMLElement>('h1')
  if (!start) return false
  isPageNew = false
  if (!start.hasAttribute('tabindex')) start.tabIndex = -1
  start.focus({ preventScroll: true })
  return true
}

/** After a dialog, say: back to where the focus was, or by keyboard to what has taken that place. */
export function returnFocus(to: FocusPlace | undefined): void {
  if (to && !to.restore() && place) to.focusNext()
}

/**
 * Screens replace and remove the control that was pressed: a mode ends, a row is deleted, a form comes. By keyboard
 * the next press would go nowhere. From now on the same control gets the focus when it is back, or else the one that
 * stands in its place. Where the page itself sets the focus, that holds.
 */
export function keepFocus(): void {
  let lostAt = 0
  let timer: ReturnType<typeof setTimeout> | undefined
  const observer = new MutationObserver(() => { timer ??= setTimeout(check, 50) })

  function check(): void {
    timer = undefined
    if (!place || !isFocusNowhere()) {
      isPageNew = false
      lostAt = 0
      return
    }
    if (isPageNew && focusNewPage()) return
    lostAt ||= Date.now()
    place = place.standing
    if (place.isResting && Date.now() - lostAt < patienceMs) timer = setTimeout(check, 100)
    else returnFocus(place)
  }

  function remember({ type, key, isComposing }: KeyboardEvent): void {
    // What this press opens is a new page, not what stood here before.
    if (type === 'keydown') isPageNew = false
    // Letters change no screen.
    const isLetter = isComposing || (key.length === 1 && key !== ' ')
    if (isLetter && place?.control === document.activeElement) return
    if (!place) observer.observe(document.body, changes)
    place = FocusPlace.current(place) ?? place
  }

  function forget(): void {
    place = undefined
    observer.disconnect()
  }

  window.addEventListener('keydown', remember, true)
  window.addEventListener('keyup', remember, true)
  window.addEventListener('pointerdown', forget, true)
}
