import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { worldPart } from '../World.ts'
import { accounts, demoAccount } from './accounts.ts'
import { bankQuestions, chapterAndBelow, chapterNamed, readSections, textbookOfChapter, textbooks } from './exercises/curriculum.ts'
import type { QuestionContent } from './exercises/readQuestions.ts'

export interface Question extends QuestionContent {
  id: number
  chapterId: number
  /** Of a question that a teacher has written. */
  teacherId?: number
}

export interface KnowledgePoint {
  id: number
  /** The subject's node in the dictionary. */
  courseId: number
  knowledgeName: string
}

export interface QuestionFilter {
  chapterId?: unknown
  questionTypes?: unknown
  diff?: unknown
}

const ownSamples = readSections(readFileSync(join(import.meta.dirname, '../seed/ownQuestions.txt'), 'utf8'))

/** The questions of the bank and of the teachers, their knowledge points, and what lies in the teachers' baskets. */
export class Exercises {
  readonly errorReports: unknown[] = []
  readonly #own: Question[] = []
  readonly #baskets = new Map<number, number[]>()
  readonly #knowledge: KnowledgePoint[] = []
  #lastId = 50_000

  constructor(teacherId: number) {
    for (const { chapterId, knowledge } of bankQuestions) this.knowledgeIds(knowledge, chapterId)
    for (const { label, questions } of ownSamples) {
      for (const question of questions) this.save({ ...question, teacherId, chapterId: chapterNamed(label)!.id })
    }
  }

  find(id: unknown): Question | undefined {
    return [...this.#own, ...bankQuestions].find((question) => question.id === Number(id))
  }

  ofBank(filter: QuestionFilter): Question[] {
    return bankQuestions.filter(matcher(filter))
  }

  /** Latest first. */
  ofTeacher(teacherId: number, filter: QuestionFilter = {}): Question[] {
    return this.#own.filter((question) => question.teacherId === teacherId).filter(matcher(filter)).toReversed()
  }

  /** A question with an id takes the place of the teacher's own; nothing when there is none. */
  save(question: Omit<Question, 'id'> & { id?: number }): Question | undefined {
    const saved = { ...question, id: question.id ?? ++this.#lastId }
    this.knowledgeIds(saved.knowledge, saved.chapterId)
    if (!question.id) this.#own.push(saved)
    else {
      const index = this.#own.findIndex(({ id, teacherId }) => id === question.id && teacherId === question.teacherId)
      if (index < 0) return undefined
      this.#own[index] = saved
    }
    return saved
  }

  delete(teacherId: number, id: unknown): boolean {
    const index = this.#own.findIndex((question) => question.id === Number(id) && question.teacherId === teacherId)
    if (index >= 0) this.#own.splice(index, 1)
    return index >= 0
  }

  searchKnowledge(courseId: number, text: string): KnowledgePoint[] {
    return this.#knowledge.filter((point) => point.courseId === courseId && point.knowledgeName.includes(text))
  }

  /** The ids of knowledge points by their names; a new name becomes a point of the chapter's subject. */
  knowledgeIds(names: string[], chapterId: number): number[] {
    const courseId = textbookOfChapter(chapterId)?.path[1]!.id ?? 0
    return names.map((knowledgeName) => {
      let point = this.#knowledge.find((known) => known.courseId === courseId && known.knowledgeName === knowledgeName)
      if (!point) this.#knowledge.push(point = { id: this.#knowledge.length + 1, courseId, knowledgeName })
      return point.id
    })
  }

  /** Ids become names; any other text is the name of a new point. */
  knowledgeNames(points: string[]): string[] {
    return points.map((point) => this.#knowledge.find(({ id }) => String(id) === point)?.knowledgeName ?? point)
  }

  /** In the order in which the teacher chose; a deleted question is in no basket. */
  basketOf(teacherId: number): Question[] {
    return (this.#baskets.get(teacherId) ?? []).map((id) => this.find(id)).filter((question) => question !== undefined)
  }

  fillBasket(teacherId: number, ids: number[]): void {
    this.#baskets.set(teacherId, [...new Set(ids)])
  }
}

export const exercises = worldPart((world) => new Exercises(accounts(world).find(demoAccount)!.userId))

/** An empty value leaves a filter open. A chapter stands for all below it. */
function matcher({ chapterId, questionTypes, diff }: QuestionFilter): (question: Question) => boolean {
  const chapters = chapterId ? textbooks.flatMap((textbook) => chapterAndBelow(textbook.chapters, Number(chapterId))) : undefined
  return (question) =>
    (!chapters || chapters.includes(question.chapterId))
    && (!questionTypes || question.questionTypes === Number(questionTypes))
    && (!diff || question.diff === Number(diff))
}
