import { cursorCharacter } from '../tree/formulaTree.ts'

export const sysconf = {
  cursorCharacter,
  /** Marks the placeholder of the empty formula; never displayed. */
  rootPlaceholder: { content: '在此处键入公式' },
  scrollbar: { padding: 5, step: 150 },
}
