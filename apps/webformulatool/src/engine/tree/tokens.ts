import { cursorCharacter } from './formulaTree.ts'

/**
 * Commands, blanks one by one, and characters with their accents. One blank after a command only ends its name. A
 * half-typed "\" is a symbol and never takes the cursor mark with it.
 */
const token = new RegExp(
  String.raw`(?<command>\\[a-zA-Z]+)\s?|\\(?!${cursorCharacter})[^]|\s|[^][\p{M}\u200D\uFE0F]*`,
  'gu',
)

export function tokenize(text: string): string[] {
  return Array.from(text.matchAll(token), ({ groups, 0: found }) =>
    found === '\\' ? '\\backslash' : (groups?.command ?? found),
  )
}

export function isBlank(text: string): boolean {
  return /^\s$/.test(text)
}

/** A command needs a blank after it, or the next letter becomes part of its name. */
export function spaced(text: string): string {
  return /\\[a-zA-Z]+$/.test(text) ? `${text} ` : text
}
