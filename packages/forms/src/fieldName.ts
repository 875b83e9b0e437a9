import type { ObjectDirective } from 'vue'

function name(box: HTMLElement, { value }: { value: string }): void {
  const field = box.querySelector('input')
  if (field) field.ariaLabel = value
}

/** On the box around a control of the kit that keeps `aria-label` to itself: names the field inside. */
export const vFieldName: ObjectDirective<HTMLElement, string> = { mounted: name, updated: name }
