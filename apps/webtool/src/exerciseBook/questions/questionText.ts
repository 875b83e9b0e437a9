import { isSame, optionLetters, type OptionTexts, QuestionType, type QuestionRow } from '../records'

export interface Option { letter: string; html: string }

/** The options that a question has, under their own letters: answers name those. */
export function readOptions(question: OptionTexts): Option[] {
  return optionLetters.map((letter) => ({ letter, html: question[`option${letter}`] ?? '' })).filter(({ html }) => html)
}

export const isChoice = ({ questionTypes }: Pick<QuestionRow, 'questionTypes'>): boolean =>
  isSame(questionTypes, QuestionType.SingleChoice) || isSame(questionTypes, QuestionType.MultipleChoice)

/** The answer as HTML, whatever the type. */
export function readAnswer(question: Pick<QuestionRow, 'questionTypes' | 'answer1' | 'answer2'>): string {
  const { answer1, answer2 } = question
  if (isChoice(question)) return answer1 ?? ''
  return Array.isArray(answer2) ? answer2.join(',') : answer2 ?? ''
}

/** The answers of a fill-in question's blanks, which services keep as JSON text. A bare answer, "12", is one of its own. */
export function readBlanks(json: string): string[] {
  try {
    const answers: unknown = JSON.parse(json)
    if (Array.isArray(answers)) return answers as string[]
  } catch {
    // No JSON at all.
  }
  return [json]
}

/** Whether HTML shows anything: empty paragraphs stay behind when a text is deleted. */
export function hasContent(html: string | null | undefined): boolean {
  if (!html) return false
  return /<(img|table|hr)\b/i.test(html) || Boolean(html.replace(/<[^>]*>|&nbsp;/g, '').trim())
}

/** A text without the empty lines at its end. */
export const dropEmptyEnd = (html: string): string => html.replace(/(<p[^>]*><br><\/p>)+$/, '')
