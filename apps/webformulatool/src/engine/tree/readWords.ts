/*
 * Reads text arguments into containers that carry their command in `words`. `readWordsSlot` finds
 * the argument, `readWords` takes a braced run up to its closing brace, and `readWord` takes one
 * token, calling the other two again for nested commands and groups. What stands between dollar
 * signs goes to `readFormula`.
 */
import type { FormulaNode, Operand } from './formulaTree.ts'
import { NodeBuilder } from './NodeBuilder.ts'
import { container, filled, placeholder } from './nodes.ts'
import { commandTable } from './structures.ts'
import type { TokenReader } from './TokenReader.ts'
import { isBlank } from './tokens.ts'

type ReadFormula = () => Operand[]

/** Reads what stands after `\text` or a command like it: words, in which blanks count and "$" holds a formula. */
export function readWordsSlot(tokens: TokenReader, command: string, readFormula: ReadFormula): FormulaNode {
  // Cursor marks before the brace move to the front of the words, so they end up inside the
  // container.
  const operands: Operand[] = tokens.skipToArgument()
  if (tokens.takeIf('{')) operands.push(...readWords(tokens, command, readFormula))
  else if (!tokens.isAtEnd()) operands.push(readWord(tokens, command, readFormula))
  return { ...container(operands), words: command }
}

function readWords(tokens: TokenReader, command: string, readFormula: ReadFormula): Operand[] {
  const operands: Operand[] = []
  tokens.within('}', () => {
    while (!tokens.isAtEnd()) operands.push(readWord(tokens, command, readFormula))
  })
  tokens.takeIf('}')
  return operands
}

function readWord(tokens: TokenReader, command: string, readFormula: ReadFormula): Operand {
  const token = tokens.take()
  if (isBlank(token)) return ' '
  if (commandTable.get(token)?.takes[0] === 'text') {
    // The command is written to the source only; the slot carries it as `words`.
    return new NodeBuilder().text(`${token} `, '').braced(readWordsSlot(tokens, token, readFormula)).build('structure')
  }
  switch (token) {
    case '\\placeholder':
      return placeholder()
    case '{':
      return { ...container(readWords(tokens, command, readFormula)), words: command }
    case '}':
      // Reached only when no open group claims the brace. Escaping it keeps the braces of the
      // written source paired.
      return '\\}'
    case '$': {
      // An empty `$$` gets a placeholder, and a missing second `$` is still written to the source.
      const formula = filled(tokens.within('$', readFormula))
      tokens.takeIf('$')
      return new NodeBuilder().text('$', '{').slot(formula).text('$', '}').build('structure')
    }
    default:
      return token
  }
}
