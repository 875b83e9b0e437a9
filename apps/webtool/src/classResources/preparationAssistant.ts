import { defineStore } from 'pinia'

/**
 * What the courseware picker hands to the page viewer, and finds again when the teacher comes back from there.
 */
export const usePreparationAssistantStore = defineStore('preparationAssistant', {
  state: () => ({
    /** The open view: "1" coursewares, "2" electronic textbooks, "3" what a search has found. */
    tabIndex: '1',
    searchData: '',
    searchDataTotalNum: 0,
    /** The courseware that was registered last. */
    srcId: 0,
    resourceName: '',
  }),
  actions: {
    setTabIndex(tabIndex: string) { this.tabIndex = tabIndex },
    setSearchData(searchData: string) { this.searchData = searchData },
    setSearchDataTotalNum(total: number) { this.searchDataTotalNum = total },
    setSrcId(srcId: number) { this.srcId = srcId },
    setResourceName(resourceName: string) { this.resourceName = resourceName },
  },
})
