import { cursorCharacter } from './formulaTree.ts'
import { delimiters } from './symbols.ts'
import { isBlank, spaced, tokenize } from './tokens.ts'

/** What ends the part that is being read. "lines" is a group whose content is set in lines, as in `\substack`. */
export type Closer = '}' | ']' | '$' | '\\right' | '\\end' | 'lines'

/** Walks through the tokens of a LaTeX text and knows which constructs are open around the present place. */
export class TokenReader {
  private readonly tokens: readonly string[]
  private readonly closers: Closer[] = []
  private position = 0

  constructor(text: string) {
    this.tokens = tokenize(text)
  }

  peek(): string | undefined {
    return this.tokens[this.position]
  }

  take(): string {
    return this.tokens[this.position++] ?? ''
  }

  skipBlanks(): void {
    this.position = this.lookAhead(this.position, isBlank)
  }

  /** Takes the next token that is no blank if it is the given one. */
  takeIf(token: string): boolean {
    const found = this.lookAhead(this.position, isBlank)
    if (this.tokens[found] !== token) return false
    this.position = found + 1
    return true
  }

  /** True when the next token ends the part being read, or one around it that lacks its own end. */
  isAtEnd(): boolean {
    const inner = this.closers[this.closers.length - 1]
    const token = this.peek()
    switch (token) {
      case undefined:
        return true
      case '&':
      case '\\\\':
        return inner === '\\end' || inner === 'lines'
      case ']':
      case '$':
        return inner === token
      case '}':
        return this.closers.includes('}') || this.closers.includes('lines')
      case '\\right':
      case '\\end':
        return this.closers.includes(token)
      default:
        return false
    }
  }

  /** Reads up to the end of a construct. Its closing token, if there is one, is left to the caller. */
  within<Result>(closer: Closer, read: () => Result): Result {
    this.closers.push(closer)
    const result = read()
    this.closers.pop()
    return result
  }

  /** The next token that is neither blank nor a cursor mark. */
  peekArgument(): string | undefined {
    return this.tokens[this.lookAhead(this.position, isBlankOrMark)]
  }

  /** Goes to the argument and gives the cursor marks on the way, which then belong into it. */
  skipToArgument(): string[] {
    const start = this.position
    this.position = this.lookAhead(start, isBlankOrMark)
    return this.tokens.slice(start, this.position).filter((token) => token === cursorCharacter)
  }

  /** What the argument is to an operator that may stand without one: `\sum {x}` has a body, `\sum {x}^2` has none. */
  peekBody(): 'none' | 'empty' | 'present' {
    const start = this.lookAhead(this.position, isBlankOrMark)
    let end = start
    if (this.tokens[start] === '{') end = this.findGroupEnd(start)
    else if (this.tokens[start] !== '\\placeholder') return 'none'
    const follower = this.tokens[this.lookAhead(end + 1, isBlankOrMark)]
    if (follower === '^' || follower === '_') return 'none'
    return this.tokens.slice(start + 1, end).every(isBlank) && end > start ? 'empty' : 'present'
  }

  /** A group in braces as plain text, braces included and closed; "{}" when there is none. */
  takeRawGroup(): string {
    this.skipBlanks()
    if (this.peek() !== '{') return '{}'
    const start = this.position
    this.position = this.findGroupEnd(start) + 1
    const group = this.tokens.slice(start, this.position).filter((token) => token !== cursorCharacter)
    const open = group.filter((token) => token === '{').length - group.filter((token) => token === '}').length
    return group.map(spaced).join('') + '}'.repeat(open)
  }

  takeDelimiter(): string | undefined {
    this.skipBlanks()
    return delimiters.has(this.peek() ?? '') ? this.take() : undefined
  }

  /** Takes the characters that match at the present place, where each is a token of its own. */
  takeMatch(pattern: RegExp): string {
    const found = pattern.exec(this.tokens.slice(this.position, this.position + 16).join(''))?.[0] ?? ''
    this.position += found.length
    return found
  }

  private lookAhead(from: number, skipped: (token: string) => boolean): number {
    let index = from
    while (index < this.tokens.length && skipped(this.tokens[index]!)) index++
    return index
  }

  private findGroupEnd(start: number): number {
    let depth = 0
    for (let index = start; index < this.tokens.length; index++) {
      if (this.tokens[index] === '{') depth++
      else if (this.tokens[index] === '}' && --depth === 0) return index
    }
    return this.tokens.length
  }
}

function isBlankOrMark(token: string): boolean {
  return token === cursorCharacter || isBlank(token)
}
