import seed from '../seed/courses.json' with { type: 'json' }
import { type World, worldPart } from '../World.ts'
import { classes, type Student } from './classes.ts'
import { type Textbook, textbooks } from './exercises/curriculum.ts'
import { resourceTypes } from './resources.ts'
import type { Drive } from './resources/Drive.ts'

/** A class that a teacher may give a course to: 1 of the school, 2 made by teachers, 3 joined. */
export interface Candidate {
  clazzId: number
  clazzName: string
  courseName: string
  bizType: number
  students: Student[]
}

interface Group {
  groupingId: number
  groupingName: string
  members: number[]
}

/** A class that has the course. Its students are a list of its own: the school's register stays as it is. */
export interface TeachingClass {
  id: number
  clazzName: string
  students: { id: number; student: Student }[]
  groups: Group[]
}

export interface Course {
  id: number
  texts: Record<string, string>
  classes: TeachingClass[]
  /** Courses beside the timetable have none. */
  textbook?: Textbook
  type: number
  isOngoing: boolean
  /** Folders that hold its resources, by the teachers whose they are. */
  folders: Map<number, number>
}

interface SeedCourse {
  classes: number[]
  /** From the phase down to the volume. */
  textbook?: string
  type?: number
  isOngoing?: boolean
  texts: Record<string, string>
}

/** Courses of the second type are named by their own id, others by their plan's. */
export const planIdOf = (courseId: number) => courseId + 7000

/** The courses of the school by their ids. One that nobody has described yet is empty. */
export class Courses {
  readonly #courses = new Map<number, Course>()
  readonly #otherClasses: Candidate[]
  #lastId = 5000

  constructor(private readonly world: World) {
    this.#otherClasses = seed.otherClasses.map(({ studentsOf, count, ...candidate }) => ({ ...candidate, students: classes(world).find(studentsOf)!.students.slice(0, count) }))
    for (const [id, { classes: classIds, textbook: place, texts, ...details }] of Object.entries(seed.courses as Record<string, SeedCourse>)) {
      const textbook = textbooks.find(({ path }) => path.map(({ dictName }) => dictName).join(' ') === place)
      const course = Object.assign(this.get(Number(id)), { texts, textbook }, details)
      for (const classId of classIds) this.attach(course, classId)
    }
  }

  newId(): number {
    return ++this.#lastId
  }

  get(id: number): Course {
    const course = this.#courses.get(id) ?? { id, texts: {}, classes: [], type: 2, isOngoing: true, folders: new Map() }
    this.#courses.set(id, course)
    return course
  }

  all(): Course[] {
    return [...this.#courses.values()]
  }

  /** As a teacher's library lists them: once for each class. */
  library() {
    return this.all().flatMap(({ id, texts, textbook, type, isOngoing, classes: taking }) => {
      const [phase, subject, edition, grade, volume] = textbook?.path ?? []
      return taking.map(({ id: clazzId, clazzName }) => ({
        id, planId: planIdOf(id), courseType: type, courseName: texts.courseName,
        phaseId: phase?.id, phaseName: phase?.dictName, courseId: subject?.id, editionId: edition?.id, editionName: edition?.dictName,
        gradeId: grade?.id, volumeId: volume?.id, gradeAndVolume: textbook && `${grade!.dictName}${volume!.dictName}`,
        clazzId, clazzName, ongoing: Number(isOngoing),
      }))
    })
  }

  /** The folder for its resources in a teacher's drive. It is made when it is asked for first, or has been deleted. */
  folderOf({ texts, folders }: Course, drive: Drive): number {
    const known = folders.get(drive.teacherId)
    if (known && drive.get(known)) return known
    const { id } = drive.create({ name: texts.courseName ?? '课程资源', type: resourceTypes.folder, isFolder: true })
    folders.set(drive.teacherId, id)
    return id
  }

  candidates(): Candidate[] {
    const ofSchool = classes(this.world).all().map(({ clazzId, clazzName, students }) => ({ clazzId, clazzName, students, courseName: '', bizType: 1 }))
    return [...ofSchool, ...this.#otherClasses]
  }

  find(wanted: (course: Course) => boolean): Course | undefined {
    return [...this.#courses.values()].find(wanted)
  }

  #allClasses(): TeachingClass[] {
    return [...this.#courses.values()].flatMap((course) => course.classes)
  }

  findClass(id: number): TeachingClass | undefined {
    return this.#allClasses().find((each) => each.id === id)
  }

  /** By the row that a student has in it. */
  findClassOfStudent(rowId: number): TeachingClass | undefined {
    return this.#allClasses().find(({ students }) => students.some(({ id }) => id === rowId))
  }

  findGroup(groupingId: number): { ofClass: TeachingClass; group: Group } | undefined {
    for (const ofClass of this.#allClasses()) {
      const group = ofClass.groups.find((each) => each.groupingId === groupingId)
      if (group) return { ofClass, group }
    }
    return undefined
  }

  /** An attached class keeps its id. */
  attach(course: Course, clazzId: number): void {
    const candidate = this.candidates().find((each) => each.clazzId === clazzId)
    if (!candidate || course.classes.some(({ id }) => id === clazzId)) return
    const added: TeachingClass = { id: clazzId, clazzName: candidate.clazzName, students: [], groups: [] }
    course.classes.push(added)
    this.enrol(added, candidate.students)
  }

  enrol(teachingClass: TeachingClass, students: Student[]): void {
    const known = new Set(teachingClass.students.map(({ student }) => student.studentId))
    for (const student of students) if (!known.has(student.studentId)) teachingClass.students.push({ id: this.newId(), student })
  }
}

export const courses = worldPart((world) => new Courses(world))
