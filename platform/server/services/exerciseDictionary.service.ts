/*
 * Answers the choices by which exercises are sorted and found. Fixed lists go through codeOptions,
 * while textbooks come from the shared curriculum tree, walked level by level along the names in
 * levels. Two routes narrow that tree to what the teacher has written questions for.
 */
import type { Exchange } from '../exchange.ts'
import { defineService, oldSystem } from '../service.ts'
import { exercises } from '../store/exercises.ts'
import { type ChapterNode, dictionary, findTextbook, type TextbookNode, textbookOfChapter } from '../store/exercises/curriculum.ts'
import { difficulties, questionTypes } from '../store/exercises/readQuestions.ts'
import { withOldToken } from '../store/signedIn.ts'
import { usages } from './exercises/questionRow.ts'

const { single, multiple, trueFalse, fillIn, open } = questionTypes
/**
 * The order is that of the tree from the top down. The cascade, the textbook lookup and the field
 * names of getDictList all depend on it.
 */
const levels = ['phase', 'course', 'edition', 'grade', 'volume']

/**
 * Returns a handler, so the answer is built anew for each request. Code 2 gets the id 302 and the
 * code "2" as text.
 */
const codeOptions = (names: [code: number, cnCodeName: string][]) => () =>
  oldSystem.success(names.map(([code, cnCodeName]) => ({ id: 300 + code, code: String(code), cnCodeName })))

/** The exercise books' option lists, textbooks, chapters and knowledge points. */
export default defineService({
  base: '/api/exercise/dict',
  routes: {
    'GET /getQuestionBankDiffType': withOldToken(codeOptions(difficulties.map((name, index) => [index + 1, name]))),
    'GET /getQuestionBankType': withOldToken(codeOptions(Object.values(usages).map(({ code, name }) => [code, name]))),
    'GET /getQuestionBankQuestionTypes': withOldToken(codeOptions([[single, '单选题'], [multiple, '多选题'], [trueFalse, '判断题'], [fillIn, '填空题'], [open, '解答题']])),
    'GET /getErrorTypeList': withOldToken(codeOptions([[1, '题目有误'], [2, '答案有误'], [3, '解析有误'], [4, '图片或公式不显示'], [5, '知识点不符'], [6, '其他']])),

    'GET /getDictPhaseList': withOldToken(() => oldSystem.success(withoutChildren(dictionary))),

    'GET /getCascadeList': withOldToken(({ query }) => {
      const chosen = levels.filter((level) => query.has(level))
      // Each step goes from the chosen node to its children: no level gives the phases, phase and
      // course give the editions. Levels must be named from the phase down without a gap, since
      // each id is sought only among the children of the one before. An unknown id ends in an
      // empty list.
      const below = chosen.reduce<TextbookNode[]>(
        (nodes, level) => nodes.find(({ id }) => id === Number(query.get(level)))?.children ?? [],
        dictionary,
      )
      return oldSystem.success(withoutChildren(below))
    }),

    'GET /getFullTree': withOldToken(() => oldSystem.success(dictionary)),
    'GET /getLessonChapterList': withOldToken((exchange) => oldSystem.success(chaptersOf(exchange))),

    /** The textbooks for which the teacher has written questions. */
    'GET /getDictList': withOldToken(({ world }, { userId }) => {
      // The set lists a textbook once however many questions point to it. Chapters without a
      // textbook are dropped below.
      const used = new Set(exercises(world).ofTeacher(userId).map(({ chapterId }) => textbookOfChapter(chapterId)))
      // Flattens the path into one record with phaseId, phaseName, courseId, courseName and so on.
      return oldSystem.success([...used].flatMap((textbook) => textbook ? [Object.fromEntries(textbook.path.flatMap(({ id, dictName }, level) =>
        [[`${levels[level]}Id`, id], [`${levels[level]}Name`, dictName]]))] : []))
    }),

    /** The chapters for which the teacher has written questions. */
    'GET /getChapteQuestionRelateList': withOldToken((exchange, { userId }) => {
      const used = exercises(exchange.world).ofTeacher(userId).map(({ chapterId }) => chapterId)
      // Children are narrowed first, so a chapter without questions stays when one below it has
      // some. The spread makes copies, which leaves the shared curriculum whole.
      const keep = (chapters: ChapterNode[]): ChapterNode[] => chapters
        .map((chapter) => ({ ...chapter, children: keep(chapter.children) }))
        .filter(({ id, children }) => children.length || used.includes(id))
      return oldSystem.success(keep(chaptersOf(exchange)))
    }),

    'GET /getKnowledgeList': withOldToken(({ world, query }) =>
      oldSystem.success(exercises(world).searchKnowledge(Number(query.get('courseId')), query.get('search') ?? ''))),
  },
})

/**
 * Needs all five levels in the query to name a textbook; when none is found the chapters are
 * empty.
 */
const chaptersOf = ({ query }: Exchange) => findTextbook(levels.map((level) => query.get(level)))?.chapters ?? []

const withoutChildren = (nodes: TextbookNode[]) => nodes.map(({ id, dictName }) => ({ id, dictName }))
