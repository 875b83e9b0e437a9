/*
 * Builds the formula tree by recursive descent over one shared TokenReader. A sequence is made of
 * items, and an item is an atom with the scripts behind it; commands, groups and brackets read
 * their contents as sequences or slots again. The methods share the reader's position, so the
 * order in which they peek and take decides what belongs to which node. NodeBuilder collects the
 * LaTeX pieces and slots of a structure in the order in which they are added.
 */
import { cursorCharacter, type FormulaNode, type Operand } from './formulaTree.ts'
import { NodeBuilder } from './NodeBuilder.ts'
import { container, filled, isGroup, placeholder } from './nodes.ts'
import { readEnvironment, readSubstack } from './readTable.ts'
import { readWordsSlot } from './readWords.ts'
import { commandTable, infixes, switches, type CommandRow } from './structures.ts'
import { delimiterSizes, symbols } from './symbols.ts'
import { TokenReader } from './TokenReader.ts'
import { spaced } from './tokens.ts'

/**
 * Reads school LaTeX into the formula tree. It takes any text: what is missing becomes a placeholder, what is not
 * known stays as a symbol of its own, and nothing is dropped. Cursor marks only tell where the cursor stands.
 */
export function parseLatex(text: string): FormulaNode {
  return new LatexParser(text).read()
}

/**
 * At most one slot for each sign; a second one of the same sign starts another script node.
 */
type Scripts = Partial<Record<'^' | '_', FormulaNode>>

class LatexParser {
  private readonly tokens: TokenReader

  constructor(text: string) {
    this.tokens = new TokenReader(text)
  }

  read(): FormulaNode {
    return filled(this.readSequence())
  }

  /**
   * An arrow function, because it is handed as a callback to the token reader and the table
   * readers and must keep its this. Within a group, isAtEnd also holds before the closing token,
   * which the caller then takes.
   */
  private readonly readSequence = (): Operand[] => {
    const operands: Operand[] = []
    for (this.tokens.skipBlanks(); !this.tokens.isAtEnd(); this.tokens.skipBlanks()) {
      const infix = infixes[this.tokens.peek()!]
      // All that was read so far becomes the first slot and the rest of the sequence the second:
      // with 1+x before the infix and 2 behind it, the slots hold 1+x and 2. The rest may hold
      // another infix, so chains nest to the right.
      if (infix) return [this.readInfix(infix, operands)]
      operands.push(this.readItem())
    }
    return operands
  }

  /** A symbol or structure with the scripts that belong to it. */
  private readItem(): Operand {
    // Returned before the script test, so a cursor mark never becomes the base of a script.
    if (this.tokens.peek() === cursorCharacter) return this.tokens.take()
    let item: Operand = isScript(this.tokens.peek()) ? null : this.readAtom()
    // Repeats because readScripts stops at a second script of the same sign: in x^2^3 the node for
    // x^2 becomes the base of ^3.
    while (isScript(this.tokens.peekArgument())) item = this.readScriptsOf(item)
    // An empty group without scripts only keeps its neighbours apart.
    return item ?? '{}'
  }

  private readScriptsOf(base: Operand): FormulaNode {
    // A group serves as the base as it is, while a single symbol or structure gets a container of
    // its own. Null stays an empty base.
    const slot = base === null || isGroup(base) ? base : container([base])
    const node = new NodeBuilder().braced(slot)
    const scripts = this.readScripts()
    // The superscript goes in first whatever the source order, so x_1^2 and x^2_1 give the same
    // tree.
    if (scripts['^']) node.braced(scripts['^'], '^')
    if (scripts._) node.braced(scripts._, '_')
    if (scripts['^'] && scripts._) return node.build('script')
    return node.build(scripts['^'] ? 'superscript' : 'subscript')
  }

  private readScripts(): Scripts {
    const scripts: Scripts = {}
    for (let sign = this.tokens.peekArgument(); isScript(sign) && !scripts[sign]; sign = this.tokens.peekArgument()) {
      // Marks found in front of the sign move to the start of its slot, so the cursor is not lost
      // when it stood between base and script.
      const marks = this.tokens.skipToArgument()
      this.tokens.take()
      scripts[sign] = this.readSlot(marks)
    }
    return scripts
  }

  /** Null for an empty group. */
  private readAtom(): Operand {
    const token = this.tokens.take()
    const row = commandTable.get(token)
    if (row) return this.readCommand(token, row)
    // A \right that arrives here was not taken by readBrackets, so it has no \left. It stays a
    // symbol, together with its delimiter.
    if (delimiterSizes.has(token) || token === '\\right') return joined(token, this.tokens.takeDelimiter())
    if (switches[token]) return this.readSwitch(token)
    // A closing brace here has no opening one and is kept as an escaped symbol.
    switch (token) {
      case '{':
        return this.readGroup()
      case '}':
      case '%':
      case '#':
      case '$':
        return `\\${token}`
      case '\\placeholder':
        return placeholder()
      case '\\left':
        return this.readBrackets()
      case '\\begin':
        return readEnvironment(this.tokens, this.readSequence)
      case '\\substack':
        return readSubstack(this.tokens, this.readSequence)
      case '\\operatorname':
        return this.readOperatorName()
      case '\\not':
        return this.readNegation()
      case '\\end':
      case '\\hspace':
        return token + this.tokens.takeRawGroup()
      default:
        return token
    }
  }

  private readGroup(): FormulaNode | null {
    const operands = this.tokens.within('}', this.readSequence)
    // The closing brace may be missing at the end of the text, so it is only taken if it is there.
    this.tokens.takeIf('}')
    return operands.length === 0 ? null : filled(operands)
  }

  /** What a command or script takes: a group, or else the next symbol or structure alone. */
  private readSlot(marks: string[] = []): FormulaNode {
    marks.push(...this.tokens.skipToArgument())
    const next = this.tokens.peek()
    // Nothing to take here: the script or infix is left for the caller, and the slot holds only
    // the marks, if there are some.
    if (this.tokens.isAtEnd() || isScript(next) || infixes[next!]) return filled(marks)
    // Reads an atom and not an item, so in \sqrt x^2 the root takes x alone and the script then
    // applies to the whole root.
    if (next !== '{') return filled([...marks, this.readAtom()])
    // Unpacks the group, so that marks and contents share one container instead of nesting a
    // second.
    return filled([...marks, ...(this.readAtom() as FormulaNode | null)?.operand ?? []])
  }

  private readCommand(command: string, { name, takes, drawn = command }: CommandRow): FormulaNode {
    const node = new NodeBuilder().text(`${command} `, takes[0] === 'text' ? '' : `${drawn} `)
    // Operands are read in the order of the table row, which thereby also fixes the order of the
    // slots.
    for (const operand of takes) this.readOperand(node, operand, command)
    return node.build(name, name === 'function' ? [command] : [])
  }

  private readOperand(node: NodeBuilder, operand: CommandRow['takes'][number], command: string): void {
    switch (operand) {
      case 'slot':
        node.braced(this.readSlot())
        break
      case 'text':
        node.braced(readWordsSlot(this.tokens, command, this.readSequence))
        break
      case 'optional':
        this.readOptional(node)
        break
      case 'limits':
        this.readLimits(node)
        break
      case 'body':
        this.readBody(node)
    }
  }

  private readOptional(node: NodeBuilder): void {
    if (!this.tokens.takeIf('[')) {
      // A missing option still adds an empty slot, so the slots behind it keep their positions.
      node.slot(null)
      return
    }
    const operands = this.tokens.within(']', this.readSequence)
    this.tokens.takeIf(']')
    // The text pieces already write the inner braces, so a group that is the whole option, as in
    // [{3}], gives up its own wrapping.
    node.text('[{').slot(withoutBraces(operands)).text('}]')
  }

  private readLimits(node: NodeBuilder): void {
    for (const placement of ['\\limits', '\\nolimits']) {
      if (this.tokens.takeIf(placement)) node.text(`${placement} `)
    }
    const scripts = this.readScripts()
    for (const sign of ['^', '_'] as const) {
      if (scripts[sign]) node.braced(scripts[sign], sign)
      else node.slot(null)
    }
  }

  private readBody(node: NodeBuilder): void {
    const body = this.tokens.peekBody()
    if (body === 'present') node.braced(this.readSlot())
    else node.slot(null)
    // The empty braces are taken only now and dropped, or they would be read as the next item.
    if (body === 'empty') this.tokens.takeRawGroup()
  }

  private readBrackets(): FormulaNode {
    const left = this.tokens.takeDelimiter() ?? '.'
    const content = this.tokens.within('\\right', this.readSequence)
    // Covers both a missing \right and one without a delimiter: \left( x alone gets "(" and ".",
    // the sign for an invisible delimiter.
    const right = (this.tokens.takeIf('\\right') && this.tokens.takeDelimiter()) || '.'
    return new NodeBuilder()
      .text(spaced(`\\left ${left}`))
      .slot(filled(content))
      .text(spaced(`\\right ${right}`))
      .build('brackets', [left, right])
  }

  private readSwitch(token: string): Operand {
    // A switch governs everything up to the end of the sequence it stands in; with nothing behind
    // it, it stays a plain symbol.
    const operands = this.readSequence()
    if (operands.length === 0) return token
    return new NodeBuilder().text(`${switches[token]} `).braced(withoutBraces(operands)).build('structure')
  }

  private readInfix(command: string, before: Operand[]): FormulaNode {
    this.tokens.take()
    return new NodeBuilder()
      .text(`${command} `)
      .braced(filled(before))
      .braced(filled(this.readSequence()))
      .build(commandTable.get(command)!.name)
  }

  private readOperatorName(): Operand {
    const command = `\\operatorname${this.tokens.takeMatch(/^\*/)}`
    const name = this.tokens.takeRawGroup()
    // A name with other characters, such as {a1}, is kept whole as one symbol and takes no limits
    // or body.
    if (!/^\{[a-zA-Z -]+\}$/.test(name)) return command + name
    const node = new NodeBuilder().text(command + name)
    this.readLimits(node)
    this.readBody(node)
    return node.build('function', [command + name])
  }

  private readNegation(): string {
    this.tokens.skipBlanks()
    const next = this.tokens.peek()
    // Only a known symbol or one of = < > | is joined to the negation. Before anything else \not
    // stands alone and the next token is read by itself.
    const isSymbol = next !== undefined && (symbols.has(next) || /^[=<>|]$/.test(next))
    return joined('\\not', isSymbol ? this.tokens.take() : undefined)
  }
}

function isScript(token: string | undefined): token is '^' | '_' {
  return token === '^' || token === '_'
}

/** A command with the one symbol that it is set with. */
function joined(command: string, symbol: string | undefined): string {
  return symbol === undefined ? command : `${command} ${symbol}`
}

/**
 * Unwraps only when a group is the sole operand; with a neighbour beside it, the group stays as it
 * is.
 */
function withoutBraces(operands: Operand[]): FormulaNode {
  const [only] = operands
  return operands.length === 1 && isGroup(only) ? only : filled(operands)
}
