/*
 * Generates random LaTeX with fast-check from three arbitraries that refer to each other. A
 * formula is one to four items joined, an item is a symbol or a structure with its gaps filled,
 * and a slot is one symbol, `{}` or a formula in braces.
 */
import * as fc from 'fast-check'

/**
 * Commands made of letters end in a blank, or a letter joined on behind them would become part of
 * their name.
 */
const symbols = ['a', 'b', 'x', '1', '+', '=', '(', ']', '[', "'", '|', '中', '%', '\\alpha ', '\\{', '\\unknown ']

/** "@" stands for what a command takes, "*" for a whole formula. */
const structures = [
  '\\placeholder ',
  '@',
  '@^@',
  '@_@^@',
  '{^@_@@}',
  '\\frac @@',
  '\\sqrt @',
  '\\sqrt [@]@',
  '\\sum _@^@@',
  '\\int\\limits ^@',
  '\\sin @',
  '\\log _@',
  '\\overline @',
  '\\left(*\\right|',
  '\\text{if $*$ or a b}',
  '\\begin{cases}*&*\\\\&*\\end{cases}',
  '{*\\over *}',
]

/** School LaTeX as the keys make it and as other programs write it. */
export const { formula } = fc.letrec<{ formula: string; item: string; slot: string }>((tie) => {
  const fill = (structure: string) => {
    const gaps = { '@': tie('slot'), '*': tie('formula') }
    // The capturing group keeps the gap signs among the pieces: `\frac @@` splits into `\frac `,
    // `@`, an empty text, `@` and an empty text.
    const pieces = structure.split(/([@*])/).map((piece) => gaps[piece as '@' | '*'] ?? fc.constant(piece))
    return fc.tuple(...pieces).map((texts) => texts.join(''))
  }
  // Symbols must stay the first choice of `oneof`, since fast-check falls back to it at the
  // greatest depth, which ends the nesting.
  return {
    formula: fc.array(tie('item'), { minLength: 1, maxLength: 4, depthIdentifier: 'formula' }).map((items) => items.join('')),
    item: fc.oneof(
      { maxDepth: 4, depthIdentifier: 'formula' },
      { weight: 10, arbitrary: fc.constantFrom(...symbols) },
      ...structures.map((structure) => ({ weight: 1, arbitrary: fill(structure) })),
    ),
    slot: fc.oneof(fc.constantFrom(...symbols, '{}'), fill('{*}')),
  }
})
