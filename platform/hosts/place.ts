import type { Handover } from './types.ts'

/** Puts something onto the whiteboard, in the place of its earlier form if there is one. */
export function place(handovers: Handover[], handover: Handover): void {
  const route = handover.editor?.route
  const earlier = route ? handovers.findIndex((other) => other.editor?.route === route) : -1
  if (earlier < 0) handovers.push(handover)
  else handovers.splice(earlier, 1, handover)
}
