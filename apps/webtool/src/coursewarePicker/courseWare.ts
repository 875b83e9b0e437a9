import { defineStore } from 'pinia'
import type { Chapter, DictNode } from '../classResources/classResourceApi'
import type { BookSelection } from './bookSelection'

/** The textbook and chapter whose coursewares are shown. They outlast a look into a courseware. */
export const useCourseWareStore = defineStore('courseWare', {
  state: () => ({
    settingConfigs: [] as DictNode[],
    /** -1 until a chapter has been looked for, 0 when there is none. */
    nodeKey: -1,
    selectNode: null as Chapter | null,
    /** The selection that counts; the filter may hold another until a grade is picked. */
    homeSelected: [] as BookSelection,
    gradId: -1,
    hasOldVersion: false,
  }),
  actions: {
    setSettingConfigs(configs: DictNode[]) { this.settingConfigs = configs },
    setHomeSelected(selection: BookSelection) { this.homeSelected = selection },
    setGradId(id: number) { this.gradId = id },
    setOldVersion(hasOldVersion: boolean) { this.hasOldVersion = hasOldVersion },
    setSelectNode(node?: Chapter) {
      this.selectNode = node ?? null
      this.nodeKey = node?.id ?? 0
    },
  },
})
