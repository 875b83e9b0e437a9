/**
 * The formula as a tree: containers hold what stands side by side, structures hold slots, and every slot is a
 * container. The cursor stands in a container only.
 */

/** Marks the cursor inside LaTeX text and, for the time of a drawing or a serialisation, inside the tree. */
export const cursorCharacter = '\uF155'

export const emptyFormula = '\\placeholder'

export const GROUP_TYPE = {
  /** A container: the cursor stands between its children. */
  GROUP: 'formula-editor-group',
  /** A structure whose operands are slots: the cursor stands inside a slot, never between two. */
  VIRTUAL: 'formula-editor-virtual-group',
} as const

export type GroupType = (typeof GROUP_TYPE)[keyof typeof GROUP_TYPE]

/**
 * | name | operands, in source and reading order |
 * |---|---|
 * | combination | what stands side by side: leaves and nodes (a container) |
 * | placeholder | none |
 * | fraction | numerator, denominator |
 * | radical | index or null, radicand |
 * | superscript | base or null, superscript |
 * | subscript | base or null, subscript |
 * | script | base or null, superscript, subscript |
 * | summation, integration | upper limit, lower limit, body, each may be null |
 * | function | name (text); then, unless it stands alone, superscript, subscript, argument, each may be null |
 * | brackets | left and right bracket (texts), content |
 * | structure | the slots of any other known command: an accent, a font, a binomial … |
 * | table | the cells of a matrix or a system, row by row; a blank cell is null |
 */
export type NodeName =
  | 'combination'
  | 'placeholder'
  | 'fraction'
  | 'radical'
  | 'superscript'
  | 'subscript'
  | 'script'
  | 'summation'
  | 'integration'
  | 'function'
  | 'brackets'
  | 'structure'
  | 'table'

/** The structures whose operands are slots. */
export const VGROUP_LIST: readonly NodeName[] = [
  'radical',
  'fraction',
  'summation',
  'integration',
  'placeholder',
  'script',
  'superscript',
  'subscript',
  'brackets',
  'function',
  'structure',
  'table',
]

/** A symbol as its LaTeX source ("x", "\alpha", "\{"), another node, or an operand that the source leaves out. */
export type Operand = string | FormulaNode | null

/** Carried onto the drawn group: `id` as the element's id, the `data-` members as attributes. */
export interface NodeAttributes {
  id: string
  'data-type'?: GroupType
  'data-root'?: 'true'
  /** On a structure in brackets. */
  'data-brackets'?: string
  /** On the placeholder of the empty formula, which is drawn as a cursor bar. Never shown. */
  label?: string
}

export interface FormulaNode {
  name: NodeName
  operand: Operand[]
  attr?: NodeAttributes
  /**
   * On a structure: its LaTeX around the slots, one text more than there are slots. `["\\frac {", "}{", "}"]` and the
   * slots 1 and 2 make `\frac {1}{2}`.
   */
  source?: readonly string[]
  /** The same for the typesetter. */
  drawn?: readonly string[]
  /** On a container of words: the command that sets them, as `\text`. Blanks count there. */
  words?: string
}

/** A structure's slots in the order of its `source`; null where the source leaves one out. */
export function slotsOf(node: FormulaNode): Operand[] {
  // The texts of a bracket or a function name stand before the slots.
  const fixedCount = { brackets: 2, function: 1 }[node.name as string] ?? 0
  return node.operand.slice(fixedCount)
}

/** What the drawing shows side by side: the symbols and nodes of a container, the slots of a structure. */
export function childrenOf(node: FormulaNode): (string | FormulaNode)[] {
  return slotsOf(node).filter((operand) => operand !== null)
}
