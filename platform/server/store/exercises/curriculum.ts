import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type QuestionContent, readQuestions } from './readQuestions.ts'

/** The dictionary's levels: phase, course, edition, grade, volume. */
export interface TextbookNode {
  id: number
  dictName: string
  children?: TextbookNode[]
}

export interface ChapterNode {
  id: number
  pid: number
  label: string
  children: ChapterNode[]
}

export interface Textbook {
  /** From the phase down to the volume. */
  path: TextbookNode[]
  chapters: ChapterNode[]
}

export interface BankQuestion extends QuestionContent {
  id: number
  chapterId: number
}

const folder = join(import.meta.dirname, '../../seed/exercises')
const pictures = '/services/pictures/questions'

export const dictionary: TextbookNode[] = []
export const textbooks: Textbook[] = []
export const bankQuestions: BankQuestion[] = []

let lastNode = 0
let lastChapter = 1000
let lastQuestion = 10_000

/** Each file is one volume: its place in the dictionary, then its chapters with their questions. */
for (const file of readdirSync(folder).sort()) {
  const text = readFileSync(join(folder, file), 'utf8')
  const textbook: Textbook = { path: placeOf(text.slice(0, text.indexOf('\n')).trim().split(' ')), chapters: [] }
  textbooks.push(textbook)
  for (const { isUnit, label, questions } of readSections(text)) {
    const unit = isUnit ? undefined : textbook.chapters.at(-1)
    const chapter: ChapterNode = { id: ++lastChapter, pid: unit?.id ?? 0, label, children: [] }
    ;(unit?.children ?? textbook.chapters).push(chapter)
    bankQuestions.push(...questions.map((question) => ({ id: ++lastQuestion, chapterId: chapter.id, ...question })))
  }
}

/** Questions below the headings of their chapters; a unit has one mark, what is in it two. */
export function readSections(text: string): { isUnit: boolean; label: string; questions: QuestionContent[] }[] {
  return text.split(/^(?=#+ )/m).filter((section) => section.startsWith('#')).map((section) => {
    const [heading = '', ...lines] = section.split('\n')
    return { isUnit: !heading.startsWith('##'), label: heading.replace(/^#+ /, ''), questions: readQuestions(lines.map(completePictures)) }
  })
}

function placeOf(names: string[]): TextbookNode[] {
  const path: TextbookNode[] = []
  for (const dictName of names) {
    const siblings = path.length ? path.at(-1)!.children ??= [] : dictionary
    let node = siblings.find((sibling) => sibling.dictName === dictName)
    if (!node) siblings.push(node = { id: ++lastNode, dictName })
    path.push(node)
  }
  return path
}

/** "![](clock.svg)" stands for a picture of the folder, and so does the bare name in a tag. */
function completePictures(line: string): string {
  return line.replace(/!\[\]\((.+?)\)/g, '<img src="$1">').replace(/src="(?!\/)/g, `src="${pictures}/`)
}

/** By the ids of its path, in any form that travels. */
export function findTextbook(ids: unknown[]): Textbook | undefined {
  return textbooks.find(({ path }) => path.every(({ id }, level) => id === Number(ids[level])))
}

export function textbookOfChapter(chapterId: number): Textbook | undefined {
  return textbooks.find(({ chapters }) => chapterAndBelow(chapters, chapterId).length > 0)
}

export function chapterNamed(label: string): ChapterNode | undefined {
  return textbooks.flatMap(({ chapters }) => chapters.flatMap(({ children }) => children)).find((chapter) => chapter.label === label)
}

/** The ids of a chapter and of all below it; none when it doesn't stand there. */
export function chapterAndBelow(chapters: ChapterNode[], chapterId: number): number[] {
  for (const { id, children } of chapters) {
    const found = id === chapterId ? [id, ...children.map((child) => child.id)] : chapterAndBelow(children, chapterId)
    if (found.length) return found
  }
  return []
}
