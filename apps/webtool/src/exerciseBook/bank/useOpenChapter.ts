import { computed } from 'vue'
import { type ChapterNode, type Id, textbookLevels } from '../records'
import { chapterPath, firstChapter } from '../stores/chapterPath'
import { useExerciseBaseData } from '../stores/exerciseBaseData'

/**
 * The chapter whose questions the bank shows: the one last chosen on any screen, else the first of its textbook. Until a
 * teacher has chosen anything it is the first there is.
 */
export function useOpenChapter() {
  const base = useExerciseBaseData()
  const chapterId = computed(() => base.chapterId || (firstChapter(base.chapter)?.id ?? ''))

  async function openStored(): Promise<void> {
    if (base.lastChaterIds.length) return
    if (base.lastIds.length === textbookLevels.length) return base.openTextbook(base.lastIds)
    await base.openFirstTextbook()
  }

  const chooseChapter = ({ id }: Pick<ChapterNode, 'id'>) => base.chooseChapter(chapterPath(base.chapter, id))

  async function chooseTextbook(path: Id[]): Promise<void> {
    await base.openTextbook(path)
    const first = firstChapter(base.chapter)
    if (first) chooseChapter(first)
  }

  return { chapterId, openStored, chooseChapter, chooseTextbook }
}
