/*
 * Fetches the filters and questions of the question bank and sends feedback about it. Question
 * rows pass through readQuestion, which turns them into cards with choice options and complete
 * picture addresses, so callers don't handle the raw columns. The filter lists can come back null
 * and are passed on that way.
 */
import { defHttp } from '../shell/http/defHttp'
import { settings } from '../shell/settings'

const bank = '/quenfor/teacherReadyClass'

export interface Phase { id: string | number; name: string; value: string }
export interface Subject { id: string | number; name: string }
export interface KnowledgeNode { id: string | number; label: string; children?: KnowledgeNode[] }
export interface QuestionType { id: string | number; name: string }

export interface QuestionCard {
  id: number
  questionType: string
  topicHtml: string
  /** "A" to "E", as far as the question has them. */
  options: { label: string; html: string }[]
  answerHtml: string
  parseHtml: string
}

export interface QuestionQuery { knowledgeId: string; pageNumber: number; qtype?: string; diff?: number }

export const pageSize = 10
const choiceTypes = ['单项选择', '多项选择']

export const forGradeSelectTree = () => defHttp.get<Phase[] | null>({ url: `${bank}/forGradeSelectTree` })
export const labelSearch = (labels: string) => defHttp.get<Subject[] | null>({ url: `${bank}/labelSearch`, params: { labels, type: 'course' } })
export const knowledgeTree = (phase: string, course: string) => defHttp.get<KnowledgeNode[] | null>({ url: `${bank}/knowledgeTree`, params: { course, phase } })
/**
 * The list sits inside an object here; a null answer gives undefined instead of throwing.
 */
export const getQType = async () => (await defHttp.get<{ qtype?: QuestionType[] } | null>({ url: `${bank}/getQType` }))?.qtype

type QuestionRow = Record<'qtype' | 'title' | 'answer2' | 'parse' | `option${'A' | 'B' | 'C' | 'D' | 'E'}`, string | undefined> & { id: number }

export async function testQuestionList({ knowledgeId, pageNumber, qtype, diff }: QuestionQuery) {
  // Page number and size are part of the path. An empty qtype or a diff of 0 is left out of the
  // parameters, so it sets no filter.
  const { list, total } = await defHttp.get<{ list: QuestionRow[]; total: number }>({
    url: `${bank}/testQuestionList/${pageNumber}/${pageSize}`,
    params: { knowledgeId: Number(knowledgeId), ...(qtype && { qtype }), ...(diff && { diff: String(diff) }) },
  })
  return { list: list.map(readQuestion), total }
}

function readQuestion(row: QuestionRow): QuestionCard {
  const questionType = row.qtype ?? ''
  // Other types get no options, even if their row has some. For a choice question, label "A" reads
  // the column optionA, and blank columns are dropped afterwards.
  const labels = choiceTypes.includes(questionType) ? ['A', 'B', 'C', 'D', 'E'] as const : []
  return {
    id: row.id,
    questionType,
    topicHtml: completePictures(row.title),
    options: labels.map((label) => ({ label, html: completePictures(row[`option${label}`]) })).filter(({ html }) => html),
    answerHtml: completePictures(row.answer2),
    parseHtml: completePictures(row.parse),
  }
}

/** Pictures of the bank are named without their origin. */
function completePictures(html = ''): string {
  // The leading slash in the pattern matters: an address that already has its origin doesn't match
  // and stays as it is. Missing html becomes an empty string.
  return html.replaceAll('src="/tikuimages', `src="${settings.questionPictures}/common/resource/tikuimages`)
}

export function addOpinion(opinionContext: string, opinionPath: string): Promise<unknown> {
  const data = { opinionContext, opinionPath, deviceType: '安卓', comment: '', sourceType: 4, telephone: '' }
  return defHttp.post({ url: '/cloudClass/resource/login/addOpinion', data })
}
