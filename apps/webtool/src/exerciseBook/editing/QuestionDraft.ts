import type { ExerciseQuestion, Id, OptionTexts, QuestionType } from '../records'
import type { KnowledgePoint } from '../stores/exerciseBaseData'

/** What all types of questions have in common while they are written. */
export interface QuestionDraft {
  questionType: QuestionType
  title: string
  parse: string
  remark: string
  diff: Id
  knowledge: KnowledgePoint[]
}

export const emptyDraft = (questionType: QuestionType): QuestionDraft =>
  ({ questionType, title: '', parse: '', remark: '', diff: '', knowledge: [] })

/** The fields of a question's answer, in the form of its type. */
export type AnswerFields = Partial<Pick<ExerciseQuestion, 'title' | 'answerList' | 'answer1' | 'answer2' | 'gapFillingAnswerCount' | 'questionType'>> & OptionTexts
