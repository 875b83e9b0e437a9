import type { BaseBrush } from 'fabric'

export interface BrushOptions {
  width?: number
  color?: string
  opacity?: number
}

/** What is missing, 0 or empty comes from the canvas's present brush and its top surface. */
export function takeOptions(brush: BaseBrush & { opacity: number }, options: BrushOptions, opacity?: number): void {
  const present = brush.canvas.freeDrawingBrush
  brush.width = options.width || present?.width || brush.width
  brush.color = options.color || present?.color || brush.color
  brush.opacity = options.opacity || opacity || brush.canvas.contextTop.globalAlpha
}
