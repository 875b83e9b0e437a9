import { textbookOfChapter } from '../../store/exercises/curriculum.ts'
import type { Question } from '../../store/exercises.ts'
import { homeworkBook } from '../../store/homework.ts'
import type { World } from '../../World.ts'

/** Whether a question has been homework before: the state by which teachers filter. */
export const usages = {
  unused: { code: 1, name: '未布置' },
  used: { code: 2, name: '已布置' },
}

/** How often other schools have given a question of the bank as homework. */
const usesElsewhere = [0, 3, 0, 12, 1, 0, 27]

export function arrangementCount(world: World, { id, teacherId }: Question): number {
  const uses = homeworkBook(world).given.filter(({ questions }) => questions.some((question) => question.id === id)).length
  return uses + (teacherId ? 0 : usesElsewhere[id % usesElsewhere.length]!)
}

/** A question as lists give it. */
export function questionRow(world: World, question: Question) {
  const { id, chapterId, questionTypes, title, options, answer1, answer2, parse, diff, knowledge, remark } = question
  return {
    id,
    chapterId,
    questionTypes,
    title,
    ...Object.fromEntries(Object.entries(options).map(([letter, html]) => [`option${letter}`, html])),
    answer1,
    answer2,
    parse,
    diff,
    knowledgeList: knowledge.map((knowledgeName) => ({ knowledgeName })),
    remark,
    arrangementCount: arrangementCount(world, question),
  }
}

/** A question as its editor gets it: with its textbook, and the answers of its blanks as JSON text. */
export function questionInfo(world: World, question: Question) {
  const { answer2, chapterId } = question
  const [phaseId, courseId, editionId, gradeId, volumeId] = textbookOfChapter(chapterId)?.path.map(({ id }) => id) ?? []
  return {
    ...questionRow(world, question),
    answer2: Array.isArray(answer2) ? JSON.stringify(answer2) : answer2,
    phaseId, courseId, editionId, gradeId, volumeId,
  }
}
