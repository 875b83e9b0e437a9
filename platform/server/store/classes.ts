/*
 * Holds the schools' grades, classes and students as one tree built from the seed. Lookups walk
 * that tree afresh and hand out the class objects in it, so an added class or a changed one shows
 * in later answers. Student ids and pictures are worked out from positions in the name lists.
 */
import seed from '../seed/classes.json' with { type: 'json' }
import { worldPart } from '../World.ts'
import type { Teacher } from './accounts.ts'

export interface Student {
  studentId: number
  studentName: string
  studentIconPath: string
}

export interface SchoolClass {
  clazzId: number
  clazzName: string
  classroomId: number
  students: Student[]
}

export interface Grade {
  gradeId: number
  gradeName: string
  classes: SchoolClass[]
}

/** Numbers of the pictures that show girls and boys. */
const pictures = { girls: [2, 4, 6, 7, 9, 11, 12], boys: [1, 3, 5, 8, 10] }

/** Grades, classes and students of the schools that the accounts name. */
export class Classes {
  /**
   * Mapping makes new arrays for grades and classes, so what add pushes stays in this tree and
   * leaves the imported seed as it was.
   */
  readonly schools: { schoolId: number; grades: Grade[] }[] = seed.map((school) => ({
    schoolId: school.schoolId,
    grades: school.grades.map((grade) => ({
      ...grade,
      classes: grade.classes.map(({ girls, boys, ...schoolClass }) => ({
        ...schoolClass,
        students: register(schoolClass.clazzId, { girls, boys }),
      })),
    })),
  }))

  gradesOf(schoolId: number): Grade[] {
    return this.schools.find((school) => school.schoolId === schoolId)?.grades ?? []
  }

  all(): SchoolClass[] {
    return this.schools.flatMap((school) => school.grades).flatMap((grade) => grade.classes)
  }

  ofTeacher({ schoolDtoList }: Teacher): SchoolClass[] {
    return schoolDtoList.flatMap(({ schoolId }) => this.gradesOf(schoolId)).flatMap((grade) => grade.classes)
  }

  /** A new class, still without students, stands in the grade that its name begins with. */
  add(schoolId: number, clazzName: string): SchoolClass {
    // One above the highest number in all schools, so that find, which knows no school, stays
    // unambiguous.
    const clazzId = Math.max(...this.all().map((schoolClass) => schoolClass.clazzId)) + 1
    const added = { clazzId, clazzName, classroomId: 3000 + clazzId, students: [] }
    const { grades } = this.schools.find((school) => school.schoolId === schoolId)!
    let grade = grades.find(({ gradeName }) => clazzName.startsWith(gradeName)) ?? grades.at(-1)
    // Reached only when the school has no grade at all: school 7 with "三年级2班" gets grade 70, named
    // "三年级".
    if (!grade) grades.push(grade = { gradeId: schoolId * 10, gradeName: clazzName.slice(0, 3), classes: [] })
    grade.classes.push(added)
    return added
  }

  find(clazzId: number): SchoolClass | undefined {
    return this.all().find((schoolClass) => schoolClass.clazzId === clazzId)
  }

  findOfStudent(studentId: number): SchoolClass | undefined {
    return this.all().find(({ students }) => students.some((student) => student.studentId === studentId))
  }
}

export const classes = worldPart(() => new Classes())

/** The class register: by name, as it lies on the teacher's desk. */
function register(clazzId: number, names: Record<keyof typeof pictures, string[]>): Student[] {
  const children = (['girls', 'boys'] as const).flatMap((kind) => names[kind].map((studentName, index) => {
    // Pictures repeat once the names outnumber them: the eighth girl has 7 % 7 = 0 and so picture
    // 2 again.
    const picture = pictures[kind][index % pictures[kind].length]
    return { studentName, studentIconPath: `/services/pictures/student-${picture}.svg` }
  }))
  // Ids follow the sorted order: class 12 starts at 1201, and a name added to the seed shifts the
  // ids of those sorted after it. Beyond 100 students they would run into the next class's ids.
  return children
    .sort((one, other) => one.studentName.localeCompare(other.studentName, 'zh'))
    .map((child, index) => ({ studentId: clazzId * 100 + index + 1, ...child }))
}
