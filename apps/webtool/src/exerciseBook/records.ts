/** What the exercise service keeps, in its own names. Ids and codes come as numbers or as texts: compare them with `isSame`. */
export type Id = number | string

export const isSame = (one: Id | undefined, other: Id | undefined): boolean => String(one) === String(other)

/** One entry of an option list: a difficulty, a status, a question type. */
export interface CodeOption { id: Id; code: Id; cnCodeName: string }

/** One node of the textbook dictionary. Its levels: phase, subject, edition, grade, volume. */
export interface TextbookNode { id: Id; dictName: string; children?: TextbookNode[] }

// A type, as the cascading picker takes no interface.
export type ChapterNode = { id: Id; pid: Id; label: string; children?: ChapterNode[] }

export const textbookLevels = ['phase', 'course', 'edition', 'grade', 'volume'] as const
export type TextbookQuery = Partial<Record<(typeof textbookLevels)[number], Id>>

/** A textbook under which the teacher keeps own questions. */
export type OwnTextbook = Record<`${(typeof textbookLevels)[number]}${'Id' | 'Name'}`, string>

export enum QuestionType { SingleChoice = 1, OpenAnswer = 2, FillIn = 3, MultipleChoice = 4, TrueFalse = 5 }

export const optionLetters = ['A', 'B', 'C', 'D', 'E', 'F', 'G', 'H', 'I', 'J', 'K', 'L'] as const
export type OptionTexts = Partial<Record<`option${(typeof optionLetters)[number]}`, string | null>>

export interface QuestionRow extends OptionTexts {
  id: Id
  chapterId?: Id
  questionTypes: Id
  title: string
  /** The letters of a choice question. */
  answer1?: string | null
  /** The answer of the other types; a list with one text for each blank. */
  answer2?: string | string[] | null
  parse?: string | null
  diff?: Id
  knowledgeList?: { knowledgeName?: string }[] | null
  /** The teacher's note; students never see it. */
  remark?: string | null
  /** In how many homework assignments it has been. */
  arrangementCount?: number
}

/** An option or a blank, as its editor holds it. */
export interface AnswerRow { isChecked: boolean; label: string; value: string; focused: false }

/** A question as its editor sends it. The service writes `KnowledgeIds` with a capital, and `questionType` without the "s" of its lists. */
export interface ExerciseQuestion extends OptionTexts {
  id?: string
  questionType: QuestionType
  title: string
  answerList?: AnswerRow[]
  answer1?: string
  answer2?: string
  gapFillingAnswerCount?: number
  parse: string
  diff: Id
  KnowledgeIds: string
  remark: string
  search: ''
  chapterId: string
  directory: Id[]
}

/** A stored question as its editor gets it, with the textbook that it belongs to. */
export interface StoredQuestion extends Omit<QuestionRow, 'answer2'>, Partial<Record<`${(typeof textbookLevels)[number]}Id`, Id>> {
  /** Of a fill-in question the answers as JSON text. */
  answer2?: string | null
}

export interface QuestionPage { list: QuestionRow[]; total: number }

export interface ClassEntry { id: Id; clazzName: string }

export enum ExerciseType { Electronic = 0, Paper = 1 }

export interface HomeworkAssignment {
  /** "YYYY-MM-DD HH:mm:ss", like the end. */
  startTime: string
  endTime: string
  exerciseTitle: string
  clazzIds: Id[]
  exerciseType: ExerciseType
  /** Of the homework that is changed. */
  id?: Id
}

/** Homework on paper brings its questions along; electronic homework takes them from the basket. */
export interface PaperAssignment extends HomeworkAssignment {
  paperStyle: 0
  startDay: string
  endDay: string
  dtoList: (QuestionRow & { questionId: Id })[]
}

export enum ExerciseStatus { NotStarted = 0, Running = 1, Ended = 2 }

/** A homework as the records list it. */
export interface HomeworkRow {
  id: Id
  exerciseTitle: string
  exerciseType: ExerciseType
  startTime: string
  endTime: string
  exerciseStatus: ExerciseStatus | `${ExerciseStatus}`
  submitCount: number
  countTotal: number
  averageAccuracy: string
}

export interface ReportSummary {
  countTotal: number
  submitCount: number
  /** A percentage with its sign; nothing, like the ranks, until somebody has answered. */
  averageAccuracy?: string | null
  /** The average time spent, in seconds. */
  duration: number
  /** How many students are in each band of accuracy, which the service spells `sectio`. */
  ratioDistribution: { sectio: string; count: number }[]
  /** Best first. */
  ranks?: { studentName: string }[] | null
}

export interface AnsweredQuestion extends OptionTexts, Pick<QuestionRow, 'id' | 'questionTypes' | 'title' | 'parse'> {
  averageAccuracy: string
  studentMistakeNum: number
  gapFillingAnswerCount: number
  /** The answer of every type but fill-in. */
  answer1: string
  /** The answers of a fill-in question's blanks, as JSON text. */
  answer2: string
}

export interface AnswerReport {
  questionAnswerVos: AnsweredQuestion[]
  studentRespondences: { studentName: string; averageAccuracy: string }[]
}
