import { ref } from 'vue'
import { type ChapterNode, type Id, textbookLevels, type TextbookQuery } from '../records'
import { useExerciseBaseData } from '../stores/exerciseBaseData'
import { chapterPath, firstChapter } from './chapterPath'

const toQuery = (path: Id[]): TextbookQuery => Object.fromEntries(textbookLevels.map((level, index) => [level, path[index]]))

/** The chapter whose questions the bank shows. It comes back with the next visit once the teacher has chosen one. */
export function useOpenChapter() {
  const base = useExerciseBaseData()
  const chapterId = ref<Id>('')
  /** The textbook of the tree; the first one there is, until the teacher chooses. */
  let textbook = base.lastIds

  async function openStored(): Promise<void> {
    if (base.lastChaterIds.length) {
      chapterId.value = base.chapterId
      return
    }
    if (textbook.length === textbookLevels.length) {
      await base.getChapter(toQuery(textbook))
    } else {
      if (!base.period.length) await base.getPeriod()
      await base.getDiscipline()
      await base.getTextbook()
      await base.getGrade()
      await base.getCategory()
      await base.getChapter()
      textbook = [base.period, base.discipline, base.textbook, base.grade, base.category].map(([first]) => first?.id ?? 0)
      base.handleLastChooseMapCN()
    }
    chapterId.value = firstChapter(base.chapter)?.id ?? ''
  }

  function chooseChapter({ id }: Pick<ChapterNode, 'id'>): void {
    chapterId.value = id
    base.lastIds = textbook
    base.lastChaterIds = chapterPath(base.chapter, id)
  }

  /** Fails, and leaves all as it was, when the chapters don't come. */
  async function chooseTextbook(path: Id[]): Promise<void> {
    await base.getChapter(toQuery(path))
    textbook = path
    const first = firstChapter(base.chapter)
    chapterId.value = first?.id ?? ''
    base.lastIds = path
    base.lastChaterIds = first ? chapterPath(base.chapter, first.id) : []
  }

  return { chapterId, openStored, chooseChapter, chooseTextbook }
}
