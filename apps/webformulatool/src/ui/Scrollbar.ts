import { registerServices, sysconf, type FormulaEditor, type ScrollbarUpdateHandler } from '../engine/index.ts'
import { scrollbar } from './constants.ts'
import { uiUtils } from './uiUtils.ts'

const CLASS_PREFIX = 'formula-editor-ui-'

const { padding, step } = sysconf.scrollbar

/**
 * Scrolls a formula that is wider than the canvas. It only finds out how far and tells the update handler, and brings
 * the cursor into view after each edit.
 */
export class Scrollbar {
  private readonly leftButton = createPart('left-button')
  private readonly rightButton = createPart('right-button')
  private readonly track = createPart('track')
  private readonly thumb = createPart('thumb')
  private readonly thumbBody = createPart('thumb-body')
  private readonly values = {
    /** The thumb's place as if it had no width, up to `trackWidth`. */
    offset: 0,
    /** `offset` as a part of the track. */
    left: 0,
    viewWidth: 0,
    contentWidth: 0,
    trackWidth: 0,
    thumbWidth: 0,
    scrollWidth: 0,
    canvasWidth: 0,
    viewBoxWidth: 0,
  }
  /** The thumb's drawn place. */
  private thumbLocationX = 0
  /** What is hidden on each side of the view. */
  private leftOverflow = 0
  private rightOverflow = 0
  private isExpand = true
  /** While the thumb is dragged: its place with the pointer at 0. */
  private dragStart: number | null = null
  private updateHandler: ScrollbarUpdateHandler = () => {}

  constructor(
    private readonly container: HTMLElement,
    private readonly canvasContainer: HTMLElement,
    private readonly formulaEditor: FormulaEditor,
  ) {
    this.thumb.append(createPart('thumb-left'), createPart('thumb-right'), this.thumbBody)
    this.track.append(this.thumb)
    container.append(this.leftButton, this.rightButton, this.track)
    this.hide()
    registerServices(formulaEditor, this, {
      'ui.show.scrollbar': this.show,
      'ui.hide.scrollbar': this.hide,
      'ui.update.scrollbar': this.update,
      'ui.set.scrollbar.update.handler': (handler) => {
        this.updateHandler = handler
      },
      'ui.relocation.scrollbar': this.relocation,
    })
    this.initEvents()
  }

  private measure(): void {
    const { values } = this
    values.canvasWidth = this.canvasContainer.getBoundingClientRect().width
    values.viewWidth = values.canvasWidth
    values.viewBoxWidth = this.container.offsetWidth
    values.trackWidth = values.viewBoxWidth - this.leftButton.offsetWidth - this.rightButton.offsetWidth
    this.track.style.width = `${values.trackWidth}px`
  }

  private show(): void {
    this.container.style.display = 'block'
  }

  private hide(): void {
    this.container.style.display = 'none'
  }

  private update(contentWidth: number): void {
    const { values } = this
    // Most formulas never need it, and the page need not be laid out for it at its start.
    if (values.trackWidth === 0) this.measure()
    // A canvas that is zoomed out shows more of the formula.
    values.viewWidth = values.canvasWidth / this.formulaEditor.requestService('render.get.canvas.zoom')
    this.isExpand = contentWidth > values.contentWidth
    values.contentWidth = contentWidth
    values.scrollWidth = contentWidth - values.viewWidth
    if (values.viewWidth >= contentWidth) {
      this.hide()
      return
    }
    const { trackWidth } = values
    const width = Math.max(Math.ceil((trackWidth * trackWidth) / contentWidth), scrollbar.thumbMinSize)
    // The track is longer than the view: without some way to go, a thumb could not be dragged.
    values.thumbWidth = Math.min(width, trackWidth - scrollbar.thumbMinSize)
    this.thumb.style.width = `${values.thumbWidth}px`
    this.thumbBody.style.width = `${values.thumbWidth - 10}px`
  }

  /** Every move takes effect here. */
  private updateOffset(offset: number): void {
    const { values } = this
    values.offset = offset
    values.left = offset / values.trackWidth
    this.leftOverflow = values.left * values.scrollWidth
    this.rightOverflow = values.scrollWidth - this.leftOverflow
    this.updateHandler(values.left, offset, values)
  }

  private drawThumb(location: number): void {
    this.thumbLocationX = location
    this.thumb.style.left = `${location}px`
  }

  private setThumbLocation(location: number): void {
    const { trackWidth, thumbWidth } = this.values
    this.updateOffset(Math.floor((location / (trackWidth - thumbWidth)) * trackWidth))
    this.drawThumb(location)
  }

  private setThumbOffset(offset: number): void {
    const { trackWidth, thumbWidth } = this.values
    const place = Math.max(offset, 0)
    this.updateOffset(place)
    this.drawThumb(Math.floor((place / trackWidth) * (trackWidth - thumbWidth)))
  }

  private setThumbOffsetByViewOffset(hiddenWidth: number): void {
    this.setThumbOffset(Math.floor((hiddenWidth / this.values.scrollWidth) * this.values.trackWidth))
  }

  private setThumbByLeftOverflow(hiddenWidth: number): void {
    this.setThumbOffset((hiddenWidth / this.values.scrollWidth) * this.values.trackWidth)
  }

  private initEvents(): void {
    uiUtils.on(this.container, 'mousedown', (event) => event.preventDefault())
    uiUtils.on(this.thumb, 'mousedown', (event) => this.startDrag(event))
    uiUtils.on(document, 'mousemove', (event) => this.drag(event.clientX))
    uiUtils.on(document, 'mouseup', () => {
      this.dragStart = null
    })
    uiUtils.on(this.track, 'mousedown', (event) => this.pressTrack(event.clientX))
    uiUtils.on(this.leftButton, 'mousedown', () => this.scrollBy(-step))
    uiUtils.on(this.rightButton, 'mousedown', () => this.scrollBy(step))
  }

  private startDrag(press: MouseEvent): void {
    // The track would take the press for one beside the thumb.
    press.stopPropagation()
    press.preventDefault()
    this.dragStart = this.thumbLocationX - press.clientX
  }

  private drag(x: number): void {
    if (this.dragStart === null) return
    const end = this.values.trackWidth - this.values.thumbWidth
    this.setThumbLocation(Math.min(Math.max(this.dragStart + x, 0), end))
  }

  /** Moves by one view towards the press. */
  private pressTrack(x: number): void {
    const { offset, trackWidth, viewWidth, scrollWidth } = this.values
    const unit = (viewWidth / scrollWidth) * trackWidth
    const isRight = x - this.track.getBoundingClientRect().left > offset
    this.setThumbOffset(isRight ? Math.min(offset + unit, trackWidth) : Math.max(offset - unit, 0))
  }

  private scrollBy(width: number): void {
    this.setThumbByLeftOverflow(Math.min(Math.max(this.leftOverflow + width, 0), this.values.scrollWidth))
  }

  /** Brings the cursor into view. A view that already shows it keeps what is hidden on its left or right. */
  private relocation(): void {
    const { contentWidth, viewWidth, scrollWidth } = this.values
    const { x } = this.formulaEditor.requestService('control.get.cursor.location')
    // What is hidden now: the thumb's place already stands for more when the formula has grown.
    const viewLeft = this.leftOverflow
    if (x < viewLeft) this.setThumbOffsetByViewOffset(Math.max(x, 0))
    else if (x + padding > viewLeft + viewWidth) {
      this.setThumbOffsetByViewOffset(Math.min(x + padding, contentWidth) - viewWidth)
    } else this.setThumbByLeftOverflow(this.isExpand ? this.leftOverflow : scrollWidth - this.rightOverflow)
  }
}

function createPart(name: string): HTMLElement {
  return uiUtils.ele(document, 'div', { className: CLASS_PREFIX + name })
}
