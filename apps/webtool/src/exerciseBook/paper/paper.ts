import { type CodeOption, isSame, type QuestionRow } from '../records'

export interface PaperQuestion extends QuestionRow { label: string; score: number }

/** The questions of one type, in the order of the paper. */
export interface PaperGroup extends CodeOption { label: string; score: number; children: PaperQuestion[] }

const digits = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九']

/** A position, counted from 1, as groups are numbered: 一, 十二, 二十. */
export function numeral(position: number): string {
  const tens = Math.floor(position / 10)
  return (tens > 1 ? digits[tens]! : '') + (tens ? '十' : '') + digits[position % 10]!
}

/** Groups questions by type, in the order of the types. Nothing has a score yet. */
export function buildPaper(questions: QuestionRow[], types: CodeOption[]): PaperGroup[] {
  const groups = types.map((type) => ({
    ...type,
    label: '',
    score: 0,
    children: questions.filter(({ questionTypes }) => isSame(questionTypes, type.code)).map((question) => ({ ...question, label: '', score: 0 })),
  })).filter(({ children }) => children.length)
  labelPaper(groups)
  return groups
}

/** Numbers groups and questions by their places. */
export function labelPaper(paper: PaperGroup[]): void {
  paper.forEach((group, index) => {
    group.label = `${numeral(index + 1)}、${group.cnCodeName}`
    group.children.forEach((question, place) => { question.label = `第${place + 1}题` })
  })
}

/** Swaps an entry with its neighbour; the first and the last stay. */
export function moveBy<Entry>(list: Entry[], index: number, step: -1 | 1): void {
  const neighbour = list[index + step]
  if (neighbour) list.splice(Math.min(index, index + step), 2, ...(step > 0 ? [neighbour, list[index]!] : [list[index]!, neighbour]))
}

/** Scores may have decimals: 0.1 and 0.2 are 0.3. */
export const sumScores = (parts: { score: number }[]): number => Number(parts.reduce((sum, { score }) => sum + score, 0).toFixed(2))

/** Shares a group's score among its questions, in whole points. The group keeps it as it was given. */
export function shareScore(group: PaperGroup, score: number): void {
  group.score = score
  for (const question of group.children) question.score = Math.floor(score / group.children.length)
}
