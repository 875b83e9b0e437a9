import type { FabricObject, Point, TPointerEvent } from 'fabric'
import type { StrokeCanvas } from './brushSet/convertToImg'
import { toHex } from './colorWheel'
import { library } from './drawingLibrary'
import { Eraser } from './Eraser'
import { eraserCursor } from './eraserCursor'
import { packPictures, unpackPicture } from './packPictures'
import { type ToolKey, tools } from './tools'

const brushes = { Shade: library.ShadedBrush, ink: library.InkBrush, MarkerBrush: library.MarkerBrush }

/** The furthest that two points of the pencil lie apart. */
const pencilStep = 5

/** So many strokes of a page keep their pixels. */
const strokesInPixels = 20

/**
 * The sheet that children draw on. Each finished stroke is one object, which never changes again: a picture, or the
 * way of the eraser.
 */
export class DrawingCanvas extends library.Canvas implements StrokeCanvas {
  /** The finger, pen or mouse that draws the present stroke. */
  #pointer?: TPointerEvent
  strokeCorners?: StrokeCanvas['strokeCorners']

  constructor(element: HTMLCanvasElement, readonly onStep: (strokes: FabricObject[]) => void) {
    super(element, {
      width: window.innerWidth,
      height: window.innerHeight,
      isDrawingMode: true,
      enablePointerEvents: true,
      renderOnAddRemove: false,
      selection: false,
      skipTargetFind: true,
    })
    this.on('image:created', ({ img }) => {
      // Nothing lies above the newest stroke: drawing all the others again would cost a full page its next frames.
      img.render(this.getContext())
      this.#endStep()
    })
    this.on('path:created', ({ path }) => {
      const isStep = !isTap(path)
      if (!isStep) this.remove(path)
      this.renderAll()
      if (isStep) this.#endStep()
    })
    this.upperCanvasEl.addEventListener('pointercancel', () => this.finishStroke())
  }

  show(strokes: FabricObject[]): void {
    strokes.forEach(unpackPicture)
    this.clear()
    this.add(...strokes)
    this.renderAll()
  }

  chooseTool(key: ToolKey, color: string): void {
    this.finishStroke()
    if (key === 'myMarker') {
      this.freeDrawingBrush = new Eraser(this)
      this.setBrushWidth(tools[key].brushOpts.width)
    } else {
      this.freeDrawingBrush = new brushes[key](this, { ...tools[key].brushOpts, color })
      this.freeDrawingCursor = 'crosshair'
    }
    this.setCursor(this.freeDrawingCursor)
  }

  setBrushWidth(width: number): void {
    this.freeDrawingBrush!.width = width
    if (this.freeDrawingBrush instanceof Eraser) this.freeDrawingCursor = eraserCursor(width)
  }

  setBrushColor(color: string): void {
    if (!(this.freeDrawingBrush instanceof Eraser)) this.freeDrawingBrush!.color = color
  }

  /** Ends a stroke that is still being drawn, so that it stays with what it was drawn on. */
  finishStroke(): void {
    if (this._isCurrentlyDrawing && this.#pointer) this._onMouseUpInDrawingMode(this.#pointer)
  }

  /** The colour at a place of the window; black where nothing is drawn. */
  colorAt({ clientX, clientY }: MouseEvent): string {
    const { width, height } = this.lowerCanvasEl
    const box = this.lowerCanvasEl.getBoundingClientRect()
    const [x, y] = [((clientX - box.left) * width) / box.width, ((clientY - box.top) * height) / box.height]
    const [red, green, blue] = this.getContext().getImageData(Math.floor(x), Math.floor(y), 1, 1).data
    return toHex([red!, green!, blue!])
  }

  // One pointer at a time draws: a palm that rests beside the pen does not.
  override _isMainEvent(event: TPointerEvent): boolean {
    return this._isCurrentlyDrawing ? isSamePointer(event, this.#pointer) : super._isMainEvent(event)
  }

  override _onMouseDownInDrawingMode(event: TPointerEvent): void {
    if (this._isCurrentlyDrawing || !super._isMainEvent(event)) return
    this.#pointer = event
    const point = this.getScenePoint(event)
    this.strokeCorners = { min: point, max: point }
    super._onMouseDownInDrawingMode(event)
  }

  override _onMouseMoveInDrawingMode(event: TPointerEvent): void {
    if (!this._isMainEvent(event)) return
    if (this.strokeCorners) {
      const point = this.getScenePoint(event)
      this.strokeCorners = { min: this.strokeCorners.min.min(point), max: this.strokeCorners.max.max(point) }
    }
    if (this._isCurrentlyDrawing && this.freeDrawingBrush instanceof library.ShadedBrush) {
      for (const point of this.#wayTo(event)) this.freeDrawingBrush.onMouseMove(point)
    }
    super._onMouseMoveInDrawingMode(event)
  }

  override _onMouseUpInDrawingMode(event: TPointerEvent): void {
    if (this._isMainEvent(event)) super._onMouseUpInDrawingMode(event)
  }

  /**
   * What the pointer has passed since its last event. The pencil shades between points that lie close together, so a
   * quick hand would leave a line that nobody sees.
   */
  #wayTo(event: TPointerEvent): Point[] {
    const end = this.getScenePoint(event)
    const { clientX, clientY, getCoalescedEvents } = event as PointerEvent
    const seen = getCoalescedEvents?.call(event) ?? []
    const stops = [...seen.slice(0, -1).map((passed) => end.add(new library.Point(passed.clientX - clientX, passed.clientY - clientY))), end]
    let from = (this.freeDrawingBrush as InstanceType<typeof library.ShadedBrush>)._points.at(-1)!
    const way = stops.flatMap((stop) => {
      const start = from
      from = stop
      const steps = Math.ceil(start.distanceFrom(stop) / pencilStep)
      return Array.from({ length: steps }, (_, step) => start.lerp(stop, (step + 1) / steps))
    })
    return way.slice(0, -1)
  }

  #endStep(): void {
    this.onStep(this.getObjects())
    if (this.size() >= strokesInPixels) this.#mergeStrokes()
  }

  /** Goes on with one picture of the whole page, so that the strokes below it can be packed. */
  #mergeStrokes(): void {
    const scale = 1 / this.getRetinaScaling()
    const page = new library.FabricImage(library.util.copyCanvasElement(this.lowerCanvasEl), {
      originX: 'left', originY: 'top', left: 0, top: 0, scaleX: scale, scaleY: scale,
    })
    const merged = this.getObjects()
    this.remove(...merged)
    this.add(page)
    packPictures(merged)
  }
}

function isSamePointer(one: TPointerEvent, other?: TPointerEvent): boolean {
  return (one as PointerEvent).pointerId === (other as PointerEvent | undefined)?.pointerId
}

/** The eraser makes a path even of a touch without a move, a hair's breadth long. */
function isTap(path: FabricObject): boolean {
  return path.width < 1 && path.height < 1
}
