import type { Node } from '@tiptap/pm/model'
import type { Transaction } from '@tiptap/pm/state'
import { blanksOf } from './countBlanks'

function findBlanks(doc: Node): { from: number; to: number }[] {
  const blanks: { from: number; to: number }[] = []
  doc.descendants(({ text = '' }, position) => {
    for (const { 0: blank, index } of blanksOf(text)) blanks.push({ from: position + index, to: position + index + blank.length })
  })
  return blanks
}

/** The answers whose blanks a change has taken away. */
export const findLost = (answers: string[], { before, mapping }: Pick<Transaction, 'before' | 'mapping'>): string[] =>
  findBlanks(before).flatMap(({ from, to }, index) => (mapping.map(from, 1) < mapping.map(to, -1) ? [] : [answers[index] ?? '']))

/** Words that are cut and pasted take from it and bring to it the same amount, whatever is written in between. */
export const sumLetters = ({ textContent }: Node): number =>
  [...textContent.replace(/\s/g, '')].reduce((sum, letter) => sum + letter.codePointAt(0)!, 0)

/**
 * The answers after a change of the question's text: each goes along with its blank. Words can't tell which of "__、__、__"
 * has gone, so the change itself is asked. `earlier` are the answers from when the text was the same, as after an undo,
 * `moved` those of blanks that come back at another place.
 */
export function followBlanks(answers: string[], { before, doc, mapping }: Pick<Transaction, 'before' | 'doc' | 'mapping'>, earlier?: string[], moved: string[] = []): string[] {
  const known = findBlanks(before).map(({ from, to }, index) => ({ answer: answers[index] ?? '', from: mapping.map(from, 1), to: mapping.map(to, -1) }))
  const found = findBlanks(doc)
  const kept = new Map<typeof found[number], string>()
  const gone: string[] = []
  for (const { answer, from, to } of known) {
    const parts = found.filter((blank) => from < to && from < blank.to && to > blank.from)
    // A new blank that is typed right before another is one with it until a word parts them.
    const blank = earlier && parts.length > 1 ? undefined : parts.at(-1)
    if (blank) kept.set(blank, kept.get(blank) || answer)
    else gone.push(answer)
  }
  /** A stored question may mark blanks in another way. Their answers wait until they are marked in ours. */
  const waiting = earlier?.slice(found.length) ?? answers.slice(known.length)
  /** Whoever writes as many blanks in the place of others has corrected the text around them. */
  const next = [gone, [...moved]].find(({ length }) => length === found.length - kept.size) ?? waiting
  return [...found.map((blank, index) => kept.get(blank) ?? earlier?.[index] ?? next.shift() ?? ''), ...waiting]
}
