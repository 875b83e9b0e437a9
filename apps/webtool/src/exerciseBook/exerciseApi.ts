import { createToolsHttpClient } from '../shell/http/defHttp'
import { shareRunning } from '../shell/http/shareRunning'
import { ContentType } from '../shell/http/types'
import { settings } from '../shell/settings'
import { type AnswerReport, type ChapterNode, type ClassEntry, type CodeOption, type ExerciseQuestion, ExerciseType, type HomeworkAssignment, type HomeworkRow, type Id, type OwnTextbook, type PaperAssignment, type QuestionPage, type QuestionRow, type ReportSummary, type StoredQuestion, type textbookLevels, type TextbookNode, type TextbookQuery } from './records'

function pathsOf<Name extends string>(subject: string, ...calls: Name[]) {
  return Object.fromEntries(calls.map((call) => [call, `/exercise/${subject}/${call}`])) as Record<Name, string>
}

/** Every call of the exercise service has its path here, and nowhere else. */
const paths = {
  ...pathsOf(
    'dict',
    'getQuestionBankDiffType',
    'getQuestionBankType',
    'getQuestionBankQuestionTypes',
    'getErrorTypeList',
    'getDictPhaseList',
    'getCascadeList',
    'getLessonChapterList',
    'getFullTree',
    'getDictList',
    'getChapteQuestionRelateList',
    'getKnowledgeList',
  ),
  ...pathsOf(
    'question',
    'getPageList',
    'pageUserQuestion',
    'userQuestionInfo',
    'addtextBookList',
    'delQuestion',
    'addQCERecord',
    'getQuestionTypesList',
    'rapidTestComposition',
  ),
  ...pathsOf('basket', 'addQuestionExerciseRelate', 'delQuestionExerciseRelate', 'clearQuestionExerciseRelate', 'getQERelateList'),
  ...pathsOf(
    'work',
    'classNameList',
    'addClassName',
    'addShooleWork',
    'editShooleWork',
    'shooleWorkList',
    'delShooleWork',
    'copyContent',
    'getHomeWorkReportStudentList',
    'getHomeWorkReportAnswerList',
    'qrCodePicture',
    'getUserInfoByToken',
  ),
  ...pathsOf('word', 'downExpreseOne', 'downExpreseTwo'),
}
type Call = keyof typeof paths

const client = createToolsHttpClient({ requestOptions: { urlPrefix: settings.exerciseService } })

const get = <Data>(call: Call, params?: object) => client.get<Data>({ url: paths[call], params: { ...params } })
const post = <Data = unknown>(call: Call, data: object) => client.post<Data>({ url: paths[call], data: { ...data } })
const put = (call: Call, data: object) => client.put({ url: paths[call], data: { ...data } })

/** Some calls take their fields as a form, deletions too. */
const asForm = (call: Call, data?: Record<string, Id>) => ({ url: paths[call], data, headers: { 'Content-Type': ContentType.FORM_URLENCODED } })
const postForm = (call: Call, data: Record<string, Id>) => client.post(asForm(call, data))
const remove = (call: Call, data?: Record<string, Id>) => client.delete(asForm(call, data))

/** Lists for which several parts of a screen may ask at once. */
const shared = <Row>(call: Call) => shareRunning(() => get<Row[]>(call))

export interface BankQuery { pageNum: number; pageSize: number; chapterId: Id; statusType: Id; questionTypes: Id; diff: Id }
export type MyBankQuery = { pageNum: number; pageSize: number; questionTypes: Id; diff: Id; chapterId: Id } & Record<(typeof textbookLevels)[number], Id>
export interface WordDocument {
  file: File
  /** After which of the two samples it has been written. */
  documentType: 1 | 2
  chapterId: Id
}
export interface ErrorReport { dictIds: string; content: string; questionId: string }

/** Where the service takes Word documents. One full of pictures takes its time on a school's line. */
const uploadWordUrl = '/api/exercise/word/upload'
const uploadLimitMs = 10 * 60 * 1000

/** The exercise service. It has told the teacher of a failure by the time a call rejects. */
export const exerciseApi = {
  getQuestionBankDiffType: shared<CodeOption>('getQuestionBankDiffType'),
  getQuestionBankType: shared<CodeOption>('getQuestionBankType'),
  getQuestionBankQuestionTypes: shared<CodeOption>('getQuestionBankQuestionTypes'),
  getErrorTypeList: shared<Omit<CodeOption, 'code'>>('getErrorTypeList'),
  getDictPhaseList: shared<TextbookNode>('getDictPhaseList'),
  getFullTree: shared<TextbookNode>('getFullTree'),
  getDictList: shared<OwnTextbook>('getDictList'),
  /** The entries of the level below the last one named. */
  getCascadeList: (textbook: TextbookQuery) => get<TextbookNode[]>('getCascadeList', textbook),
  getLessonChapterList: (textbook: TextbookQuery) => get<ChapterNode[]>('getLessonChapterList', textbook),

  getChapteQuestionRelateList: (textbook: TextbookQuery) => get<ChapterNode[]>('getChapteQuestionRelateList', textbook),
  getKnowledgeList: (query: { phaseId: string; courseId: string; search: string }) => get<{ id: Id; knowledgeName: string }[]>('getKnowledgeList', query),

  getPageList: (query: BankQuery) => post<QuestionPage>('getPageList', query),
  addQCERecord: (report: ErrorReport) => post('addQCERecord', report),
  pageUserQuestion: (query: MyBankQuery) => post<QuestionPage>('pageUserQuestion', query),
  userQuestionInfo: (questionId: Id) => get<StoredQuestion>('userQuestionInfo', { questionId }),
  /** Creates a question, or changes the one whose id it carries. */
  addtextBookList: (question: ExerciseQuestion) => (question.id ? put : post)('addtextBookList', question),
  /** The question types that a chapter holds at a difficulty. */
  getQuestionTypesList: (diff: Id, chapterId: Id) => get<{ questionTypes: Id }[]>('getQuestionTypesList', { diff, chapterId }),
  /** A paper by the numbers that the dialog for quick papers has written down, as JSON text. */
  rapidTestComposition: async (paramsStr: string) => (await post<QuestionRow[] | null>('rapidTestComposition', JSON.parse(paramsStr) as object)) ?? [],
  delQuestion: (id: Id) => remove('delQuestion', { id }),

  addQuestionExerciseRelate: (questionId: Id, chapterId: Id) => post('addQuestionExerciseRelate', { questionId, chapterId }),
  delQuestionExerciseRelate: (questionId: Id) => remove('delQuestionExerciseRelate', { questionId }),
  clearQuestionExerciseRelate: () => remove('clearQuestionExerciseRelate'),
  getQERelateList: () => get<QuestionRow[]>('getQERelateList'),

  downExpreseOne: () => client.getFile({ url: paths.downExpreseOne }),
  downExpreseTwo: () => client.getFile({ url: paths.downExpreseTwo }),
  /** Takes the questions of a document into the teacher's own bank; answers them. */
  uploadWord: (document: WordDocument, onUploadProgress: (progress: { progress?: number }) => void) =>
    client.post<unknown[]>({ url: uploadWordUrl, data: { ...document }, headers: { 'Content-Type': ContentType.FORM_DATA }, onUploadProgress, timeout: uploadLimitMs }, { joinPrefix: false }),

  classNameList: shared<ClassEntry>('classNameList'),
  addClassName: (clazzName: string) => postForm('addClassName', { clazzName }),
  /** Answers the id of the new homework. */
  addShooleWork: (homework: HomeworkAssignment | PaperAssignment) => post<Id>('addShooleWork', homework),
  editShooleWork: (homework: HomeworkAssignment) => put('editShooleWork', homework),
  shooleWorkList: (clazzId: Id) => get<{ list: HomeworkRow[] }>('shooleWorkList', { pageNum: 1, pageSize: 50, clazzId }),
  delShooleWork: (id: Id) => remove('delShooleWork', { id }),
  /** Copies the questions of a homework into the basket. */
  copyContent: (id: Id) => postForm('copyContent', { id }),
  getHomeWorkReportStudentList: (clazzId: Id, exerciseId: Id) => get<ReportSummary>('getHomeWorkReportStudentList', { clazzId, exerciseId }),
  getHomeWorkReportAnswerList: (clazzId: Id, exerciseId: Id) => get<AnswerReport>('getHomeWorkReportAnswerList', { clazzId, exerciseId }),
  /** The source of the picture with the code under which students open a homework. */
  qrCodePicture: (exerciseId: Id, type: ExerciseType) => post<string>('qrCodePicture', {
    scene: `JT=1&PT=${type === ExerciseType.Paper ? 2 : 1}&S=1&id=${exerciseId}`,
    page: 'pages/over/index',
    width: '',
    envVersion: 'trial',
  }),
  getUserInfoByToken: () => get<{ sessionUser: { userId?: Id; userIconPath: string; userName: string } }>('getUserInfoByToken'),
}
