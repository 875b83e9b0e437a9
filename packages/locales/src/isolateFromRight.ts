/** A blank at an end means that the screen joins the text to others. */
const beginsFromRight = /^[^\p{L}\s]*[\p{Script=Arabic}\p{Script=Hebrew}]/u
const hasForeignWordOrEndSign = /[a-z].*\S$|[!?.~…:)]$/isu

/**
 * In a page that runs from the left, the parts of an Arabic, Persian or Hebrew sentence change places around a
 * foreign word, and its last sign stands before the first word. Two invisible signs hold it together.
 */
export function isolateFromRight(text: string): string {
  return beginsFromRight.test(text) && hasForeignWordOrEndSign.test(text) ? `\u2067${text}\u2069` : text
}
