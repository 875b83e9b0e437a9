/*
 * Composes the HTML of slides and book pages from the question bank. Both page builders gather the
 * questions of a chapter, put them through the same question and answer formatting, and return an
 * array whose order is the page order. The pages are fragments without styles; class names such as
 * cover and options are what drawPage has rules for.
 */
import { type BankQuestion, bankQuestions, chapterAndBelow, type ChapterNode, type Textbook } from '../../store/exercises/curriculum.ts'

/** What a page shows, as HTML. */
type Page = string

const questionsOf = (chapters: ChapterNode[], id: number) => {
  const ids = chapterAndBelow(chapters, id)
  return bankQuestions.filter(({ chapterId }) => ids.includes(chapterId))
}

const nameOf = ({ path }: Textbook) => path.map(({ dictName }) => dictName).join(' ')

function showQuestion({ title, options }: BankQuestion): string {
  const letters = Object.entries(options).map(([letter, html]) => `<div>${letter}. ${html}</div>`).join('')
  // A question without options gives an empty string for letters, and so no empty options grid.
  return title + (letters && `<div class="options">${letters}</div>`)
}

function showAnswer({ answer1, answer2, parse }: BankQuestion): string {
  // A filled answer1 wins, then the parts of an array, then answer2 as HTML. Its outer paragraph
  // is taken off because the result goes into a paragraph again: two paragraphs a and b become
  // "a</p><p>b", which the wrapper closes correctly.
  const answer = answer1 || (Array.isArray(answer2) ? answer2.join('；') : answer2.replace(/^<p>(.*)<\/p>$/s, '$1'))
  return `<p><b>答案：</b>${answer}</p>${parse}`
}

/** With the first picture that its questions have. */
function cover(title: string, line: string, questions: BankQuestion[] = []): Page {
  // Questions without a picture are skipped; if none has one, the cover shows text alone.
  const picture = questions.map((question) => /<img[^>]*>/.exec(question.title)?.[0]).find(Boolean) ?? ''
  return `<div class="cover">${picture}<h1>${title}</h1><p>${line}</p></div>`
}

/** The slides of a lesson: what it is about, then one question after the other, each with its answer behind it. */
export function slidesOf(textbook: Textbook, chapter: ChapterNode, title: string): Page[] {
  const questions = questionsOf(textbook.chapters, chapter.id)
  // The set drops repeated points and keeps the order in which they first appear, so the goals
  // follow the questions.
  const knowledge = [...new Set(questions.flatMap((question) => question.knowledge))]
  // Five questions or more give 13 slides: cover, goals, ten for questions and answers, and the
  // closing one. A chapter without questions still has three.
  return [
    cover(title, nameOf(textbook), questions),
    `<h1>学习目标</h1>${knowledge.slice(0, 5).map((point, index) => `<p>${index + 1}. ${point}</p>`).join('')}`,
    ...questions.slice(0, 5).flatMap((question, index) => [
      `<h1>想一想 ${index + 1}</h1>${showQuestion(question)}`,
      `<h1>想一想 ${index + 1}</h1>${showAnswer(question)}`,
    ]),
    cover('今天学会了什么？', '和同桌说一说'),
  ]
}

/** The pages of a book: cover, contents, and each chapter from a page of its own on. */
export function bookPagesOf(textbook: Textbook, title: string, { hasContents = true, hasAnswers = false }): Page[] {
  const chapters = textbook.chapters.flatMap((unit) => unit.children.map((chapter) => ({ unit, chapter })))
  const contents = textbook.chapters.map((unit) => `<p><b>${unit.label}</b></p>${unit.children.map(({ label }) => `<p>　${label}</p>`).join('')}`)
  return [
    cover(title, nameOf(textbook), textbook.chapters.flatMap(({ id }) => questionsOf(textbook.chapters, id))),
    ...(hasContents ? [`<h1>目录</h1>${contents.join('')}`] : []),
    ...chapters.flatMap(({ unit, chapter }) => {
      // The number goes inside the first paragraph of the title, to stand on the same line as the
      // text.
      const shown = questionsOf(textbook.chapters, chapter.id).slice(0, 6).map((question, index) =>
        showQuestion({ ...question, title: question.title.replace('<p>', `<p><b>${index + 1}.</b> `) }) + (hasAnswers ? showAnswer(question) : ''))
      const head = `<small>${unit.label}</small><h1>${chapter.label}</h1>`
      // Five questions make a page of three under the heading and a page of two. With three or
      // fewer the second string is empty and is dropped, so no blank page appears; the heading
      // keeps the first page even without questions.
      return [head + shown.slice(0, 3).join(''), shown.slice(3).join('')].filter(Boolean)
    }),
  ]
}
