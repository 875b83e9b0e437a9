import { bankQuestions, type ChapterNode, type Textbook, textbooks } from '../../store/exercises/curriculum.ts'
import { bookPagesOf, slidesOf } from './pages.ts'

/** A presentation or a book of the library. Its pages are made when somebody looks at them. */
export interface Volume {
  id: number
  title: string
  textbook: Textbook
  /** The chapter of a presentation. */
  chapter?: ChapterNode
  pages(): string[]
}

const lessons = ['教学课件', '预习导学', '课堂练习', '易错题讲评', '复习课件']
const authors = ['王老师', '陈老师', '李老师', '刘老师', '赵老师']
const books = { 课本: {}, 练习册: { hasContents: false }, 教师用书: { hasAnswers: true }, 单元测试: {} }

/** Chapters with many questions have presentations of all authors, the others of one. */
const isPopular = (id: number) => bankQuestions.filter(({ chapterId }) => chapterId === id).length > 8

export const coursewares: Volume[] = textbooks.flatMap((textbook) =>
  textbook.chapters.flatMap(({ children }) => children).flatMap((chapter) =>
    authors.slice(0, isPopular(chapter.id) ? authors.length : 1).flatMap((author, row) =>
      lessons.map((lesson, index) => {
        const title = `${chapter.label.replace(/^\d+ /, '')} ${lesson}（${author}）`
        return { id: chapter.id * 100 + row * 10 + index, title, textbook, chapter, pages: () => slidesOf(textbook, chapter, title) }
      }))))

/** What the resource service calls a presentation, once a teacher has looked at it or taken it. */
export const registeredId = (id: number) => 70_000_000 + id

export const electronicBooks: Volume[] = textbooks.flatMap((textbook) => {
  const [, course, , grade, volume] = textbook.path.map(({ dictName }) => dictName)
  return Object.entries(books).map(([kind, parts], index) => {
    const title = `${course} ${grade}${volume} ${kind}`
    return { id: textbook.path[4]!.id * 10 + index, title, textbook, pages: () => bookPagesOf(textbook, title, parts) }
  })
})
