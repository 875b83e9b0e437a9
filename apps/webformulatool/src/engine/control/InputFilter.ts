/** Characters that mean something in LaTeX, and what stands for them in a formula. */
const replacements: Readonly<Record<string, string>> = {
  ' ': '\\,',
  '{': '\\{',
  '}': '\\}',
  '\\': '\\backslash',
  '#': '\\#',
  $: '\\$',
  '%': '\\%',
  '^': '\\^',
  '&': '\\&',
  _: '\\_',
  '~': '\\~',
}

export const InputFilter = {
  /**
   * The LaTeX to insert in place of a key, or null when the key may type itself. It goes by the character and not by
   * the key, which holds another one on each keyboard layout.
   */
  replaceKey({ key, shiftKey }: Pick<KeyboardEvent, 'key' | 'shiftKey'>): string | null {
    return key === ' ' && shiftKey ? null : (replacements[key] ?? null)
  },

  /** For text that an input method or a dead key has put into the formula without a key of its own. */
  replaceText(text: string): string {
    return text.replace(/[{}\\#$%^&_~]/g, (character) => `${replacements[character]} `)
  },
}
