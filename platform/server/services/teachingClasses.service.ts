/*
 * Serves and changes the classes of courses with their students and groups, and records comments
 * on students for the old system. The handlers work on the very objects that courses(world) hands
 * out, so an assignment or a push already is the change. A student's entry in a class has an id of
 * its own besides the studentId: kickOut takes the entry's id, whereas groups hold student ids.
 * Ids from requests pass through Number first, since queries carry text and the comparisons are
 * strict.
 */
import { defineService, newSystem, oldSystem } from '../service.ts'
import reviewTypes from '../seed/reviews.json' with { type: 'json' }
import { classRecords } from '../store/classRecords.ts'
import type { Student } from '../store/classes.ts'
import { courses } from '../store/courses.ts'
import { withAccessToken, withOldToken } from '../store/signedIn.ts'

const member = ({ studentId, studentName, studentIconPath }: Student) => ({ studentId, studentName, userIconPath: studentIconPath, sourceType: 1 })

/** Classes that have a course: students, groups, and the comments that class management gives, too. */
export default defineService({
  base: '/services/gateway/api',
  routes: {
    'GET /resource/course/getCourseClazzList': withAccessToken(({ world, query }) =>
      newSystem.success(courses(world).get(Number(query.get('courseId'))).classes.map(({ id, clazzName }) => ({ id, clazzName })))),

    'POST /resource/course/addCourseClazz': withAccessToken(({ world, body }) => {
      const all = courses(world)
      // Class ids and group ids come from the same newId; a new class starts empty and is filled
      // by other calls.
      all.get(Number(body.courseId)).classes.push({ id: all.newId(), clazzName: String(body.bizName), students: [], groups: [] })
      return newSystem.success()
    }),

    'POST /resource/course/batchAddCourseClazz': withAccessToken(({ world, body }) => {
      const all = courses(world)
      // An empty list attaches nothing and still succeeds.
      for (const { clazzId } of body.clazzList as { clazzId: string }[]) all.attach(all.get(Number(body.courseId)), Number(clazzId))
      return newSystem.success()
    }),

    'POST /resource/course/updateCourseClazz': withAccessToken(({ world, body }) => {
      const found = courses(world).findClass(Number(body.id))
      if (!found) return newSystem.refusal('班级不存在')
      found.clazzName = String(body.bizName)
      return newSystem.success()
    }),

    'POST /resource/course/delCourseClazz': withAccessToken(({ world, body }) => {
      const all = courses(world)
      // findClass would give the class alone, but removing it needs the course whose list holds
      // it.
      const course = all.find((each) => each.classes.some(({ id }) => id === Number(body.id)))
      if (!course) return newSystem.refusal('班级不存在')
      course.classes = course.classes.filter(({ id }) => id !== Number(body.id))
      return newSystem.success()
    }),

    'GET /resource/course/getCourseClazzStudentList': withAccessToken(({ world, query }) =>
      newSystem.success(courses(world).findClass(Number(query.get('id')))?.students.map(({ id, student }) => ({
        id, studentName: student.studentName, studentNo: `2026${student.studentId}`, telephone: `s${student.studentId}`,
      })) ?? [])),

    'POST /resource/course/kickOut': withAccessToken(({ world, body }) => {
      const found = courses(world).findClassOfStudent(Number(body.id))
      if (!found) return newSystem.refusal('学生不存在')
      // Read before the entry is removed: groups know the student only by studentId, so kicking
      // out entry 12 of student 7 means taking 7 out of the groups.
      const { studentId } = found.students.find(({ id }) => id === Number(body.id))!.student
      found.students = found.students.filter(({ id }) => id !== Number(body.id))
      for (const group of found.groups) group.members = group.members.filter((each) => each !== studentId)
      return newSystem.success()
    }),

    'GET /resource/course/getCourseGiveLessonsClazzList': withAccessToken(({ world, query }) => {
      const type = query.get('type')
      // Without a type every candidate passes; otherwise the comparison is made as text, so
      // bizType 2 matches "2". The students are left out of the answer.
      return newSystem.success(courses(world).candidates().filter(({ bizType }) => !type || String(bizType) === type).map(({ students: _students, ...candidate }) => candidate))
    }),

    'POST /resource/course/batchAddCourseClazzStudent': withAccessToken(({ world, body }) => {
      const all = courses(world)
      const found = all.findClass(Number(body.id))
      const ids = (body.clazzList as { clazzId: string }[]).map(({ clazzId }) => Number(clazzId))
      // Gathers the students of all chosen candidates into one list; an unknown class and a choice
      // without students get the same refusal.
      const students = all.candidates().filter(({ clazzId }) => ids.includes(clazzId)).flatMap((candidate) => candidate.students)
      if (!found || !students.length) return newSystem.refusal('该班级没有学生')
      all.enrol(found, students)
      return newSystem.success()
    }),

    'GET /resource/course/getClazzGroupingStudentList': withAccessToken(({ world, query }) => {
      const found = courses(world).findClass(Number(query.get('id')))
      // Students come in the order of members; an id without a matching student in the class drops
      // out, as its filter gives an empty list.
      return newSystem.success(found?.groups.map(({ groupingId, groupingName, members }) => ({
        groupingId,
        groupingName,
        studentList: members.flatMap((id) => found.students.filter(({ student }) => student.studentId === id).map(({ student }) => member(student))),
      })) ?? [])
    }),

    'POST /resource/course/addClazzGrouping': withAccessToken(({ world, body }) => {
      const all = courses(world)
      const groups = all.findClass(Number(body.clazzId))?.groups
      // An unknown class has no groups here and gets the same refusal as a name that the class
      // already uses.
      if (!groups || groups.some(({ groupingName }) => groupingName === body.bizName)) return newSystem.refusal('小组已存在')
      groups.push({ groupingId: all.newId(), groupingName: String(body.bizName), members: [] })
      // Sorts the class's own array on adding, because reading the groups doesn't sort.
      groups.sort((one, other) => one.groupingName.localeCompare(other.groupingName))
      return newSystem.success()
    }),

    'POST /resource/course/updateClazzGrouping': withAccessToken(({ world, body }) => {
      const found = courses(world).findGroup(Number(body.id))
      if (!found) return newSystem.refusal('小组不存在')
      found.group.groupingName = String(body.bizName)
      return newSystem.success()
    }),

    'POST /resource/course/delClazzGrouping': withAccessToken(({ world, body }) => {
      const found = courses(world).findGroup(Number(body.groupingId))
      if (!found) return newSystem.refusal('小组不存在')
      // Only the group goes: its members stay in the class and count as ungrouped again.
      found.ofClass.groups = found.ofClass.groups.filter((group) => group !== found.group)
      return newSystem.success()
    }),

    'GET /resource/course/getClazzDidNotJoinGroupingStudentList': withAccessToken(({ world, query }) => {
      const found = courses(world).findClass(Number(query.get('id')))
      // For an unknown class this is an empty set, and the answer is an empty list.
      const grouped = new Set(found?.groups.flatMap(({ members }) => members))
      return newSystem.success(found?.students.filter(({ student }) => !grouped.has(student.studentId)).map(({ student }) => member(student)) ?? [])
    }),

    'POST /resource/course/batchAddCourseClazzGroupingStudent': withAccessToken(({ world, body }) => {
      const found = courses(world).findGroup(Number(body.groupingId))
      if (!found) return newSystem.refusal('小组不存在')
      const ids = (body.studentList as { studentId: number }[]).map(({ studentId }) => Number(studentId))
      // A student is in one group at the most.
      for (const group of found.ofClass.groups) group.members = group.members.filter((id) => !ids.includes(id))
      // Has to follow the removal, which clears the target group too, so a member added again
      // isn't doubled: with A [1, 2] and B [3], adding 2 and 3 to B gives A [1] and B [2, 3].
      found.group.members.push(...ids)
      return newSystem.success()
    }),

    'POST /resource/course/delGroupingStudent': withAccessToken(({ world, body }) => {
      const found = courses(world).findGroup(Number(body.groupingId))
      if (!found) return newSystem.refusal('小组不存在')
      // The id here is a studentId, not the entry's id that kickOut takes; one that isn't in the
      // group changes nothing.
      found.group.members = found.group.members.filter((id) => id !== Number(body.id))
      return newSystem.success()
    }),

    'GET /oldSystem/cloudClass/clazzManage/getSchoolMoralStatistics': withOldToken(({ world, query }) =>
      oldSystem.success(courses(world).findClass(Number(query.get('clazzId')))?.students
        .map(({ student }) => ({ ...student, ...classRecords(world).marksOf(student.studentId) })) ?? [])),

    'GET /oldSystem/cloudClass/clazzManage/getReviewsType': withOldToken(() => oldSystem.success(reviewTypes)),

    'POST /oldSystem/cloudClass/clazzManage/addReviews': withOldToken(({ world, body }) => {
      const item = [...reviewTypes.praiseList, ...reviewTypes.toBeImprovedList].find(({ id }) => id === Number(body.dictId))
      // A missing list becomes an empty one and ends in the refusal below.
      const studentIds = (body.studentIds as unknown[] ?? []).map(Number)
      if (!item || !studentIds.length) return oldSystem.refusal('点评内容不完整')
      // The number passed on is the ext1 of the seed's item, not something that the request sets.
      classRecords(world).review({ clazzId: Number(body.clazzId), dictId: item.id, studentIds }, Number(item.ext1))
      return oldSystem.success()
    }),
  },
})
