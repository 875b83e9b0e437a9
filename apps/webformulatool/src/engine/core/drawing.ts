/** What the engine and the drawing hand to each other. The drawing is made by the "render" component. */
import type { FormulaNode } from '../tree/formulaTree.ts'
import type { CursorRecord } from './records.ts'
import type { RenderOptions } from './editorOptions.ts'

export interface Point {
  x: number
  y: number
}

export interface RenderBox extends Point {
  width: number
  height: number
}

/** A drawn symbol, slot or structure. */
export interface FormulaObject {
  readonly node: SVGGElement
  /** Its box relative to another object, or in the paper's units. */
  getRenderBox(reference?: FormulaObject): RenderBox
}

/** The drawing of a node that has an id. */
export interface GroupObject extends FormulaObject {
  /** The drawings of `childrenOf(node)`. */
  readonly operands: readonly FormulaObject[]
  select(): void
  selectAll(): void
  unselect(): void
  setBoxWidth(width: number): void
  setBoxTranslate(x: number, y: number): void
}

export interface ObjectTreeEntry {
  strGroup: FormulaNode
  objGroup: GroupObject
}

export interface ObjectTree {
  /** Without cursor marks: the drawing takes them out and reports them in `select`. */
  parsedTree: FormulaNode
  /** Group id → entry, and "root" → the root's entry. */
  mapping: Record<string, ObjectTreeEntry>
  select?: CursorRecord
}

/** The group that holds the whole formula; its origin is the formula's top left corner. */
export interface ContentContainer extends FormulaObject {
  getTranslate(): Point
  setTranslate(x: number, y: number): void
}

export interface FormulaPaper {
  readonly node: SVGSVGElement
  readonly container: ContentContainer
  readonly viewPort: { zoom: number }
  /** Screen pixels per unit inside the content container at canvas zoom 1: font size / 50. */
  readonly zoom: number
  readonly width: number
  readonly height: number
  getViewBox(): RenderBox
  setViewBox(x: number, y: number, width: number, height: number): void
  /** Adds a shape in the coordinates of the content container's inside, which outlives every drawing. */
  addShape(shape: SVGElement): void
  /** Takes the picture as the paper is now; the data URL may come later. */
  toPNG(callback: (dataUrl: string) => void): void
}

export type FormulaClass = new (container: HTMLElement, options: RenderOptions) => FormulaPaper

/** What "get.image.data" hands to its callback. */
export interface FormulaPicture {
  width: number
  height: number
  img: string
}
