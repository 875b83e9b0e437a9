/** Puts a text in the place of what somebody typed into a field. The kit hears of it as if it were typed. */
export function retype(field: HTMLInputElement, text: string): void {
  if (text === field.value) return
  field.value = text
  field.dispatchEvent(new Event('input', { bubbles: true }))
}
