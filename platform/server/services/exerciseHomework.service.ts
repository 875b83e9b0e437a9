/*
 * Runs homework from the class list to the reports. Creating and editing both pass through
 * readAssignment, which gives either the checked fields or the text of a refusal. Questions come
 * from the teacher's basket or, for homework on paper, from the request, and copyContent puts them
 * back into the basket. Both report routes share one lookup and differ only in the function that
 * shapes the result.
 */
import { toDataURL } from 'qrcode'
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { accounts, type Teacher } from '../store/accounts.ts'
import { classes } from '../store/classes.ts'
import { exercises } from '../store/exercises.ts'
import { homeworkBook } from '../store/homework.ts'
import { withOldToken } from '../store/signedIn.ts'
import { answerReport, homeworkRow, studentReport } from './exercises/homeworkReports.ts'

/** Classes, the homework they get, and how they have done. */
export default defineService({
  base: '/api/exercise/work',
  routes: {
    'GET /classNameList': withOldToken(({ world }, teacher) =>
      oldSystem.success(classes(world).ofTeacher(teacher).map(({ clazzId, clazzName }) => ({ id: clazzId, clazzName })))),

    'POST /addClassName': withOldToken(({ world, body }, teacher) => {
      // Trimmed before the checks, so a name of blanks counts as empty and " 3班 " collides with
      // "3班".
      const clazzName = String(body?.clazzName ?? '').trim()
      // A new class goes to the first school in the teacher's list.
      const [school] = teacher.schoolDtoList
      if (!clazzName) return oldSystem.refusal('班级名称不能为空')
      if (!school) return oldSystem.refusal('您还没有加入学校，不能添加班级')
      if (classes(world).ofTeacher(teacher).some((schoolClass) => schoolClass.clazzName === clazzName)) return oldSystem.refusal('班级名称已存在')
      classes(world).add(school.schoolId, clazzName)
      return oldSystem.success()
    }),

    'POST /addShooleWork': withOldToken((exchange, teacher) => {
      const { world, body } = exchange
      const fields = readAssignment(exchange, teacher)
      // A string is a refusal; past this line the fields are complete.
      if (typeof fields === 'string') return oldSystem.refusal(fields)
      const isOnPaper = Number(body.exerciseType) === 1
      const store = exercises(world)
      // On paper the questions come by id in the order of the request, and ids the store doesn't
      // know are left out. Otherwise the whole basket is taken, and an empty one is refused.
      const questions = isOnPaper
        ? (body.dtoList as { questionId: number }[]).map(({ questionId }) => store.find(questionId)).filter((question) => question !== undefined)
        : store.basketOf(teacher.userId)
      if (!isOnPaper && !questions.length) return oldSystem.refusal('习题篮为空，请先选择题目')
      return oldSystem.success(homeworkBook(world).add({ ...fields, exerciseType: Number(isOnPaper), questions }).id)
    }),

    'PUT /editShooleWork': withOldToken((exchange, teacher) => {
      const homework = homeworkBook(exchange.world).find(teacher.userId, exchange.body?.id)
      const fields = readAssignment(exchange, teacher)
      if (!homework) return oldSystem.refusal('作业不存在')
      if (typeof fields === 'string') return oldSystem.refusal(fields)
      // Overwrites just what readAssignment returns, so the questions and the exerciseType stay as
      // they were given.
      Object.assign(homework, fields)
      return oldSystem.success()
    }),

    'GET /shooleWorkList': withOldToken(({ world, query }, { userId }) => {
      const schoolClass = classes(world).find(Number(query.get('clazzId')))
      // Pages count from 1. By default the first 50 are shown; page 2 of size 50 takes the places
      // 50 to 99.
      const [page, size] = [Number(query.get('pageNum') ?? 1), Number(query.get('pageSize') ?? 50)]
      // An unknown class matches no homework, so the list is empty and the rows below can count on
      // schoolClass being there.
      const found = homeworkBook(world).given.filter(({ teacherId, clazzIds }) => schoolClass && teacherId === userId && clazzIds.includes(schoolClass.clazzId))
      return oldSystem.success({
        list: found.slice((page - 1) * size, page * size).map((homework) => homeworkRow(homework, schoolClass!)),
        total: found.length,
      })
    }),

    'DELETE /delShooleWork': withOldToken(({ world, body }, { userId }) => {
      const homework = homeworkBook(world).find(userId, body?.id)
      if (!homework) return oldSystem.refusal('作业不存在')
      homeworkBook(world).delete(homework)
      return oldSystem.success()
    }),

    'POST /copyContent': withOldToken(({ world, body }, { userId }) => {
      const homework = homeworkBook(world).find(userId, body?.id)
      if (!homework) return oldSystem.refusal('作业不存在')
      // Adds to the basket instead of replacing it: what lies there comes first, then the
      // homework's questions.
      exercises(world).fillBasket(userId, [...exercises(world).basketOf(userId), ...homework.questions].map(({ id }) => id))
      return oldSystem.success()
    }),

    'GET /getHomeWorkReportStudentList': withOldToken((exchange, teacher) => report(exchange, teacher, studentReport)),
    'GET /getHomeWorkReportAnswerList': withOldToken((exchange, teacher) => report(exchange, teacher, answerReport)),

    /** The code leads to the homework; its picture comes as text. */
    'POST /qrCodePicture': withOldToken(async ({ body }) =>
      (body?.scene ? oldSystem.success(await toDataURL(String(body.scene), { width: 430, margin: 1 })) : oldSystem.refusal('二维码生成失败'))),

    'GET /getUserInfoByToken': withOldToken(({ world }, teacher) => oldSystem.success({ sessionUser: accounts(world).record(teacher) })),
  },
})

/**
 * The homework is looked up together with the teacher's id. A missing homework and a missing class
 * get the same refusal, and make runs only when both are there.
 */
function report({ world, query }: Exchange, { userId }: Teacher, make: typeof studentReport | typeof answerReport) {
  const homework = homeworkBook(world).find(userId, query.get('exerciseId'))
  const schoolClass = classes(world).find(Number(query.get('clazzId')))
  return homework && schoolClass ? oldSystem.success(make(homework, schoolClass)) : oldSystem.refusal('作业不存在')
}

/** What the teacher fills in for a homework, or why it won't do. */
function readAssignment({ world, body }: Exchange, teacher: Teacher) {
  // Tells its two outcomes apart by type: a string says why it is refused, an object holds the
  // fields to store. Callers must test for the string before using the fields.
  const { exerciseTitle, startTime, endTime, clazzIds = [] } = body ?? {}
  // Times are kept as milliseconds. A missing or unreadable date becomes NaN.
  const [start, end] = [Date.parse(startTime), Date.parse(endTime)]
  if (!exerciseTitle) return '作业名称不能为空'
  // Written as a negation because every comparison with NaN is false: this refuses unreadable
  // dates too, which start >= end would let through. Equal times are refused as well.
  if (!(start < end)) return '截至时间必须晚于开始时间'
  const own = classes(world).ofTeacher(teacher).map(({ clazzId }) => clazzId)
  const chosen = (clazzIds as unknown[]).map(Number)
  // The length is tested separately since every() is true for an empty list. One class outside the
  // teacher's own refuses the whole homework: with own classes 1 and 2, a choice of 2 and 5 fails.
  if (!chosen.length || !chosen.every((id) => own.includes(id))) return '班级不存在'
  return { teacherId: teacher.userId, exerciseTitle: String(exerciseTitle), startTime: start, endTime: end, clazzIds: chosen }
}
