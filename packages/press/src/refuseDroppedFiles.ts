import { targetOf } from './targetOf'

/** Where nobody takes it, a dropped file would open: in some hosts in the place of the page, with all that was typed there. */
export function refuseDroppedFiles(): void {
  for (const type of ['dragover', 'drop'] as const) window.addEventListener(type, refuse)
}

function refuse(event: DragEvent): void {
  const { dataTransfer, defaultPrevented } = event
  if (defaultPrevented || !dataTransfer?.types.includes('Files') || targetOf(event)?.matches('[type=file]')) return
  event.preventDefault()
  dataTransfer.dropEffect = 'none'
}
