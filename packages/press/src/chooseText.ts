/**
 * Chooses all that stands in a field that was just pressed. The browser places its cursor only after the click, and a
 * busy page comes to it later still: who types at once finds the text chosen, and who has gone on isn't called back.
 */
export function chooseText(field: HTMLInputElement): void {
  const choose = () => {
    clearTimeout(timer)
    window.removeEventListener('keydown', choose, true)
    // Choosing takes the focus along.
    if (field === document.activeElement) field.select()
  }
  const timer = setTimeout(choose)
  window.addEventListener('keydown', choose, true)
}
