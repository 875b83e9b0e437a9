import { FocusPlace, isFocusNowhere } from './FocusPlace'

export { FocusPlace, isFocusNowhere }

/** How long a control may rest before the one beside it gets the focus. */
const patienceMs = 10_000

const changes: MutationObserverInit = { subtree: true, childList: true, attributeFilter: ['disabled', 'inert', 'hidden', 'style'] }

/** Where the keyboard has led. Undefined for fingers and mice, which need no focus. */
let place: FocusPlace | undefined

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
      lostAt = 0
      return
    }
    lostAt ||= Date.now()
    if (place.isResting && Date.now() - lostAt < patienceMs) timer = setTimeout(check, 100)
    else returnFocus(place)
  }

  function remember({ key, isComposing }: KeyboardEvent): void {
    // Letters change no screen.
    const isLetter = isComposing || (key.length === 1 && key !== ' ')
    if (isLetter && place?.control === document.activeElement) return
    if (!place) observer.observe(document.body, changes)
    place = FocusPlace.current() ?? place
  }

  function forget(): void {
    place = undefined
    observer.disconnect()
  }

  window.addEventListener('keydown', remember, true)
  window.addEventListener('keyup', remember, true)
  window.addEventListener('pointerdown', forget, true)
}
