/*
 * Puts one button per colour into the container and runs 'setFontColor' with that colour when it
 * is clicked. The index in `colors` links the two halves: createSwatch writes it into a class
 * name, and initEvents listens on the container for that same class.
 */
import type { FormulaEditor } from '../engine/index.ts'
import { nameColor } from '../keyboard/keyboardTexts.ts'
import { uiUtils } from './uiUtils.ts'

const prefix = 'formula-editor-color-panel-container'

/** A row of colours for the formula. */
export class ColorPanel {
  constructor(
    private readonly container: HTMLElement,
    private readonly formulaEditor: FormulaEditor,
    private readonly colors: readonly string[],
  ) {
    const row = uiUtils.ele(document, 'div', { className: `${prefix}-color` })
    row.append(...colors.map(createSwatch))
    container.append(row)
    this.initEvents()
  }

  private initEvents(): void {
    this.colors.forEach((color, index) => {
      // Two equal colours still get a listener each, since the selector carries the index and not
      // the colour.
      uiUtils.delegate(this.container, `.${prefix}-color-${index}`, 'click', () => {
        this.formulaEditor.onFormula(() => this.formulaEditor.execCommand('setFontColor', color))
      })
    })
  }
}

function createSwatch(color: string, index: number): HTMLElement {
  const swatch = uiUtils.ele(document, 'button', { className: `${prefix}-color-item ${prefix}-color-${index}` })
  swatch.type = 'button'
  swatch.setAttribute('aria-label', nameColor(color))
  swatch.style.backgroundColor = color
  swatch.style.boxShadow = `0 0 4px ${hexToRgba(color, 0.5)}`
  return swatch
}

/** "#FFA500" → "rgba(255, 165, 0, 0.5)" */
function hexToRgba(color: string, alpha: number): string {
  // Skips the "#" and needs six digits: "#FFA500" is cut into "FF", "A5" and "00", which gives
  // 255, 165 and 0.
  const [red, green, blue] = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16))
  return `rgba(${red}, ${green}, ${blue}, ${alpha})`
}
