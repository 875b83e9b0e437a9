/*
 * Answers a signed-in teacher's requests about exercise questions: paging through the bank or
 * their own, adding, replacing and deleting, reporting errors, and putting together a quick paper.
 * Handlers query the exercises store of the current world and wrap what they find in the old
 * system's success or refusal. The two paged lists filter first and leave slicing to listPage, so
 * totals count the filtered questions. Adding and replacing share saveQuestion, which makes its
 * checks before it writes.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import type { Teacher } from '../store/accounts.ts'
import { exercises, type Question } from '../store/exercises.ts'
import { textbookOfChapter } from '../store/exercises/curriculum.ts'
import { questionLetters, questionTypes } from '../store/exercises/readQuestions.ts'
import { withOldToken } from '../store/signedIn.ts'
import { arrangementCount, questionInfo, questionRow, usages } from './exercises/questionRow.ts'

const { single, multiple, trueFalse, fillIn, open } = questionTypes

/** How many of each type a quick paper is asked for. Two types share one number. */
const paperCounts: [type: number, field: string][] = [
  [single, 'choiceQuestionNum'], [multiple, 'default-key'], [trueFalse, 'trueOrFalseQuestionsNum'], [fillIn, 'gapFillingNum'], [open, 'default-key'],
]

/** The questions of the bank and the teachers' own. */
export default defineService({
  base: '/api/exercise/question',
  routes: {
    'POST /getPageList': withOldToken((exchange) => {
      const { body, world } = exchange
      // Three states: undefined leaves the filter off, true keeps questions given before, false
      // keeps those never given. A statusType of 2 gives true, and another non-empty value such as
      // 1 gives false.
      const used = body?.statusType ? Number(body.statusType) === usages.used.code : undefined
      // The chapterId after the spread overrides the one from the body, so a missing or zero
      // chapter reaches the store as -1.
      const found = exercises(world).ofBank({ ...body, chapterId: body?.chapterId || -1 })
      return listPage(exchange, found.filter((question) => used === undefined || used === arrangementCount(world, question) > 0))
    }),

    'POST /pageUserQuestion': withOldToken((exchange, { userId }) => {
      const { body, world } = exchange
      // The order of these names must match the order of a textbook's path, because the filter
      // below compares them by index. 0 stands for a level that wasn't chosen: [0, 12, 0, 0, 0]
      // asks only that the second entry of the path has id 12.
      const textbook = ['phase', 'course', 'edition', 'grade', 'volume'].map((level) => Number(body?.[level] || 0))
      // A question whose chapter has no textbook yields undefined here and drops out, even when no
      // level was chosen.
      return listPage(exchange, exercises(world).ofTeacher(userId, body).filter(({ chapterId }) =>
        textbookOfChapter(chapterId)?.path.every(({ id }, level) => !textbook[level] || textbook[level] === id)))
    }),

    'GET /userQuestionInfo': withOldToken(({ world, query }) => {
      const question = exercises(world).find(query.get('questionId'))
      return question ? oldSystem.success(questionInfo(world, question)) : oldSystem.refusal('习题不存在')
    }),

    'POST /addtextBookList': withOldToken((exchange, teacher) => saveQuestion(exchange, teacher)),
    'PUT /addtextBookList': withOldToken((exchange, teacher) => saveQuestion(exchange, teacher, Number(exchange.body?.id))),

    'DELETE /delQuestion': withOldToken(({ world, body }, { userId }) =>
      (exercises(world).delete(userId, body?.id) ? oldSystem.success() : oldSystem.refusal('习题不存在'))),

    'POST /addQCERecord': withOldToken(({ world, body }, { userId }) => {
      if (!exercises(world).find(body?.questionId)) return oldSystem.refusal('习题不存在')
      // userId comes after the spread, so the report carries the signed-in teacher even if the
      // body has a userId of its own.
      exercises(world).errorReports.push({ ...body, userId })
      return oldSystem.success()
    }),

    'GET /getQuestionTypesList': withOldToken(({ world, query }) => {
      const found = exercises(world).ofBank({ chapterId: query.get('chapterId') || -1, diff: query.get('diff') })
      // The Set leaves one entry for each type, in the order in which the types first turn up;
      // types without questions are absent rather than counted as 0.
      return oldSystem.success([...new Set(found.map((question) => question.questionTypes))].map((type) =>
        ({ questionTypes: type, count: found.filter((question) => question.questionTypes === type).length })))
    }),

    /** Takes those that have been homework least often. */
    'POST /rapidTestComposition': withOldToken(({ world, body }) => {
      // The sort is stable, so questions with equal counts stay in the order in which the store
      // gave them.
      const found = exercises(world).ofBank({ chapterId: body?.chapterIds || -1, diff: body?.diff })
        .sort((one, other) => arrangementCount(world, one) - arrangementCount(world, other))
      // The paper follows the order of paperCounts, not that of the counts. A field that wasn't
      // sent takes no questions, and a type with too few gives what it has. A shared number counts
      // for both of its types: 2 takes up to two multiple choice and up to two open questions.
      const chosen = paperCounts.flatMap(([type, field]) =>
        found.filter((question) => question.questionTypes === type).slice(0, Number(body?.[field] ?? 0)))
      return oldSystem.success(chosen.map((question) => questionRow(world, question)))
    }),
  },
})

function listPage({ world, body }: Exchange, questions: Question[]) {
  // Pages count from 1: page 2 of size 10 is slice(10, 20). A page past the end gives an empty
  // list, while total stays the full number.
  const [page, size] = [Number(body?.pageNum ?? 1), Number(body?.pageSize ?? 10)]
  const list = questions.slice((page - 1) * size, page * size).map((question) => questionRow(world, question))
  return oldSystem.success({ list, total: questions.length })
}

/** A question is replaced whole; only its knowledge points stay when none are sent. */
function saveQuestion({ world, body }: Exchange, { userId }: Teacher, id?: number) {
  const store = exercises(world)
  const { questionType, title, answer1 = '', answer2 = '', parse, diff, remark, KnowledgeIds, chapterId } = body ?? {}
  // The search covers only this teacher's questions, so somebody else's id is refused like an
  // unknown one. A replacement sent without an id arrives as NaN, which equals no id and is
  // refused too; only undefined means a new question.
  const before = store.ofTeacher(userId).find((question) => question.id === id)
  if (id !== undefined && !before) return oldSystem.refusal('习题不存在')
  if (!textbookOfChapter(Number(chapterId))) return oldSystem.refusal('章节不存在')
  if (!title) return oldSystem.refusal('题目不能为空')
  // Options come as flat fields and are kept by letter: optionA '2' and optionB '4' become { A:
  // '2', B: '4' }. Letters without text are left out.
  const saved = store.save({
    id,
    teacherId: userId,
    chapterId: Number(chapterId),
    questionTypes: Number(questionType),
    title,
    options: Object.fromEntries(questionLetters.flatMap((letter) => (body[`option${letter}`] ? [[letter, body[`option${letter}`]]] : []))),
    answer1,
    answer2: readAnswer(Number(questionType), answer2),
    parse: parse ?? '',
    diff: Number(diff),
    knowledge: KnowledgeIds ? store.knowledgeNames(String(KnowledgeIds).split(',')) : before?.knowledge ?? [],
    remark: remark ?? '',
  })
  return oldSystem.success({ id: saved!.id })
}

/**
 * Brings the second answer into the form in which it is stored. Blanks must arrive as the JSON
 * text of an array, such as ["12","12"]; text that doesn't parse throws. For true or false, '1'
 * means right and anything else wrong. Other types keep their text.
 */
function readAnswer(type: number, answer: string): string | string[] {
  if (type === fillIn) return JSON.parse(answer) as string[]
  if (type === trueFalse) return answer === '1' ? '正确' : '错误'
  return answer
}
