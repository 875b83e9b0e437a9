import { defineStore } from 'pinia'
import { exerciseApi } from '../exerciseApi'
import type { PaperGroup } from '../paper/paper'
import { type ChapterNode, type Id, isSame, type TextbookNode, textbookLevels, type TextbookQuery } from '../records'
import { chapterPath } from './chapterPath'
import { keepIn } from './keepIn'

export interface KnowledgePoint { id: Id; knowledgeName: string }

/** The list that holds the entries of each level of the dictionary. */
const lists = { phase: 'period', course: 'discipline', edition: 'textbook', grade: 'grade', volume: 'category' } as const

/** The textbooks there are, the chosen one with its chapter, and what one screen hands to the next. */
export const useExerciseBaseData = defineStore('exerciseBaseData', {
  state: () => ({
    showRobot: true,
    lastChooseCN: { phaseCN: '', courseCN: '', gradeCN: '', editionCN: '', volumeCN: '' },
    /** The query of the last request for a level of the dictionary. */
    textBookForm: {} as TextbookQuery,
    period: [] as TextbookNode[],
    discipline: [] as TextbookNode[],
    textbook: [] as TextbookNode[],
    grade: [] as TextbookNode[],
    category: [] as TextbookNode[],
    /** The chapters of the chosen textbook. */
    chapter: [] as ChapterNode[],
    fullTree: [] as TextbookNode[],
    /** The textbook whose chapters show until the teacher chooses any. */
    firstTextbook: [] as Id[],
    /** The chosen textbook as a path: phase, subject, edition, grade, volume. */
    lastIds: [] as Id[],
    /** The chosen chapter as a path; the last id is the chapter. */
    lastChaterIds: [] as Id[],
    knowListOptions: [] as KnowledgePoint[],
    /** The paper that is being composed. */
    paperList: [] as PaperGroup[],
  }),
  getters: {
    chapterId: ({ lastChaterIds }): Id => lastChaterIds.at(-1) ?? '',
  },
  actions: {
    async getPeriod() { this.period = await exerciseApi.getDictPhaseList() },
    async getDiscipline(overrides?: TextbookQuery) { this.discipline = await exerciseApi.getCascadeList(this.askBelow(1, overrides)) },
    async getTextbook(overrides?: TextbookQuery) { this.textbook = await exerciseApi.getCascadeList(this.askBelow(2, overrides)) },
    async getGrade(overrides?: TextbookQuery) { this.grade = await exerciseApi.getCascadeList(this.askBelow(3, overrides)) },
    async getCategory(overrides?: TextbookQuery) { this.category = await exerciseApi.getCascadeList(this.askBelow(4, overrides)) },
    async getChapter(overrides?: TextbookQuery) { this.chapter = await exerciseApi.getLessonChapterList(this.askBelow(5, overrides)) },
    /** Opens a textbook, and a chapter of it if one is named. All stays as it was when its chapters don't come. */
    async openTextbook(path: Id[], chapterId?: Id) {
      await this.getChapter(Object.fromEntries(textbookLevels.map((level, index) => [level, path[index]])))
      this.lastIds = path
      this.lastChaterIds = chapterId ? chapterPath(this.chapter, chapterId) : []
    },
    /** The textbook that shows is chosen with its chapter. */
    chooseChapter(path: Id[]) {
      if (!this.lastIds.length) this.lastIds = this.firstTextbook
      this.lastChaterIds = path
    },
    async forFullTree() { this.fullTree = await exerciseApi.getFullTree() },
    /** Opens the first textbook there is. The dictionary holds its levels, so that none of them is asked for. */
    async openFirstTextbook() {
      if (!this.fullTree.length) await this.forFullTree()
      this.firstTextbook = []
      let entries = this.fullTree
      for (const level of textbookLevels) {
        this[lists[level]] = entries.map(({ id, dictName }) => ({ id, dictName }))
        this.firstTextbook.push(entries[0]?.id ?? 0)
        entries = entries[0]?.children ?? []
      }
      await this.getChapter()
      this.handleLastChooseMapCN()
    },

    setpaperList(paper: PaperGroup[]) { this.paperList = paper },

    /** The query for what stands below so many levels: the first entry of each, unless the caller names another. */
    askBelow(levels: number, overrides: TextbookQuery = {}): TextbookQuery {
      const first = textbookLevels.slice(0, levels).map((level) => [level, this[lists[level]][0]?.id ?? 0])
      this.textBookForm = this.copyNonChineseProps({ ...Object.fromEntries(first), ...overrides })
      return this.textBookForm
    },

    /** Names that stand where ids belong stay out. */
    copyNonChineseProps(query: TextbookQuery): TextbookQuery {
      const texts = Object.entries(query).map(([level, id]) => [level, String(id)] as const)
      return Object.fromEntries(texts.filter(([, id]) => !/[\u4e00-\u9fa5]/.test(id)))
    },

    /** Puts the names of the last asked textbook in place of its ids. */
    handleLastChooseMapCN() {
      for (const level of textbookLevels) {
        const entries: TextbookNode[] = this[lists[level]]
        const name = entries.find(({ id }) => isSame(id, this.textBookForm[level]))?.dictName
        if (!name) continue
        this.textBookForm[level] = name
        this.lastChooseCN[`${level}CN`] = name
      }
    },
  },
  persist: keepIn(localStorage),
})
