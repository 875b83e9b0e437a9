/*
 * Assembles the visible editor and keeps the drawing, its zoom and the scrollbar in step with the
 * formula. The colour panel and scrollbar exist from the start, while the keyboard is created only
 * when the host's language is known. After that, work arrives through the registered services:
 * 'ui.update.canvas.view' fits the formula to the canvas, and the scrollbar's update handler turns
 * its position into a canvas offset.
 */
import { Component, keepEarlyTyping, registerServices, utils, type FormulaEditor, type UiOptions } from '../engine/index.ts'
import { KeyboardComponent } from '../keyboard/KeyboardComponent.ts'
import { keyboardLocale } from '../keyboard/keyboardTexts.ts'
import { loadPictures } from '../keyboard/pictures.ts'
import { FormulaEditorLocale } from '../shell/FormulaEditorLocale.ts'
import { askHostLanguage } from '../shell/hostLanguage.ts'
import { showEditor } from '../shell/showEditor.ts'
import { ColorPanel } from './ColorPanel.ts'
import { VIEW_STATE } from './constants.ts'
import { Frame } from './Frame.ts'
import { Scrollbar } from './Scrollbar.ts'
import { touchAsMouse } from './touchAsMouse.ts'

/** The page's visible frame: canvas, colours, scrollbar and keyboard. */
export class UIComponent extends Component {
  private readonly frame: Frame
  private readonly components: { colorPanel?: ColorPanel; scrollbar?: Scrollbar; keyboard?: KeyboardComponent } = {}
  /**
   * Measured at the first view update and then kept. Until then it is undefined, which also tells
   * createKeyboard that no formula has been shown yet.
   */
  private canvasRect: DOMRect | undefined
  /**
   * Matches the scrollbar, which hides itself when it is constructed, so a first formula that fits
   * needs no request.
   */
  private viewState: (typeof VIEW_STATE)[keyof typeof VIEW_STATE] = VIEW_STATE.NO_OVERFLOW

  constructor(private readonly formulaEditor: FormulaEditor, options: UiOptions) {
    super()
    this.frame = new Frame(formulaEditor.getContainer(), options.device)
    this.frame.updateSize(options.scale ?? 1)
    keepEarlyTyping(formulaEditor)
    // Must precede initScrollEvent: the Scrollbar built here registers the service which that
    // method requests.
    this.initComponents()
    this.initServices()
    this.initScrollEvent()
  }

  private initComponents(): void {
    const { colorPanelWrapper, scrollbarContainer, canvasContainer } = this.frame
    const { colors } = this.formulaEditor.getOptions().render
    this.components.colorPanel = new ColorPanel(colorPanelWrapper, this.formulaEditor, colors)
    this.components.scrollbar = new Scrollbar(scrollbarContainer, canvasContainer, this.formulaEditor)
    touchAsMouse(canvasContainer)
    touchAsMouse(scrollbarContainer)
    // Loading starts before the language is asked for, so the two waits overlap; showEditor runs
    // after both.
    const pictures = loadPictures(this.formulaEditor.getOptions().ui.device ?? 'pc')
    askHostLanguage((code) => {
      this.createKeyboard(code)
      void pictures.then(showEditor)
    })
  }

  private createKeyboard(languageCode: string): void {
    window.useil8n = FormulaEditorLocale.getLocaleTexts(languageCode)
    document.documentElement.lang = keyboardLocale(languageCode)
    this.components.keyboard = new KeyboardComponent(this.frame.keyboardContainer, this.formulaEditor)
    // The host may tell its language after the formula has come.
    if (this.canvasRect) this.components.keyboard.showWhetherFilled()
  }

  private initServices(): void {
    const { canvasContainer } = this.frame
    registerServices(this.formulaEditor, this, {
      'ui.get.canvas.container': () => canvasContainer,
      'ui.update.canvas.view': this.updateCanvasView,
    })
    const trigger = (type: string) => utils.trigger(canvasContainer, type)
    this.formulaEditor.registerService('ui.canvas.container.event', this, {
      on: (type, handler) => utils.addEvent(canvasContainer, type, handler),
      off: () => {},
      trigger,
      fire: trigger,
    })
  }

  private initScrollEvent(): void {
    this.formulaEditor.requestService('ui.set.scrollbar.update.handler', (left, _offset, { contentWidth, viewWidth }) => {
      // `left` runs from 0 to 1 and is a share of the hidden width, not of the formula. With a
      // content of 1100, a view of 878 and `left` at 0.5, the offset is 111.
      this.formulaEditor.requestService('render.set.canvas.offset', Math.floor(left * (contentWidth - viewWidth)))
    })
  }

  /** Runs after each change of the formula. Places the drawing, and shows the scrollbar while the formula is wider than the canvas. */
  private updateCanvasView(): void {
    this.components.keyboard?.showWhetherFilled()
    const { container } = this.formulaEditor.requestService('render.get.canvas')
    this.canvasRect ??= this.frame.canvasContainer.getBoundingClientRect()
    const { width, height } = container.getRenderBox()
    // A tall formula shrinks, so that nothing of it is cut off.
    const zoom = Math.min(1, this.canvasRect.height / height)
    // Set before the scrollbar is updated, because its update requests the zoom to work out the
    // view width. A box of 240 in a canvas of 120 gives 0.5; one of 60 stays at 1 and isn't
    // enlarged.
    this.formulaEditor.requestService('render.set.canvas.zoom', zoom)
    // Compares the width as drawn: 1500 at zoom 0.5 takes 750 and fits a canvas of 878. An exact
    // fit is no overflow.
    this.setViewState(width * zoom > this.canvasRect.width ? VIEW_STATE.OVERFLOW : VIEW_STATE.NO_OVERFLOW)
    this.formulaEditor.requestService('render.relocation')
    if (this.viewState === VIEW_STATE.NO_OVERFLOW) return
    // Passes the width without the zoom, since the scrollbar divides the canvas width by the zoom
    // instead. It must run before the relocation, which relies on the new widths.
    this.formulaEditor.requestService('ui.update.scrollbar', width)
    this.formulaEditor.requestService('ui.relocation.scrollbar')
  }

  private setViewState(state: typeof this.viewState): void {
    // Only a change of state sends requests, so typing within a wide formula doesn't show the
    // scrollbar anew each time.
    if (state === this.viewState) return
    this.viewState = state
    const isOverflow = state === VIEW_STATE.OVERFLOW
    this.formulaEditor.requestService(isOverflow ? 'ui.show.scrollbar' : 'ui.hide.scrollbar')
    this.formulaEditor.requestService(isOverflow ? 'render.disable.relocation' : 'render.enable.relocation')
  }
}
