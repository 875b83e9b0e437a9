/*
 * Answers for schools, classes, student reviews and attendance, and finds faces in a photo at
 * fixed places. Classes come from one store and what happens in them from another, so most
 * handlers first look up the class or roll call and refuse if it is unknown. A roll call is
 * started by addAttendance, whose uuid the client sends back to check students in or count them.
 * Its entries map, keyed by student id, is the state that these handlers share and change in
 * place.
 */
import reviewTypes from '../seed/reviews.json' with { type: 'json' }
import { defineService, oldSystem } from '../service.ts'
import { accounts } from '../store/accounts.ts'
import { classes } from '../store/classes.ts'
import { checkIn, classRecords, countMissing, notCheckedIn } from '../store/classRecords.ts'
import { withOldToken } from '../store/signedIn.ts'

/**
 * Praise and criticism in one list, so that a review can be looked up by id without knowing its
 * kind.
 */
const reviewItems = [...reviewTypes.praiseList, ...reviewTypes.toBeImprovedList]

/** Where the stand-in for face recognition finds faces, as shares of the picture. */
const faces = [[0.12, 0.3], [0.3, 0.22], [0.46, 0.36], [0.62, 0.2], [0.78, 0.34]] as const

/** The class service: schools, classes, comments, roll calls and the head count. */
export default defineService({
  base: '/services/classes/cloudClass',
  routes: {
    'GET /web/whiteWare/getSessionUserByToken': withOldToken(({ world }, teacher) =>
      oldSystem.success({ sessionUser: accounts(world).record(teacher) })),

    'GET /clazzManage/findSchoolInfo': withOldToken((_exchange, { userId, schoolDtoList }) =>
      oldSystem.success(schoolDtoList.map((school) => ({ ...school, teacherId: userId })))),

    'GET /clazzManage/getClazzInfo': withOldToken(({ world, query }) =>
      oldSystem.success(classes(world).gradesOf(Number(query.get('schoolId'))).map((grade) => ({
        ...grade,
        classes: grade.classes.map(({ students: _students, ...schoolClass }) => schoolClass),
      })))),

    'GET /clazzManage/getStudents': withOldToken(({ world, query }) => {
      const schoolClass = classes(world).find(Number(query.get('clazzId')))
      if (!schoolClass) return oldSystem.refusal('班级不存在')
      const records = classRecords(world)
      // A class without a roll call has no latest one: both counts are then 0 and the students
      // have no checkStatus.
      const latest = records.latestOf(schoolClass.clazzId)
      const missing = latest ? countMissing(latest) : 0
      // The counts come from the entries of the roll call, not from the list of students: 40
      // entries with 3 missing give signIn 37.
      return oldSystem.success({
        studentList: schoolClass.students.map((student) => ({
          ...student,
          ...records.marksOf(student.studentId),
          checkStatus: latest?.entries.get(student.studentId)?.checkStatus,
        })),
        latestAttendance: latest && { uuid: latest.uuid, signTime: latest.signTime },
        signIn: latest ? latest.entries.size - missing : 0,
        unSignIn: missing,
      })
    }),

    'GET /clazzManage/getReviewsType': withOldToken(() => oldSystem.success(reviewTypes)),

    'POST /clazzManage/addReviews': withOldToken(({ world, body }) => {
      const { clazzId, dictId, studentIds } = body as { clazzId: number; dictId: number; studentIds: number[] }
      const item = reviewItems.find(({ id }) => id === dictId)
      // Stays undefined for an unknown class, and then no student passes the membership check
      // below.
      const members = classes(world).find(clazzId)?.students.map(({ studentId }) => studentId)
      // An empty list must be refused here, since the every check that follows is true for an
      // empty list.
      if (!item || !studentIds.length) return oldSystem.refusal('点评内容不完整')
      if (!studentIds.every((id) => members?.includes(id))) return oldSystem.refusal('学生不在该班级')
      // Reached only when all the students belong to the class, so a review is recorded for the
      // whole selection or not at all.
      classRecords(world).review({ clazzId, dictId, studentIds }, Number(item.ext1))
      return oldSystem.success()
    }),

    /** Page 0 is the first page, and so is page 1. */
    'GET /clazzManage/getAttendanceRecords/:page/:size': withOldToken(({ world, params, query }) => {
      const studentId = Number(query.get('studentId'))
      const history = classRecords(world).historyOf(studentId)
      const size = Number(params.size)
      // Page 3 with size 20 starts at 40; the lower bound of 0 keeps page 0 from giving a negative
      // start, which slice would count from the end.
      const start = Math.max(0, Number(params.page) - 1) * size
      // Each roll call is reduced to this student's own entry, whose fields are merged into the
      // row.
      return oldSystem.success({
        list: history.slice(start, start + size).map(({ uuid, startDate, checkTime, entries }) =>
          ({ uuid, startDate, checkTime, ...entries.get(studentId) })),
        total: history.length,
      })
    }),

    'POST /clazzManage/signIn': withOldToken(({ world, query }) => {
      const rollCall = classRecords(world).find(query.get('checkUuid') ?? '')
      const studentId = Number(query.get('checkUserId'))
      // The entry must exist already, because the set below would otherwise add a student who was
      // not called and change the counts.
      if (!rollCall?.entries.has(studentId)) return oldSystem.refusal('考勤记录不存在')
      // Any status but "1" takes the check-in back: the entry is replaced, so nothing of the
      // earlier one remains.
      if (query.get('signInStatus') === '1') checkIn(rollCall, studentId)
      else rollCall.entries.set(studentId, { checkStatus: notCheckedIn })
      return oldSystem.success()
    }),

    'POST /clazzManage/addAttendance': withOldToken(({ world, body }) => {
      // The client sends a list of classes, but the roll call is for the first one. An empty list
      // looks up class 0.
      const schoolClass = classes(world).find((body as { clazzList: number[] }).clazzList[0] ?? 0)
      if (!schoolClass) return oldSystem.refusal('班级不存在')
      // The uuid is the key to the roll call in signIn, batchSignIn and signInCount.
      return oldSystem.success(classRecords(world).startRollCall(schoolClass, body.objectName).uuid)
    }),

    'GET /clazzManage/signInCount': withOldToken(({ world, query }) => {
      const rollCall = classRecords(world).find(query.get('checkUuid') ?? '')
      const students = classes(world).find(Number(query.get('clazzId')))?.students ?? []
      if (!rollCall) return oldSystem.refusal('点名不存在')
      // Both lists below use this one test, so each student of the class stands in exactly one of
      // them.
      const isMissing = (id: number) => rollCall.entries.get(id)?.checkStatus === notCheckedIn
      return oldSystem.success({
        unSignInStudentList: students.filter(({ studentId }) => isMissing(studentId)),
        signInStudentList: students.filter(({ studentId }) => !isMissing(studentId)),
      })
    }),

    'POST /clazzManage/batchSignIn': withOldToken(({ world, body }) => {
      const { checkUuid, studentIds } = body as { checkUuid: string; studentIds: number[] }
      const rollCall = classRecords(world).find(checkUuid)
      // All ids are checked before the first check-in, so a refusal leaves the roll call as it
      // was. An empty list passes and changes nothing.
      if (!rollCall || !studentIds.every((id) => rollCall.entries.has(id))) return oldSystem.refusal('学生不在本次点名中')
      studentIds.forEach((id) => checkIn(rollCall, id))
      return oldSystem.success()
    }),

    'POST /clazzManage/headCount': withOldToken(({ body }) => {
      // Only the size of the picture matters, not what it shows. At 1000 by 600 the first face is
      // at x 120, y 180 and measures 100 by 102.
      const size = readPngSize(String(body?.imageBas64))
      if (!size) return oldSystem.refusal('图片无法识别')
      const faceInfos = faces.map(([left, top]) => ({
        x: Math.round(left * size.width),
        y: Math.round(top * size.height),
        width: Math.round(0.1 * size.width),
        height: Math.round(0.17 * size.height),
      }))
      return oldSystem.success({ success: true, detectionMsg: '', faceInfo: { faceInfos } })
    }),
  },
  controls: {
    /** What teachers have recorded since the board opened. */
    classRecords(world) {
      const { reviews, rollCalls } = classRecords(world)
      // Seeded roll calls are left out. The entries map is replaced by a plain array of the ids
      // that were checked in, as a Map turns into an empty object in JSON.
      const called = rollCalls.filter(({ isSeeded }) => !isSeeded).map(({ entries, ...rollCall }) => ({
        ...rollCall,
        arrived: [...entries].filter(([, { checkStatus }]) => checkStatus !== notCheckedIn).map(([id]) => id),
      }))
      return { reviews, rollCalls: called }
    },
  },
})

/** The size stands at a fixed place behind the signature of a PNG. */
function readPngSize(dataAddress: string): { width: number; height: number } | undefined {
  // Another picture type or plain text does not match, so content is undefined and the caller
  // refuses the picture.
  const [, content] = /^data:image\/png;base64,(.+)$/.exec(dataAddress) ?? []
  // The first 64 base64 characters decode to 48 bytes, and only 24 are needed, so a large picture
  // is not decoded whole.
  const bytes = content && Buffer.from(content.slice(0, 64), 'base64')
  // Eight bytes of signature, four of length and four of chunk type come before the width at 16
  // and the height at 20, both big-endian.
  return bytes ? { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) } : undefined
}
