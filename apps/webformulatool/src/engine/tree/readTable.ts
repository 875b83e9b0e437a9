/*
 * Reads environments and `\substack` into table nodes. Both hand a builder to `readLines`, which
 * adds one slot per cell and puts separators, line breaks and rules into the texts between the
 * slots. The cells come from the caller's `readCell`, which has to stop before `&` and a line
 * break; the closer set by `within` makes `isAtEnd` report those.
 */
import type { FormulaNode, Operand } from './formulaTree.ts'
import { NodeBuilder } from './NodeBuilder.ts'
import { container } from './nodes.ts'
import { environmentTable } from './structures.ts'
import { shownByName } from './shownByName.ts'
import type { TokenReader } from './TokenReader.ts'

type ReadCell = () => Operand[]

/** Reads on after `\begin`, which stays a symbol when it names no environment. */
export function readEnvironment(tokens: TokenReader, readCell: ReadCell): Operand {
  const name = tokens.takeRawGroup()
  if (name === '{}') return '\\begin{}'
  // The raw group includes its braces, which the table's keys lack.
  const row = environmentTable.get(name.slice(1, -1))
  const [open, close] = row?.drawn ?? [
    `${shownByName(`\\begin${name}`)}\\begin{matrix}`,
    `\\end{matrix}${shownByName(`\\end${name}`)}`,
  ]
  const place = tokens.takeMatch(/^\[[tbc]\]/)
  const argument = row?.takes ? tokens.takeRawGroup() : ''
  const columns = row?.takes === 'columns' ? `{${plainColumns(argument)}}` : ''
  const node = new NodeBuilder().text(`\\begin${name}${place}${argument}`, open + columns)
  tokens.within('\\end', () => readLines(node, tokens, readCell, row?.isContinued))
  // Without an `\end` the opening name is used again, so the source is closed in either case.
  const endName = tokens.takeIf('\\end') ? tokens.takeRawGroup() : name
  return node.text(`\\end${endName}`, close).build('table')
}

/** Reads on after `\substack`. */
export function readSubstack(tokens: TokenReader, readCell: ReadCell): FormulaNode {
  const node = new NodeBuilder().text('\\substack {')
  if (tokens.takeIf('{')) {
    tokens.within('lines', () => readLines(node, tokens, readCell))
    tokens.takeIf('}')
  } else {
    node.slot(container([]))
  }
  return node.text('}').build('table')
}

/** Cells may be blank. A line break at the very end opens no further line. */
function readLines(node: NodeBuilder, tokens: TokenReader, readCell: ReadCell, isContinued = false): void {
  readRules(node, tokens)
  let column = 0
  for (;;) {
    node.slot(container(readCell()))
    if (tokens.peek() === '&') {
      column += 1
      // In `a&=b&c&=d` the first and third `&` are drawn as `&{}` and the second as `&`, because
      // the count starts anew on each line.
      node.text(tokens.take(), isContinued && column % 2 === 1 ? '&{}' : '&')
      continue
    }
    if (tokens.peek() !== '\\\\') return
    // The star and the spacing, as in `\\*[2pt]`, belong to the break; left in place, they would
    // be read as content of the next cell.
    node.text(`${tokens.take()}${tokens.takeMatch(/^\*?(\[\s*-?[\d.]+\s*[a-z]{2}\s*\])?/)} `)
    column = 0
    readRules(node, tokens)
    tokens.skipBlanks()
    // `isAtEnd` is also true at `&` and `\\`, but these open a line whose first cell is blank, so
    // only a real end stops here.
    if (tokens.isAtEnd() && tokens.peek() !== '&' && tokens.peek() !== '\\\\') return
  }
}

function readRules(node: NodeBuilder, tokens: TokenReader): void {
  while (tokens.takeIf('\\hline')) node.text('\\hline ')
}

/** The alignment letters and rules of a column text such as "{*{20}{c}}" or "{l@{ }r}". */
function plainColumns(columns: string): string {
  // `{*{3}{c}|r}` becomes `{ccc|r}` and then `ccc|r`. Settings in braces must go before the last
  // step, which would otherwise keep letters from inside them, such as the `c` of `{2cm}`.
  return columns
    .replace(/\*\s*\{(\d+)\}\s*\{([lcr|]*)\}/g, (_all, count: string, repeated: string) =>
      repeated.repeat(Math.min(Number(count), 30)),
    )
    .replace(/[@!>p<]\{[^{}]*\}/g, '')
    .replace(/[^lcr|]/g, '')
}
