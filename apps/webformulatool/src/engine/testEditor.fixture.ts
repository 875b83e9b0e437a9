/*
 * Runs the parser, position, syntax and control components on a simple drawing, so that tests can
 * press keys, compose text and use the mouse. LineDrawing takes the renderer's place: it parses
 * the LaTeX, computes a box for each node and symbol, and passes tree, mapping and cursor to the
 * syntax component. TestEditor sets up the surroundings, creates the editor in a new container and
 * reads the formula back through the serialization service. Keys and text go to the focused
 * element, so the editor needs the focus before press or compose.
 */
import { ControllerComponent } from './control/ControllerComponent.ts'
import { Component } from './core/Component.ts'
import type { FormulaClass, FormulaObject, FormulaPaper, GroupObject, ObjectTree } from './core/drawing.ts'
import { EditorFactory } from './core/EditorFactory.ts'
import { FormulaEditor } from './core/FormulaEditor.ts'
import type { HostWebService } from './core/HostWebService.ts'
import { registerServices } from './core/registerServices.ts'
import { utils } from './core/utils.ts'
import { PositionComponenet } from './position/PositionComponenet.ts'
import { SyntaxComponent } from './syntax/SyntaxComponent.ts'
import { takeCursorMarks } from './tree/cursorMarks.ts'
import { childrenOf, cursorCharacter, type FormulaNode } from './tree/formulaTree.ts'
import { isNode } from './tree/nodes.ts'
import { Parser } from './tree/Parser.ts'

/**
 * The engine on a drawing without a typesetter: each symbol is 20 wide, and all slots stand in one line, in reading
 * order.
 */
class LineDrawing extends Component {
  private readonly editor: FormulaEditor
  private readonly svg = document.createElementNS('http://www.w3.org/2000/svg', 'svg')
  /**
   * Leads from a node's id to its tree node and its drawing. Each draw starts a new one, so ids of
   * the former formula are not found any more.
   */
  private mapping: ObjectTree['mapping'] = {}
  /**
   * The right edge of what has been drawn so far. drawSymbol and drawGroup push it on, and
   * createElement reads it as the right side of the new box.
   */
  private width = 0

  constructor(editor: FormulaEditor) {
    super()
    this.editor = editor
    editor.getContainer().append(this.svg)
    const container = { node: this.svg as unknown as SVGGElement, getTranslate: () => ({ x: 0, y: 0 }) }
    const paper = { container, zoom: 1, addShape: () => {} } as unknown as FormulaPaper
    // Services that would only change what is seen on a screen are empty functions, so that a
    // request for them still finds a handler.
    registerServices(editor, this, {
      'render.draw': this.draw,
      'render.get.paper': () => paper,
      'render.get.canvas.zoom': () => 1,
      'render.select.group': () => {},
      'render.select.current.cursor': () => {},
      'render.tint.current.cursor': () => {},
      'render.clear.select': () => {},
      'ui.update.canvas.view': () => {},
    })
    editor.registerCommand('render', this, this.draw)
    editor.registerService('ui.canvas.container.event', this, {
      // Handlers sit on the svg itself and are reached by the events that TestEditor.mouse sends
      // to an inner rect, because those bubble.
      on: (type, handler) => utils.addEvent(this.svg, type, handler),
      off: () => {},
      trigger: () => {},
      fire: () => {},
    })
  }

  private draw(latex: string): void {
    const { tree } = this.editor.requestService('parser.parse', latex, true)
    // The marks must leave the tree before it is drawn, or they would be drawn as symbols 20 wide
    // and count as operands.
    const select = takeCursorMarks(tree)
    this.mapping = {}
    this.width = 0
    this.svg.replaceChildren(this.drawGroup(tree).node)
    // The syntax component asks for the root by this fixed key, while drawGroup has entered it
    // under its own id only.
    this.mapping.root = this.mapping[tree.attr!.id]!
    this.editor.requestService('syntax.update.objtree', { parsedTree: tree, mapping: this.mapping, select })
  }

  /**
   * Children are drawn before their parent's element, because only then is the right edge known.
   * In a\frac{1}{2} the a spans 0 to 20, the 1 spans 20 to 40, the 2 spans 40 to 60, and the
   * fraction 20 to 60.
   */
  private drawGroup(tree: FormulaNode): GroupObject {
    const left = this.width
    const operands = childrenOf(tree).map((child) => (isNode(child) ? this.drawGroup(child) : this.drawSymbol(child)))
    // A node without children still takes 20, so that its box has a width the mouse can hit.
    if (operands.length === 0) this.width += 20
    const { id, label: _label, ...marks } = tree.attr!
    const node = this.createElement(left, { id, ...marks })
    // TestEditor.mouse finds the first placeholder by this attribute.
    if (tree.name === 'placeholder') node.setAttribute('data-flag', 'Placeholder')
    node.append(...operands.map((operand) => operand.node))
    const group = { node, operands } as unknown as GroupObject
    this.mapping[id] = { strGroup: tree, objGroup: group }
    return group
  }

  private drawSymbol(symbol: string): FormulaObject {
    const left = this.width
    this.width += 20
    return { node: this.createElement(left, { 'data-symbol': symbol }) } as unknown as FormulaObject
  }

  private createElement(left: number, attributes: Record<string, string>): SVGGElement {
    const right = this.width
    const element = document.createElementNS('http://www.w3.org/2000/svg', 'g')
    for (const [name, value] of Object.entries(attributes)) element.setAttribute(name, value)
    // The mouse meets what is drawn in the element, never the element itself.
    element.append(document.createElementNS('http://www.w3.org/2000/svg', 'rect'))
    // Replaces the browser's measuring with the computed box. All boxes are 20 high from 0, so the
    // clientY of 10 in TestEditor.mouse meets their middle.
    element.getBoundingClientRect = () => new DOMRect(left, 0, right - left, 20)
    return element
  }
}

type Listener = Parameters<HostWebService['on']>[1]

export class TestEditor {
  readonly editor: FormulaEditor
  /**
   * The types of the messages to the host, in the order sent; their data is not kept.
   */
  readonly sent: string[] = []
  /**
   * Holds one listener for each type, so a later registration replaces the earlier one.
   */
  private readonly listeners = new Map<string, Listener>()

  constructor() {
    FormulaEditor.registerSurroundings({
      // LineDrawing never uses the formula class, so a bare constructor is enough.
      loadResources: async () => Object as unknown as FormulaClass,
      createWebService: () => ({
        send: ({ type }) => this.sent.push(type),
        on: (type, listener) => this.listeners.set(type, listener),
      }),
      // Throws the error on, so that a reported failure can reach the test.
      reportFailure: (error) => {
        throw error
      },
    })
    // Surroundings and components are registered on the class, not on an instance, and so before
    // the factory creates the editor.
    FormulaEditor.registerComponents('parser', Parser)
    FormulaEditor.registerComponents('render', LineDrawing)
    FormulaEditor.registerComponents('position', PositionComponenet)
    FormulaEditor.registerComponents('syntax', SyntaxComponent)
    FormulaEditor.registerComponents('control', ControllerComponent)
    const container = document.createElement('div')
    document.body.append(container)
    this.editor = EditorFactory.create(container, { ui: { protocol: 'iframe' } }).editor
  }

  /** An editor that shows a formula, as the page's start leaves it. */
  static async open(latex: string): Promise<TestEditor> {
    const test = new TestEditor()
    // Drawing waits until the editor reports that it is ready.
    await test.isReady()
    test.show(latex)
    test.editor.execCommand('ready')
    return test
  }

  /** Draws a formula with its cursor as `shown` tells it. */
  show(latex: string): void {
    // All three signs become the same character; their number alone tells a caret from a
    // selection.
    this.editor.execCommand('render', latex.replace(/[‸«»]/g, cursorCharacter))
    this.editor.execCommand('focus')
    this.editor.requestService('control.update.input')
  }

  isReady(): Promise<void> {
    return new Promise((resolve) => this.editor.ready(() => resolve()))
  }

  /**
   * A type that nobody listens to is ignored.
   */
  receive(type: string, data: Record<string, unknown> = {}): void {
    this.listeners.get(type)?.(data)
  }

  /** The formula with its cursor: "‸" is the caret, "«" and "»" stand around a selection. */
  get shown(): string {
    const { str } = this.editor.requestService('syntax.serialization')
    // One mark splits the text into two parts and means a caret; two marks make three parts, and
    // the signs are then handed out in order, opening first.
    const marks = str.split(cursorCharacter).length === 2 ? ['‸'] : ['«', '»']
    return str.replaceAll(cursorCharacter, () => marks.shift()!)
  }

  /** Presses a key as the browser does: one that the editor leaves alone types its character. */
  press(key: string, init: KeyboardEventInit = {}): void {
    const box = document.activeElement as HTMLInputElement
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true, ...init })
    // dispatchEvent gives false when a handler prevented the default, and then nothing is typed.
    // Names longer than one character, such as ArrowLeft, never type.
    if (!box.dispatchEvent(event) || key.length > 1) return
    // The box changes before the input event, so that a handler already reads the new value.
    replaceText(box, box.selectionStart!, box.selectionEnd!, key)
    box.dispatchEvent(new InputEvent('input', { data: key, inputType: 'insertText' }))
  }

  /** Types with an input method: each text replaces the one before it, and the last one stays. */
  compose(...texts: string[]): void {
    const box = document.activeElement as HTMLInputElement
    const start = box.selectionStart!
    let end = box.selectionEnd!
    for (const data of texts) {
      box.dispatchEvent(new KeyboardEvent('keydown', { key: 'Process', keyCode: 229 } as KeyboardEventInit))
      replaceText(box, start, end, data)
      // The start stays fixed while the end follows the latest text: composing "a" and then "ab"
      // at 0 replaces 0 to 0, then 0 to 1, and leaves "ab".
      end = start + data.length
      box.dispatchEvent(new InputEvent('input', { data, isComposing: true }))
    }
    box.dispatchEvent(new InputEvent('compositionend', { data: texts[texts.length - 1] }))
  }

  /** Sends a mouse event to a symbol, at a part of its width; "□" is the first placeholder. */
  mouse(type: string, symbol: string, part = 0.7, buttons = 1): void {
    const selector = symbol === '□' ? '[data-flag]' : `[data-symbol="${symbol}"]`
    // Takes the first match in the drawing, so a symbol that occurs twice is met at its first
    // place.
    const element = this.editor.getContainer().querySelector(selector)!
    const { left, width } = element.getBoundingClientRect()
    // For a symbol that spans 40 to 60, a part of 0.7 gives a clientX of 54.
    const position = { clientX: left + part * width, clientY: 10 }
    element.firstElementChild!.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, buttons, ...position }))
  }

  drag(from: string, to: string): void {
    this.mouse('mousedown', from, 0.2)
    // The first move only starts the drag.
    this.mouse('mousemove', to, 0.6)
    this.mouse('mousemove', to, 0.6)
    this.mouse('mouseup', to, 0.6)
  }
}

/**
 * Setting value from a script fires no input event, so callers send one themselves. The caret ends
 * behind the new text: X put over 1 to 2 in abc gives aXc with the caret at 2.
 */
function replaceText(box: HTMLInputElement, start: number, end: number, text: string): void {
  box.value = box.value.slice(0, start) + text + box.value.slice(end)
  box.setSelectionRange(start + text.length, start + text.length)
}
