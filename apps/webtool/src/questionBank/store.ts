import { defineStore } from 'pinia'
import { markRaw } from 'vue'

export interface CheckedQuestion {
  id: number
  questionType: string
  /** The two parts of the question's card that become pictures. */
  question: HTMLElement
  answer: HTMLElement
}

export const useQuestionBankStore = defineStore('questionBank', {
  state: () => ({
    isShowErrorFeedback: false,
    queryChapterParams: { phaseId: '12', phase: '小学', courseId: '1', course: '数学' },
    /** The knowledge point whose questions are listed; "0" for none. */
    checkedKnowledgeId: '0',
    /** Before, "0" only says that nobody has answered yet. */
    isTreeKnown: false,
    /** In the order of ticking. */
    checkQuestionArr: [] as CheckedQuestion[],
  }),
  actions: {
    addCheckQuestionContent(question: CheckedQuestion) {
      this.checkQuestionArr.push(markRaw(question))
    },
    deleteCheckQuestionContent(id: number) {
      this.checkQuestionArr = this.checkQuestionArr.filter((question) => question.id !== id)
    },
    setInitsCheckQuestionArr() {
      this.checkQuestionArr = []
    },
  },
})
