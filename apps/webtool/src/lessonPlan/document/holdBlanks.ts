/**
 * Elsewhere several blanks in a row are drawn as one, as in brackets to write into. Every other one is held: a line can
 * still end between them, so the text keeps its lines.
 */
export const holdBlanks = (text: string) => text.replace(/ {2,}/g, ({ length }) => '\u00a0 '.repeat(length).slice(0, length))
