/*
 * Connects the editor's services and commands to the paper, its placement, the selection tint and
 * the font colour. A formula arrives as LaTeX, is parsed, loses its cursor marks and is drawn. The
 * resulting mapping from ids to drawn groups goes to the syntax service, where the tint later
 * looks up its groups. When glyphs arrive late, the same tree is drawn again without parsing.
 */
import {
  Component,
  registerServices,
  takeCursorMarks,
  type CursorRecord,
  type FormulaEditor,
  type FormulaNode,
  type RenderOptions,
} from '../engine/index.ts'
import { FontColor } from './FontColor.ts'
import type { Paper } from './Paper.ts'
import { Placement } from './Placement.ts'
import { SelectionTint } from './SelectionTint.ts'

const black = '#000000'

/** Owns the paper and all that is drawn on it but the cursor bar. */
export class RenderComponent extends Component {
  private readonly formula: Paper
  private readonly placement: Placement
  private readonly selection: SelectionTint
  private readonly fontColor: FontColor
  /**
   * The tree drawn last, by which a late glyph callback can tell whether its formula is still the
   * one shown.
   */
  private tree: FormulaNode | undefined

  constructor(private readonly formulaEditor: FormulaEditor, private readonly options: RenderOptions) {
    super()
    const FormulaClass = formulaEditor.getFormulaClass() as typeof Paper
    // The paper comes first: the placement moves its view box as soon as it is built, and the
    // services registered below capture these objects.
    this.formula = new FormulaClass(formulaEditor.requestService('ui.get.canvas.container'), options)
    this.placement = new Placement(this.formula)
    this.selection = new SelectionTint(formulaEditor)
    this.fontColor = new FontColor(options.fontcolor || black)
    this.initServices()
    this.initCommands()
  }

  private initServices(): void {
    const { formula, placement, selection, fontColor } = this
    registerServices(this.formulaEditor, this, {
      'render.draw': this.draw,
      'render.get.paper': () => formula,
      'render.get.canvas': () => formula,
      'render.get.content.size': () => formula.container.getRenderBox(),
      'render.relocation': () => placement.relocate(),
      // The drawing stands at the left whether it overflows or not.
      'render.disable.relocation': () => {},
      'render.enable.relocation': () => {},
      'render.set.canvas.offset': (x, y) => placement.moveTo(x, y),
      'render.set.canvas.to.center': () => placement.moveToCenter(),
      'render.clear.canvas.transform': () => placement.clear(),
      'render.revert.canvas.transform': () => placement.revert(),
      'render.select.group': (id) => selection.selectGroup(id),
      'render.select.group.content': ({ id }) => selection.selectGroup(id),
      'render.select.group.all': ({ id }) => selection.selectAll(id),
      'render.select.current.cursor': () => selection.selectRange(),
      'render.tint.current.cursor': () => selection.selectCursorGroup(),
      'render.reselect': () => selection.selectCursorGroup(),
      'render.clear.select': () => selection.clear(),
      'render.set.canvas.zoom': (zoom) => {
        formula.viewPort.zoom = zoom
      },
      'render.get.canvas.zoom': () => formula.viewPort.zoom,
      'render.set.font.color': this.setFontColor,
      'render.get.font.color': () => fontColor.current,
      'render.toggle.font.color': this.toggleFontColor,
    })
  }

  private initCommands(): void {
    this.formulaEditor.registerCommand('render', this, (latex) => {
      this.draw(latex)
      this.formulaEditor.requestService('ui.update.canvas.view')
    })
    this.formulaEditor.registerCommand('getPaper', this, () => this.formula)
    this.formulaEditor.registerCommand('setFontColor', this, this.setFontColor)
    this.formulaEditor.registerCommand('toggleFontColor', this, this.toggleFontColor)
  }

  private draw(latex: string): void {
    const { tree } = this.formulaEditor.requestService('parser.parse', latex, true)
    // The drawing expects a tree without cursor marks, so they are taken out here and travel on as
    // a separate record.
    const select = takeCursorMarks(tree)
    this.drawTree(tree, select)
  }

  private drawTree(tree: FormulaNode, select?: CursorRecord): void {
    this.tree = tree
    // Must come before the drawing: unselecting gives a box back the width it had when its group
    // was made, and the whole formula's box is reused, so done later it would overwrite the new
    // width.
    this.selection.clear()
    const mapping = this.formula.draw(tree, () => this.redraw(tree))
    this.formulaEditor.requestService('syntax.update.objtree', { parsedTree: tree, mapping, select })
    // Newly typeset parts have not been painted yet. Parts that already have the colour are
    // skipped.
    if (this.fontColor.current !== black) this.setFontColor(this.fontColor.current)
  }

  /** Rare glyphs arrive after the drawing that needs them. */
  private redraw(tree: FormulaNode): void {
    // Compares the tree itself, not its LaTeX: every later drawing brings its own tree and its own
    // callback.
    if (this.tree !== tree) return
    // Children with an unchanged source would otherwise be kept, still lacking their glyphs.
    this.formula.clear()
    this.drawTree(tree)
    this.formulaEditor.requestService('ui.update.canvas.view')
    const { container } = this.formulaEditor
    // Reselects only while the focus is inside the editor.
    if (container.contains(document.activeElement)) this.formulaEditor.requestService('control.reselect')
  }

  private setFontColor(color: string): boolean {
    if (typeof color !== 'string' || color === '') return false
    this.fontColor.set(color, this.formula.container.node)
    return true
  }

  /**
   * Steps to the colour after the current one and wraps round: with two colours and the second in
   * use, (1 + 1) % 2 gives the first. A current colour that is not in the list has index -1, so
   * the first is taken as well. Returns false when there is nothing to choose from.
   */
  private toggleFontColor(colors: readonly string[] = this.options.colors): string | false {
    if (!Array.isArray(colors) || colors.length === 0) return false
    const next = colors[(colors.indexOf(this.fontColor.current) + 1) % colors.length]
    this.setFontColor(next)
    return next
  }
}
