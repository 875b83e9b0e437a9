/**
 * Draws pen strokes on a canvas and wipes the eraser's way clear. Dots and lines take their
 * thickness from `widthOf`, so both match for the same pen. The eraser joins rounded rectangles
 * along its way into one path, clips to it and clears.
 */
export interface Point { x: number; y: number }
export interface Pen { color?: string; stroke?: number }
export interface EraserShape { width: number; height: number }

export enum DrawingTool {
  /** Lets the pointer through to the page below. */
  Choose = 1,
  Pen = 2,
  Eraser = 3,
}

const eraserCorner = 10
const eraserSteps = 50

export function drawDot(context: CanvasRenderingContext2D, { x, y }: Point, { color, stroke }: Pen): void {
  context.fillStyle = color || 'black'
  context.beginPath()
  // The radius is half the line width: a stroke of 6 gives 3, a missing one 1.
  context.arc(x, y, widthOf(stroke) / 2, 0, 2 * Math.PI)
  context.fill()
}

export function drawLine(context: CanvasRenderingContext2D, from: Point, to: Point, { color, stroke }: Pen): void {
  context.strokeStyle = color || 'black'
  context.lineWidth = widthOf(stroke)
  context.beginPath()
  context.moveTo(from.x, from.y)
  context.lineTo(to.x, to.y)
  context.stroke()
}

/** Lines of one pixel look broken. */
const widthOf = (stroke?: number) => Math.max(2, stroke ?? 2)

/** Clears everything that the eraser passes over on its way. */
export function eraseAlongSegment(context: CanvasRenderingContext2D, from: Point, to: Point, { width, height }: EraserShape): void {
  const path = new Path2D()
  for (let step = 0; step <= eraserSteps; step++) {
    // From x 100 to 200 with a width of 40, step 25 gives 0.5 and a left edge of 130.
    const part = step / eraserSteps
    path.addPath(roundedRectangle(from.x - width / 2 + (to.x - from.x) * part, from.y - height / 2 + (to.y - from.y) * part, width, height))
  }
  context.save()
  // Later drawing would be held to this path, too, if `restore` didn't end the clip.
  context.clip(path)
  // The shape reaches out by half its size from each end, so a margin of the full size covers it.
  context.clearRect(Math.min(from.x, to.x) - width, Math.min(from.y, to.y) - height, Math.abs(to.x - from.x) + 2 * width, Math.abs(to.y - from.y) + 2 * height)
  context.restore()
}

/** Older web views have no `roundRect`. */
function roundedRectangle(x: number, y: number, width: number, height: number): Path2D {
  const [right, bottom, corner] = [x + width, y + height, eraserCorner]
  return new Path2D(`M${x + corner} ${y}H${right - corner}Q${right} ${y} ${right} ${y + corner}V${bottom - corner}Q${right} ${bottom} ${right - corner} ${bottom}H${x + corner}Q${x} ${bottom} ${x} ${bottom - corner}V${y + corner}Q${x} ${y} ${x + corner} ${y}Z`)
}
