/** Every service and command by which the editor's components reach one another. */
import type { FormulaNode } from '../tree/formulaTree.ts'
import type { FormulaPaper, FormulaPicture, GroupObject, ObjectTree, Point, RenderBox } from './drawing.ts'
import type { CursorRecord, GroupInfo, GroupLocation, MarkedSource } from './records.ts'

/**
 * The two directions between LaTeX text and the formula tree.
 */
interface ParserServices {
  'parser.parse'(text: string, isResetId?: boolean): { tree: FormulaNode }
  'parser.latex.serialization'(tree: FormulaNode): string
}

/**
 * Tree, cursor record and the questions asked of them. The cursor can be set with a whole record
 * or with a group id and two offsets: clearing the formula passes the root's id, 0 and 1, which
 * spans the single placeholder.
 */
interface SyntaxServices {
  'syntax.update.objtree'(tree: ObjectTree): void
  'syntax.get.objtree'(): ObjectTree
  'syntax.get.group.object'(id: string): GroupObject
  'syntax.is.root.node'(id: string): boolean
  'syntax.is.group.node'(id: string): boolean
  'syntax.is.virtual.node'(id: string): boolean
  'syntax.is.placeholder.node'(id: string): boolean
  'syntax.is.select.placeholder'(): boolean
  'syntax.has.root.placeholder'(): boolean
  'syntax.valid.brackets'(id: string): boolean
  'syntax.get.group.content'(id: string): GroupInfo
  'syntax.get.root.group.info'(): GroupInfo
  'syntax.get.root'(): GroupObject
  'syntax.update.record.cursor'(group: string | CursorRecord, startOffset?: number, endOffset?: number): void
  'syntax.update.selection'(group: GroupInfo): MarkedSource
  'syntax.get.record.cursor'(): CursorRecord
  'syntax.has.cursor.info'(): boolean
  'syntax.serialization'(): MarkedSource
  'syntax.cursor.move.left'(): void
  'syntax.cursor.move.right'(): void
  /** True when the tree changed and must be drawn again. */
  'syntax.delete.group'(): boolean
}

/**
 * After the cursor record is changed from outside, the input box must be brought up to date and
 * the selection shown again, as clearing the formula does with "control.update.input" and then
 * "control.reselect".
 */
interface ControlServices {
  'control.update.input'(): void
  'control.insert.string'(latex: string): void
  'control.delete.string'(): void
  'control.press.key'(event: KeyboardEvent): void
  'control.cursor.relocation'(): void
  'control.cursor.hide'(): void
  'control.reselect'(): void
  'control.get.cursor.location'(): Point
  'control.select.all'(): void
}

/**
 * Answers come from the drawn elements, so an element has to lie in the current drawing. A null
 * means that no fitting group was found above it; "position.get.parent.info" has no such answer
 * and needs an element inside a group. "position.get.location.info" gives a place, not a child:
 * with three children and an x just right of the second one's middle it is 2.
 */
interface PositionServices {
  'position.get.group'(element: Element): GroupInfo | null
  'position.get.index'(group: Element, element: Element): number
  'position.get.location.info'(x: number, group: GroupInfo): number
  'position.get.parent.group'(element: Element): GroupInfo | null
  'position.get.wrap'(element: Element): Element | null
  'position.get.area'(element: Element, x: number): boolean
  'position.get.group.info'(element: Element): GroupLocation | null
  'position.get.parent.info'(element: Element): GroupLocation
}

/**
 * Requests throw until the component that registers these is built, which for "render" is after
 * the typesetter has loaded. Drawing starts from LaTeX, not from a tree. Where a result can be
 * false, callers must test for it before using the value as a color.
 */
interface RenderServices {
  'render.draw'(latex: string): void
  'render.get.paper'(): FormulaPaper
  'render.get.canvas'(): FormulaPaper
  'render.get.content.size'(): RenderBox
  'render.relocation'(): void
  'render.disable.relocation'(): void
  'render.enable.relocation'(): void
  'render.set.canvas.offset'(x: number, y?: number): void
  'render.set.canvas.to.center'(): void
  'render.clear.canvas.transform'(): void
  'render.revert.canvas.transform'(): void | false
  'render.select.group'(id: string): void
  'render.select.group.content'(group: GroupInfo): void
  'render.select.group.all'(group: GroupInfo): void
  'render.select.current.cursor'(): void
  'render.tint.current.cursor'(): void
  'render.reselect'(): void
  'render.clear.select'(): void
  'render.set.canvas.zoom'(zoom: number): void
  'render.get.canvas.zoom'(): number
  'render.set.font.color'(color: string): boolean
  'render.get.font.color'(): string
  'render.toggle.font.color'(colors?: readonly string[]): string | false
}

interface PrintServices {
  'print.image'(): void
}

export type ScrollbarUpdateHandler = (
  left: number,
  offset: number,
  values: { contentWidth: number; viewWidth: number },
) => void

/**
 * What the "ui" component registers can be requested as soon as it is built in the editor's
 * constructor, before the typesetter has loaded.
 */
interface UiServices {
  'ui.get.canvas.container'(): HTMLElement
  'ui.update.canvas.view'(): void
  /** Taken whole with `request`. */
  'ui.canvas.container.event'(type: string): void
  'ui.show.scrollbar'(): void
  'ui.hide.scrollbar'(): void
  'ui.update.scrollbar'(contentWidth: number): void
  'ui.set.scrollbar.update.handler'(handler: ScrollbarUpdateHandler): void
  'ui.relocation.scrollbar'(): void
}

/**
 * Names must differ across the groups: the editor keeps one entry per name, so a second
 * registration under the same name replaces the first.
 */
export type Services = ParserServices &
  SyntaxServices &
  ControlServices &
  PositionServices &
  RenderServices &
  PrintServices &
  UiServices

export type ServiceName = keyof Services

/**
 * The order of these operations matters in the object that is registered, because a plain
 * requestService calls its last one with an event type. With "on" or "off" last, that call would
 * reach an operation that isn't meant to take a lone type.
 */
export interface CanvasContainerEvent {
  on<Type extends keyof HTMLElementEventMap>(type: Type, handler: (event: HTMLElementEventMap[Type]) => void): void
  off(): void
  trigger(type: string): void
  fire(type: string): void
}

/** The operations that a service is registered with; `requestService` calls the last one. */
export type ServiceObject<Name extends ServiceName> = Name extends 'ui.canvas.container.event'
  ? CanvasContainerEvent
  : Record<string, Services[Name]>

/**
 * What is run by name with execCommand, which throws for a name not registered yet. Code that may
 * run before a component exists has to look in the editor's commands first, as clearing the
 * formula does for "menu.clearType".
 */
export interface Commands {
  /**
   * Drawing alone doesn't settle the selection: a formula from the host is followed by "focus"
   * with the flag.
   */
  render(latex: string): void
  getPaper(): FormulaPaper
  /**
   * Gives nothing back, while the service "render.set.font.color" returns a boolean.
   */
  setFontColor(color: string): void
  toggleFontColor(colors?: readonly string[]): void
  /** With the flag, the whole formula is selected. */
  focus(selectAll?: boolean): void
  'get.source'(): string
  'content.is.empty'(): boolean
  'get.image.data'(callback: (image: FormulaPicture) => void): void
  /** The first formula is drawn: tells the page's host or frame, then runs the messages that came before. */
  ready(): void
  /** Returns the keyboard to its first category. */
  'menu.clearType'(): void
}

export type CommandName = keyof Commands
