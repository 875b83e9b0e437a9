/*
 * Builds the nested areas of the editor, puts them at the front of the container and, when asked,
 * enlarges or shrinks them. The sizes come from the stylesheet, so updateSize measures what is
 * laid out and writes the scaled result as inline styles. The container must therefore be in the
 * page by then.
 */
import type { Device } from '../engine/index.ts'
import { uiUtils } from './uiUtils.ts'

const prefix = 'formula-editor-'

function createArea(name: string): HTMLElement {
  return uiUtils.ele(document, 'div', { className: prefix + name })
}

/** The areas of the page, in the theme of the device. */
export class Frame {
  readonly editArea = createArea('edit-area')
  readonly canvasWrapper = createArea('canvas-wrapper')
  readonly canvasContainer = createArea('canvas-container')
  readonly colorPanelWrapper = createArea('color-panel-container')
  readonly scrollbarContainer = createArea('edit-scrollbar')
  readonly keyboardContainer = createArea('edit-keyboard')

  constructor(private readonly container: HTMLElement, device: Device | undefined) {
    // An undefined device gets the 'pc' theme as well.
    container.classList.add(device === 'android' ? 'android' : 'pc')
    this.canvasWrapper.append(this.colorPanelWrapper, this.canvasContainer)
    this.editArea.append(this.canvasWrapper, this.scrollbarContainer)
    container.prepend(this.editArea, this.keyboardContainer)
  }

  /** Scales the sizes of the theme, from the inside out: an outer area takes its size from the inner ones. */
  updateSize(scale: number): void {
    // At 1 no inline size is written, and the stylesheet stays in charge.
    if (scale === 1) return
    scaleSize(this.canvasContainer, scale, ['width', 'height'])
    scaleSize(this.editArea, scale, ['width'])
    scalePadding(this.editArea, scale)
    scaleSize(this.canvasWrapper, scale, ['width', 'height'])
    scalePadding(this.canvasWrapper, scale)
    scaleSize(this.container, scale, ['width', 'height'])
    // A transform changes only how the keyboard is drawn; its layout box keeps the unscaled size.
    this.keyboardContainer.style.transform = `scale(${scale})`
  }
}

function scaleSize(element: HTMLElement, scale: number, sides: ('width' | 'height')[]): void {
  // Both sides are read before either is written, so a new width can't alter the height that gets
  // scaled. At scale 1.25 a width of 878 becomes 1097.5 and is cut to 1097.
  const sizes = { width: element.offsetWidth, height: element.offsetHeight }
  for (const side of sides) element.style[side] = `${Math.floor(sizes[side] * scale)}px`
}

function scalePadding(element: HTMLElement, scale: number): void {
  const style = getComputedStyle(element)
  for (const side of ['paddingTop', 'paddingRight', 'paddingBottom', 'paddingLeft'] as const) {
    element.style[side] = `${Math.floor(Number.parseFloat(style[side]) * scale)}px`
  }
}
