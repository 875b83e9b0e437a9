import { defineStore } from 'pinia'
import { exerciseApi } from '../exerciseApi'
import type { CodeOption } from '../records'
import { keepIn } from './keepIn'

const all: CodeOption = { code: '', cnCodeName: '全部', id: 11111 }

/** The options of difficulty, status and question type. A list that has been filled begins with "全部". */
export const useSelectItems = defineStore('selectItems', {
  state: () => ({
    diffRes: [] as CodeOption[],
    statusRes: [] as CodeOption[],
    questTypeRes: [] as CodeOption[],
  }),
  actions: {
    setDiffRes(list: CodeOption[]) { this.diffRes = [all, ...list] },
    setStatusRes(list: CodeOption[]) { this.statusRes = [all, ...list] },
    setQuestTypeRes(list: CodeOption[]) { this.questTypeRes = [all, ...list] },
    async getDiffRes() { this.setDiffRes(await exerciseApi.getQuestionBankDiffType()) },
    async getStatusRes() { this.setStatusRes(await exerciseApi.getQuestionBankType()) },
    async getquestTypeRes() { this.setQuestTypeRes(await exerciseApi.getQuestionBankQuestionTypes()) },
    /** Loads the names of types and difficulties that nobody has asked for yet. */
    async fillNames() {
      await Promise.all([this.diffRes.length || this.getDiffRes(), this.questTypeRes.length || this.getquestTypeRes()])
    },
  },
  persist: keepIn(localStorage),
})
