/** Kinds of questions by the number that the exercise service gives them. */
export const questionTypes = { single: 1, open: 2, fillIn: 3, multiple: 4, trueFalse: 5 } as const

export const questionLetters = [...'ABCDEFGHIJKL']

/** What a question says, all texts as HTML. */
export interface QuestionContent {
  questionTypes: number
  title: string
  /** By letter, as far as the question has them. */
  options: Record<string, string>
  /** The letters of a choice question. */
  answer1: string
  /** One text for each blank; one text for the other types. */
  answer2: string | string[]
  parse: string
  /** 1 (easy) to 5. */
  diff: number
  knowledge: string[]
  remark: string
}

export const difficulties = ['容易', '较易', '一般', '较难', '困难']

const typeLabels: Record<string, number> = {
  单选题: questionTypes.single,
  选择题: questionTypes.single,
  多选题: questionTypes.multiple,
  判断题: questionTypes.trueFalse,
  填空题: questionTypes.fillIn,
  解答题: questionTypes.open,
}
const start = new RegExp(`^\\s*(?:\\d+\\s*[.．、]\\s*)?【(${Object.keys(typeLabels).join('|')})】`)
const note = /^\s*【(答案|解析|知识点|难度|备注)】\s*/
const option = /^\s*([A-L])\s*[.．、]\s*/

interface Draft {
  type: number
  title: string[]
  options: Record<string, string[]>
  /** What follows each of the words in brackets, line by line. */
  notes: Record<string, string[]>
}

/**
 * Reads questions as teachers write them down, one paragraph of HTML a line: the kind in brackets before the
 * text, lettered options, then 【答案】, 【解析】, 【知识点】, 【难度】 and 【备注】. What stands before the first
 * question is a heading and no part of any.
 */
export function readQuestions(paragraphs: string[]): QuestionContent[] {
  const drafts: Draft[] = []
  let lines: string[] | undefined
  for (const html of paragraphs) {
    const text = plainText(html)
    const [begun, label = ''] = start.exec(text) ?? []
    const [noted, field = ''] = note.exec(text) ?? []
    const [lettered, letter = ''] = option.exec(text) ?? []
    const draft = drafts.at(-1)
    if (begun) {
      const next: Draft = { type: typeLabels[label]!, title: [], options: {}, notes: {} }
      drafts.push(next)
      lines = next.title
      lines.push(cutStart(html, begun.length))
    } else if (draft && noted) {
      lines = draft.notes[field] ??= []
      lines.push(cutStart(html, noted.length))
    } else if (draft && lettered && isChoice(draft.type) && !draft.notes.答案) {
      lines = draft.options[letter] ??= []
      lines.push(cutStart(html, lettered.length))
    } else if (text.trim() || html.includes('<img') || html.includes('<table')) {
      lines?.push(html)
    }
  }
  return drafts.map(toContent)
}

function toContent({ type, title, options, notes }: Draft): QuestionContent {
  const { 答案: answers = [], 解析: parse = [], 难度: diff = [], 知识点: knowledge = [], 备注: remark = [] } = notes
  const answer = answers.map(plainText).join('')
  const letters = questionLetters.filter((letter) => answer.toUpperCase().includes(letter)).join('')
  return {
    questionTypes: type === questionTypes.single && letters.length > 1 ? questionTypes.multiple : type,
    title: paragraphsOf(title),
    options: Object.fromEntries(Object.entries(options).map(([letter, lines]) => [letter, lines.join('<br>')])),
    answer1: isChoice(type) ? letters : '',
    answer2: readAnswer(type, answers),
    parse: paragraphsOf(parse),
    diff: difficulties.indexOf(plainText(diff.join('')).trim()) + 1 || 1,
    knowledge: plainText(knowledge.join('、')).split(/[、，,]/).map((name) => name.trim()).filter(Boolean),
    remark: paragraphsOf(remark),
  }
}

function readAnswer(type: number, lines: string[]): string | string[] {
  if (isChoice(type)) return ''
  if (type === questionTypes.trueFalse) return /正确|对|√|T/i.test(lines.join('')) ? '正确' : '错误'
  // The semicolon of an entity such as "&lt;" parts no answers.
  if (type === questionTypes.fillIn) return lines.join('').split(/；|(?<!&\w{1,8});/).map((text) => text.trim())
  return paragraphsOf(lines)
}

export const isChoice = (type: number) => type === questionTypes.single || type === questionTypes.multiple

const paragraphsOf = (lines: string[]) => lines.filter(Boolean).map((line) => (line.startsWith('<table') ? line : `<p>${line}</p>`)).join('')

const entities: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&amp;': '&', '&quot;': '"', '&nbsp;': ' ' }

export function plainText(html: string): string {
  return html.replace(/<[^>]*>/g, '').replace(/&\w+;/g, (entity) => entities[entity] ?? entity)
}

/** Takes the first characters of the text away; a tag among them stays as long as there is text in it. */
function cutStart(html: string, count: number): string {
  let left = count
  return html.replace(/<[^>]*>|&\w+;|[^<]/gu, (piece) => (piece.startsWith('<') || left-- <= 0 ? piece : '')).replace(/<(\w+)><\/\1>/g, '')
}
