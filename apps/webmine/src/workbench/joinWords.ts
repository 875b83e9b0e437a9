const endsWithoutBlank = /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Thai}]$/u

/** Puts texts of the catalogue together, with blanks behind words of languages that write any. */
export function joinWords(...words: string[]): string {
  return words.filter(Boolean).reduce((text, word) => text + (endsWithoutBlank.test(text) ? '' : ' ') + word)
}
