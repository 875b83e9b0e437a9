import seed from '../seed/homework.json' with { type: 'json' }
import { type World, worldPart } from '../World.ts'
import { demoAccount, accounts } from './accounts.ts'
import type { SchoolClass } from './classes.ts'
import { exercises, type Question } from './exercises.ts'
import { chapterNamed } from './exercises/curriculum.ts'

export interface Homework {
  id: number
  teacherId: number
  exerciseTitle: string
  /** 0: answered on the phone, 1: on paper. */
  exerciseType: number
  startTime: number
  endTime: number
  clazzIds: number[]
  questions: Question[]
}

/** What one student has handed in. */
export interface Submission {
  studentName: string
  /** For each question, whether it was answered rightly. */
  marks: boolean[]
  seconds: number
}

const hourMs = 3_600_000

/** What teachers have given their classes, latest first. */
export class HomeworkBook {
  readonly given: Homework[] = []
  #lastId = 7000

  constructor(world: World) {
    const teacherId = accounts(world).find(demoAccount)!.userId
    for (const { chapter, questions, startsInHours, hours, ...homework } of seed) {
      // Homework begins and ends on the hour.
      const startTime = Math.floor(Date.now() / hourMs + startsInHours) * hourMs
      this.add({
        ...homework,
        teacherId,
        startTime,
        endTime: startTime + hours * hourMs,
        questions: exercises(world).ofBank({ chapterId: chapterNamed(chapter)!.id }).slice(0, questions),
      })
    }
  }

  add(homework: Omit<Homework, 'id'>): Homework {
    const added = { ...homework, id: ++this.#lastId }
    this.given.unshift(added)
    return added
  }

  find(teacherId: number, id: unknown): Homework | undefined {
    return this.given.find((homework) => homework.id === Number(id) && homework.teacherId === teacherId)
  }

  delete(homework: Homework): void {
    this.given.splice(this.given.indexOf(homework), 1)
  }
}

export const homeworkBook = worldPart((world) => new HomeworkBook(world))

/**
 * Students hand in bit by bit from start to end, and a few never do. Who does when and how well stays the same
 * however often one looks; difficult questions go wrong more often.
 */
export function submissionsOf({ id, startTime, endTime, questions }: Homework, { students }: SchoolClass, now = Date.now()): Submission[] {
  return students.flatMap(({ studentId, studentName }) => {
    const handedInAt = startTime + chance(id, studentId) * 1.08 * (endTime - startTime)
    if (handedInAt > Math.min(now, endTime)) return []
    const skill = 0.72 + 0.28 * chance(studentId)
    const marks = questions.map((question) => chance(id, studentId, question.id) < skill * (1.05 - 0.07 * question.diff))
    return [{ studentName, marks, seconds: Math.round(questions.length * (25 + 50 * chance(studentId, id))) }]
  })
}

/** A number from 0 to 1 that the given ones decide. */
function chance(...numbers: number[]): number {
  let hash = 2_166_136_261
  for (const number of numbers) hash = Math.imul(hash ^ number, 16_777_619) ^ (hash >>> 13)
  hash = Math.imul(hash ^ (hash >>> 15), 2_246_822_519)
  return ((hash ^ (hash >>> 13)) >>> 0) / 4_294_967_296
}
