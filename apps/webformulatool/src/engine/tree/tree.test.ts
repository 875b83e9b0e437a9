/*
 * Checks that LaTeX survives the way from text to tree and back, and that the typesetter gets the
 * expected source. The property tests parse a generated formula, put the cursor or a letter at
 * each place of each container, write the tree out and read it again. The tables after them fix
 * the exact spelling for single cases. All of them go through read(), which parses and then
 * completes the tree.
 */
import * as fc from 'fast-check'
import { describe, expect, it } from 'vitest'
import { completeTree } from './completeTree.ts'
import { takeCursorMarks } from './cursorMarks.ts'
import { childrenOf, cursorCharacter, type FormulaNode } from './formulaTree.ts'
import { formula } from './formulas.fixture.ts'
import { parseLatex } from './LatexParser.ts'
import { isNode } from './nodes.ts'
import { serializeLatex } from './serializeLatex.ts'
import { typesetSource } from './typesetSource.ts'

function read(text: string): FormulaNode {
  const tree = parseLatex(text)
  // Counting starts again with every call, so two readings of the same structure get the same ids.
  // The tests rely on this when they compare whole trees and look a container up by its id.
  let number = 0
  completeTree(tree, true, () => `${++number}`)
  return tree
}

/**
 * Lists outer containers before inner ones. Nodes of another kind are passed through, so a
 * combination inside a fraction is found as well.
 */
function containersOf(node: FormulaNode): FormulaNode[] {
  const inner = childrenOf(node).filter(isNode).flatMap(containersOf)
  return node.name === 'combination' ? [node, ...inner] : inner
}

/** The tree's LaTeX with the cursor in a container, and with what is typed there. */
function write(tree: FormulaNode, container: FormulaNode, start: number, end = start, typed = ''): string {
  const { operand } = container
  // A selection lies between two cursor marks, a bare cursor is one mark. With a, b, c and the
  // range 1 to 2 the operands become a, mark, b, mark, c.
  const selected = end > start ? [cursorCharacter, ...operand.slice(start, end)] : []
  const content = typed === '' ? selected : [typed]
  container.operand = [...operand.slice(0, start), ...content, cursorCharacter, ...operand.slice(end)]
  const text = serializeLatex(tree)
  // The tree is changed only while it is written. The callers go on to the next place with the
  // same tree and compare against it.
  container.operand = operand
  return text
}

function everyPlace(text: string, visit: (tree: FormulaNode, container: FormulaNode, offset: number) => void): void {
  const tree = read(text)
  for (const container of containersOf(tree)) {
    // The place after the last operand counts too, so two operands give three places and an empty
    // container gives one.
    for (let offset = 0; offset <= container.operand.length; offset++) visit(tree, container, offset)
  }
}

describe('a formula that was written is read again', () => {
  it('as the same tree with the same cursor, wherever that stands', () => {
    fc.assert(
      fc.property(formula, (text) => {
        everyPlace(text, (tree, container, start) => {
          const { length } = container.operand
          // Tries no selection, one operand and everything up to the end. The set drops equal
          // ends: at the last place only one remains.
          for (const end of new Set([start, Math.min(start + 1, length), length])) {
            const again = read(write(tree, container, start, end))
            // The marks must be taken out before the trees are compared, as the original has none.
            expect(takeCursorMarks(again)).toEqual({ groupId: container.attr!.id, startOffset: start, endOffset: end })
            expect(again).toEqual(tree)
          }
        })
      }),
    )
  })

  it('with a typed letter at the place where it was typed', () => {
    fc.assert(
      fc.property(formula, (text) => {
        everyPlace(text, (tree, container, offset) => {
          const again = read(write(tree, container, offset, offset, 'q'))
          const record = takeCursorMarks(again)
          const typedIn = containersOf(again).find(({ attr }) => attr!.id === container.attr!.id)!
          // The cursor stands behind the new letter, so typing at offset 0 leaves it at 1.
          expect(record).toEqual({ groupId: container.attr!.id, startOffset: offset + 1, endOffset: offset + 1 })
          expect(typedIn.operand[offset]).toBe('q')
          expect(typedIn.operand).toHaveLength(container.operand.length + 1)
        })
      }),
    )
  })

  it('also when it was half-typed', () => {
    const pieces = String.raw`{ } [ ] ( ^ _ & $ \ ' x 1 \\ \frac \sqrt \left \right \begin \end \begin{cases} \end{cases} \text
      \sin \over \rm \operatorname \substack`.split(/\s+/)
    fc.assert(
      fc.property(fc.array(fc.constantFrom(' ', ...pieces)), (typed) => {
        // The pieces need not form valid LaTeX, and the first writing may repair them, as it fills
        // \frac{ with placeholders. So the test compares the first writing with the second, not
        // with what was typed.
        const written = serializeLatex(read(typed.join('')))
        expect(serializeLatex(read(written))).toBe(written)
      }),
      { numRuns: 2000 },
    )
  })
})

// The written form may differ from the typed one: the superscript comes before the subscript, and
// a bare percent sign gets a backslash, since LaTeX would begin a comment there.
it.each([
  ['x^2_1', '{x}^{2}_{1}'],
  ['{^\\placeholder_\\placeholder\\placeholder}', '{{}^{\\placeholder }_{\\placeholder }\\placeholder }'],
  ['\\frac12', '\\frac {1}{2}'],
  ['a\\over b', '\\frac {a}{b}'],
  ['\\sum\\limits_{i=1}^n i^2', '\\sum \\limits ^{n}_{i=1}{i}^{2}'],
  ['\\sin^2x', '\\sin ^{2}x'],
  ['{\\rm{kg}}', '{\\mathrm {kg}}'],
  ['50%', '50\\%'],
  ['\\text{if $x>0$ or so}', '\\text {if $x>0$ or so}'],
  ['\\left\\{\\begin{array}{l}x+y=1\\\\[2pt] x&\\end{array}\\right.', '\\left \\{\\begin{array}{l}x+y=1\\\\[2pt] x&\\end{array}\\right .'],
  ['\\unknown[a]{b}', '\\unknown [a]{b}'],
  ['\\frac{', '\\frac {\\placeholder }{\\placeholder }'],
  ['', '\\placeholder '],
])('takes %s for %s', (text, written) => {
  expect(serializeLatex(read(text))).toBe(written)
})

it.each([
  ['（ｘ）＝５％＋｛√２℃', '( x ) = 5 \\% + \\{ \\sqrt{\\vphantom{b}} 2 \\text{℃}'],
  ['“是”，', '\\text{“} \\text{是} \\text{”} ,'],
])('draws %s, as a Chinese input method types it, with upright signs', (typed, drawn) => {
  expect(typesetSource(read(typed), (latex) => latex)).toBe(drawn)
  // The plain twins are for drawing only; the source keeps the characters that were typed.
  expect(serializeLatex(read(typed))).toBe(typed)
})

it('draws a command that it does not know by its name only', () => {
  // The name becomes text and the content of the braces single symbols, so no \href command is
  // passed on.
  const drawn = typesetSource(read('\\href{javascript:alert(1)}{x}'), (latex) => latex)
  expect(drawn).toBe('\\text{\\\\href} j a v a s c r i p t : a l e r t ( 1 ) x')
})
