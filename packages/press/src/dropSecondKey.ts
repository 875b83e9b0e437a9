import { doublePressMs } from './doublePress'

const isTextField = (control: Element | null) => Boolean(control?.matches('input:not([type=checkbox]):not([type=radio]), textarea, [contenteditable=true]'))
const hasLines = (control: Element | null) => Boolean(control?.closest('textarea, [contenteditable]'))

/**
 * After a press the focus may be on something else: on the button that confirms a deletion, or on the next row's. Neither
 * the second half of a double press nor a key that is held down is meant for it. On the same control Enter that is held
 * down counts once, too, or a wrong password would go out ten times; only where text has lines, it makes one after the other.
 */
export function dropSecondKey(): void {
  let pressed: { control: Element | null; at: number } | undefined

  window.addEventListener('keydown', (event) => {
    const { key, repeat, timeStamp: at } = event
    const control = document.activeElement
    // Enter may lead through the fields of a form, as fast as somebody likes.
    const isStep = isTextField(control) && isTextField(pressed?.control ?? null) && !repeat
    const isMoved = pressed && pressed.control !== control && !isStep && (repeat || at - pressed.at < doublePressMs)
    const isHeld = repeat && key === 'Enter' && !hasLines(control)
    if (key !== 'Enter' && key !== ' ') pressed = undefined
    else if (isMoved || isHeld) {
      event.preventDefault()
      event.stopImmediatePropagation()
    } else if (!repeat) pressed = { control, at }
  }, true)
  // Whoever points at something or writes is further than that.
  for (const type of ['pointerdown', 'input']) window.addEventListener(type, () => { pressed = undefined }, true)
}
