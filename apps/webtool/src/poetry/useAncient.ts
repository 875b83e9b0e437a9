import { defineStore } from 'pinia'
import { createSteps, type CreateStepRecord } from './editor/createSteps'
import { showInsertButton } from './hostCalls'
import { AncientType, type DictEntry, type Poem } from './services'

export enum AncientViewStyle {
  /** The library by textbook or poet. */
  default = 1,
  /** The poems of one poet. */
  detail = 2,
  search = 3,
  me = 4,
  addAncient = 5,
}

interface AncientState {
  ancientType: AncientType
  authorDynasty: string
  authorName: string
  viewStyle: AncientViewStyle
  dynastyList: DictEntry[]
  createHistory: CreateStepRecord[]
  /** The views to return to. */
  searchHistoryList: AncientViewStyle[]
  /** The text of the last search, to run again when the teacher comes back to its results. */
  searchHistoryParams: string | undefined
  /** The poem that the host's insert button takes. */
  chooseAncient: Poem | undefined
  loading: boolean
  /** Tries the last load again after it has failed. */
  retry: (() => void) | undefined
}

let newestLoad = 0

/** What the parts of the poetry tool share while it is open: where the teacher is, and which poem is picked. */
export const useAncient = defineStore('ancientPoetry', {
  state: (): AncientState => ({
    ancientType: AncientType.Textbook,
    authorDynasty: '',
    authorName: '',
    viewStyle: AncientViewStyle.default,
    dynastyList: [],
    createHistory: [],
    searchHistoryList: [],
    searchHistoryParams: undefined,
    chooseAncient: undefined,
    loading: false,
    retry: undefined,
  }),
  actions: {
    /** Loads for the content area, and shows what comes unless another load has begun since. */
    async load<Answer>(request: () => Promise<Answer>, show: (answer: Answer) => void): Promise<void> {
      const load = ++newestLoad
      const ifNewest = (act: () => void) => {
        if (load !== newestLoad) return
        this.loading = false
        act()
      }
      this.loading = true
      this.retry = undefined
      await request().then(
        (answer) => ifNewest(() => show(answer)),
        () => ifNewest(() => { this.retry = () => void this.load(request, show) }),
      )
    },

    showLibrary(type: AncientType.Poet | AncientType.Textbook) {
      this.chooseAncient = undefined
      this.viewStyle = AncientViewStyle.default
      this.ancientType = type
    },

    showOwnPoems() {
      this.viewStyle = AncientViewStyle.me
      this.ancientType = AncientType.Own
    },

    showPoet(authorName: string, dynasty: string) {
      if (!authorName) return
      this.chooseAncient = undefined
      this.authorName = authorName
      this.authorDynasty = dynasty
      this.searchHistoryList.push(this.viewStyle)
      this.viewStyle = AncientViewStyle.detail
    },

    showSearch() {
      this.chooseAncient = undefined
      if (this.viewStyle === AncientViewStyle.search) return
      this.searchHistoryList.push(this.viewStyle)
      this.viewStyle = AncientViewStyle.search
    },

    /** Leaves a poet or the search; tells whether there was a way back. */
    goBack(): boolean {
      const previous = this.searchHistoryList.pop()
      if (!previous && this.viewStyle === AncientViewStyle.search) return false
      this.chooseAncient = undefined
      this.viewStyle = previous ?? AncientViewStyle.default
      if (!this.searchHistoryList.length) this.searchHistoryParams = undefined
      return true
    },

    openEditor() {
      if (this.loading) return
      this.chooseAncient = undefined
      this.retry = undefined
      this.createHistory.push({ ...createSteps[0]!, from: this.viewStyle })
      this.viewStyle = AncientViewStyle.addAncient
      showInsertButton(false)
    },

    openNextStep() {
      const next = createSteps[this.createHistory.length]
      if (next) this.createHistory.push({ ...next, from: this.viewStyle })
    },

    /** Goes one step back in the editor, and out of it from the first. */
    leaveStep() {
      this.chooseAncient = undefined
      const step = this.createHistory.pop()
      if (!step || this.createHistory.length) return
      this.viewStyle = step.from
      showInsertButton(true)
    },
  },
})
