/*
 * Keeps in memory the marks given to students and the roll calls of their classes. On creation it
 * fills both with sample data computed from each student's place in the class, so the same classes
 * give the same pattern. Sample roll calls go through the same start and check-in steps as later
 * ones, and lookups take the order of the list for the order of time.
 */
import { randomUUID } from 'node:crypto'
import { timeText } from '../timeText.ts'
import type { World } from '../World.ts'
import { worldPart } from '../World.ts'
import { classes, type SchoolClass } from './classes.ts'

export const notCheckedIn = '未打卡'
const checkedIn = '已打卡'

interface RollCallEntry {
  checkStatus: string
  signCardTime?: string
}

export interface RollCall {
  uuid: string
  clazzId: number
  objectName: string | null
  startDate: string
  checkTime: string
  signTime: string
  /** Part of the sample data, not called by a teacher. */
  isSeeded?: boolean
  entries: Map<number, RollCallEntry>
}

export interface Review {
  clazzId: number
  dictId: number
  studentIds: number[]
}

const seededDays = 11

/** What teachers record about their classes: comments with their marks, and roll calls. */
export class ClassRecords {
  readonly reviews: Review[] = []
  readonly rollCalls: RollCall[] = []
  readonly #marks = new Map<number, { awardedMarksNum: number; deductionNum: number }>()

  constructor(seeded: SchoolClass[]) {
    for (const schoolClass of seeded.filter(({ students }) => students.length)) {
      schoolClass.students.forEach(({ studentId }, index) => {
        // Sums stay within 0 to 10 and 0 to 3: index 2 gets 13 % 11 = 2 and 14 % 4 = 2.
        this.#marks.set(studentId, { awardedMarksNum: (index * 5 + 3) % 11, deductionNum: (index * 7) % 4 })
      })
      // Counts down so that the oldest day is added first; otherwise latestOf would find the
      // sample from eleven days ago.
      for (let daysAgo = seededDays; daysAgo > 0; daysAgo--) this.#seedRollCall(schoolClass, daysAgo)
    }
  }

  marksOf(studentId: number) {
    return this.#marks.get(studentId) ?? { awardedMarksNum: 0, deductionNum: 0 }
  }

  /** Points of a comment raise one of the two sums, whatever their sign. */
  review(review: Review, points: number): void {
    this.reviews.push(review)
    for (const studentId of review.studentIds) {
      // A copy is changed and stored, so marks handed out earlier by marksOf keep their numbers.
      const marks = { ...this.marksOf(studentId) }
      marks[points < 0 ? 'deductionNum' : 'awardedMarksNum'] += Math.abs(points)
      this.#marks.set(studentId, marks)
    }
  }

  /**
   * The students are fixed at the start: one who joins the class later has no entry here until
   * checkIn adds one.
   */
  startRollCall({ clazzId, students }: SchoolClass, objectName: string | null, at = new Date()): RollCall {
    const time = timeText(at.getTime())
    const rollCall: RollCall = {
      uuid: randomUUID(),
      clazzId,
      objectName,
      startDate: time.slice(0, 10),
      checkTime: time.slice(11, 16),
      signTime: time.slice(0, 16),
      entries: new Map(students.map(({ studentId }) => [studentId, { checkStatus: notCheckedIn }])),
    }
    this.rollCalls.push(rollCall)
    return rollCall
  }

  latestOf(clazzId: number): RollCall | undefined {
    return this.rollCalls.findLast((rollCall) => rollCall.clazzId === clazzId)
  }

  /** Latest first. */
  historyOf(studentId: number): RollCall[] {
    return this.rollCalls.filter(({ entries }) => entries.has(studentId)).toReversed()
  }

  find(uuid: string): RollCall | undefined {
    return this.rollCalls.find((rollCall) => rollCall.uuid === uuid)
  }

  #seedRollCall(schoolClass: SchoolClass, daysAgo: number): void {
    const morning = new Date(Date.now() - daysAgo * 24 * 60 * 60 * 1000)
    morning.setHours(8, 5, 20, 0)
    const rollCall = this.startRollCall(schoolClass, schoolClass.clazzName, morning)
    rollCall.isSeeded = true
    schoolClass.students.forEach(({ studentId }, index) => {
      // Index 3 is missing one day ago, as 9 + 5 = 14; index 0 never is, since 5 to 55 in steps of
      // five holds no multiple of 14.
      const isMissing = (index * 3 + daysAgo * 5) % 14 === 0
      if (!isMissing) checkIn(rollCall, studentId, new Date(morning.getTime() + index * 4000))
    })
  }
}

export const classRecords = worldPart((world: World) => new ClassRecords(classes(world).all()))

export function checkIn({ entries }: RollCall, studentId: number, at = new Date()): void {
  // Replaces the whole entry, so a second check-in overwrites the time of the first.
  entries.set(studentId, { checkStatus: checkedIn, signCardTime: timeText(at.getTime()) })
}

export function countMissing({ entries }: RollCall): number {
  return [...entries.values()].filter(({ checkStatus }) => checkStatus === notCheckedIn).length
}
