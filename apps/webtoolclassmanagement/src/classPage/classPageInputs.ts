export type Id = string | number

/** The chosen class. Fields are empty while none is chosen. */
export interface ClassRecord {
  schoolId: Id
  clazzId: Id
  classroomId: Id
  classChineseName: string
}

export interface Student {
  studentId: Id
  studentName: string
  studentIconPath: string
  awardedMarksNum: number
  deductionNum: number
  /** State at the latest roll call, as the service words it. */
  checkStatus?: string
}

/** The class's latest roll call, and how many students came and stayed away. */
export interface AttendanceSummary {
  latestAttendance?: { signTime: string } | null
  signIn: number
  unSignIn: number
}

/** What the class layout hands to each class page. */
export interface ClassPageInputs {
  getInfoData: ClassRecord
  studentList: Student[]
  latestAttendance?: AttendanceSummary
  /** The chosen class's students are on their way; the list still shows those of another class. */
  isAwaitingStudents: boolean
}

const notCheckedIn = '未打卡'

export function isNotCheckedIn({ checkStatus }: { checkStatus?: string }): boolean {
  return checkStatus === notCheckedIn
}
