const controls = 'a[href], button, input:not([type=hidden]), select, textarea, iframe, [contenteditable=true], [tabindex]:not([tabindex="-1"])'

/** Tab passes by what has a negative index: other keys lead there, or it is for fingers alone. */
const controlsIn = (box: Element, own?: HTMLElement) => [...box.querySelectorAll<HTMLElement>(controls)]
  .filter((control) => control === own || !control.matches('[tabindex="-1"]'))

export const isFocusNowhere = () => !document.activeElement || document.activeElement === document.body

/** A control, and its position among the controls of each box around it. */
export class FocusPlace {
  readonly #boxes: { box: Element; index: number }[] = []
  readonly #form: HTMLFormElement | null
  readonly #dialog: Element | null
  #opener: FocusPlace | undefined

  /** `before` is where the focus was until now. */
  constructor(readonly control: HTMLElement, before?: FocusPlace) {
    this.#form = control.closest('form')
    this.#dialog = control.closest('[role=dialog]')
    if (this.#dialog && before) this.#opener = before.#dialog === this.#dialog ? before.#opener : before
    const all = controlsIn(document.body, control)
    const own = all.indexOf(control)
    if (own < 0) return
    // The boxes grow, and so does what each holds before the control.
    let first = own
    for (let box = control.parentElement; box && box !== this.#dialog?.parentElement; box = box.parentElement) {
      while (first > 0 && box.contains(all[first - 1]!)) first--
      this.#boxes.push({ box, index: own - first })
    }
  }

  static current(before?: FocusPlace): FocusPlace | undefined {
    return isFocusNowhere() ? undefined : new FocusPlace(document.activeElement as HTMLElement, before)
  }

  /** This place, or what has opened its dialog once that is closed: the kit's questions don't give the focus back. */
  get standing(): FocusPlace {
    return this.#dialog && !isShown(this.#dialog) && this.#opener ? this.#opener.standing : this
  }

  /** Whether the control may still come back by itself, as buttons do that rest while their work runs. */
  get isResting(): boolean {
    return this.control.isConnected && isShown(this.control) && !canTakeFocus(this.control)
  }

  /** Focuses the control if it is still there. */
  restore(): boolean {
    const canReturn = canTakeFocus(this.control)
    if (canReturn) this.control.focus({ preventScroll: true })
    return canReturn
  }

  /** Focuses what stands in its place in the innermost box that is left. A form's next step begins at its first field. */
  focusNext(): void {
    for (const { box, index } of this.#boxes) {
      const left = box.isConnected ? controlsIn(box).filter(canTakeFocus) : []
      const next = left.find((control) => control.hasAttribute('autofocus')) ?? left[Math.min(index, left.length - 1)]
      if (!next) continue
      const step = this.#form && !this.#form.isConnected ? next.closest('form') : null
      return (step ? controlsIn(step).find(canTakeFocus)! : next).focus()
    }
  }
}

const isShown = (element: Element) => element.getClientRects().length > 0

function canTakeFocus(element: HTMLElement): boolean {
  return element.isConnected && isShown(element) && !element.matches(':disabled') && !element.closest('[inert]') && getComputedStyle(element).visibility === 'visible'
}
