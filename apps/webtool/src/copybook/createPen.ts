export interface Place {
  x: number
  y: number
}

const firstSize = 20
const leastSize = 10
/** Longer strokes get a tapered end, drawn over their newest stamps. */
const longStroke = 100
const taperedStamps = 60
const leastTaperedSize = 5

/** A brush that leaves prints of its tip, broad at first and thinner as the stroke goes on. */
export function createPen(canvas: HTMLCanvasElement) {
  const context = canvas.getContext('2d', { willReadFrequently: true })!
  const tip = drawTip()
  let size = firstSize
  let last: Place | undefined
  /** The prints of the stroke by their corners, and last the point where it began. The newest comes first. */
  let stamps: Place[] = []

  function stamp({ x, y }: Place): void {
    context.drawImage(tip, x, y, size, size)
  }

  function downEvent(event: PointerEvent): void {
    last = getXY(event)
    stamps = [last]
  }

  function moveEvent(event: PointerEvent): void {
    if (!last) return
    const to = getXY(event)
    const from = last
    last = to
    const count = Math.round(distance(from, to) / 2) + 1
    for (let index = 0; index < count; index++) {
      const part = index / count
      const corner = { x: from.x + (to.x - from.x) * part - size / 2, y: from.y + (to.y - from.y) * part - size / 2 }
      stamps.unshift(corner)
      stamp(corner)
      size = Math.max(leastSize, size - 0.2)
    }
  }

  function upEvent(): void {
    if (!last) return
    last = undefined
    size = firstSize
    if (stamps.length > longStroke) taper()
    else if (stamps.length === 1) stamp({ x: stamps[0]!.x - size / 2, y: stamps[0]!.y - size / 2 })
    size = firstSize
    stamps = []
  }

  function taper(): void {
    for (const { x, y } of stamps.slice(0, taperedStamps)) {
      stamp({ x: x - size / 4, y: y - size / 4 })
      size = Math.max(leastTaperedSize, size - 0.3)
    }
  }

  function getXY({ clientX, clientY }: PointerEvent): Place {
    const { left, top } = canvas.getBoundingClientRect()
    return { x: clientX - left, y: clientY - top }
  }

  return {
    downEvent,
    moveEvent,
    upEvent,
    /** Also empties the canvas. */
    init(width: number, height: number): void {
      Object.assign(canvas, { width, height })
    },
    clear: () => context.clearRect(0, 0, canvas.width, canvas.height),
    save: () => context.getImageData(0, 0, canvas.width, canvas.height),
    restore: (writing: ImageData) => context.putImageData(writing, 0, 0),
  }
}

export function distance(one: Place, other: Place): number {
  return Math.hypot(one.x - other.x, one.y - other.y)
}

/** A drop of ink with a soft edge. */
function drawTip(): HTMLCanvasElement {
  const tip = document.createElement('canvas')
  tip.width = 40
  tip.height = 40
  const context = tip.getContext('2d')!
  const ink = context.createRadialGradient(20, 20, 0, 20, 20, 20)
  for (const [place, alpha] of [[0, 1], [0.7, 0.95], [1, 0]] as const) ink.addColorStop(place, `rgba(26,22,20,${alpha})`)
  context.fillStyle = ink
  context.fillRect(0, 0, 40, 40)
  return tip
}
