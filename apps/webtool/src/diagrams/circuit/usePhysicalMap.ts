/*
 * Holds the saved circuits in a Pinia store that its callers share, and lets new ones in at the
 * front.
 */
import { defineStore } from 'pinia'
import type { DiagramTemplateItem } from '../templates/TemplateLibrary'

/** The teacher's own circuits, the newest first. */
export const usePhysicalMap = defineStore('physicalMap', {
  state: () => ({ userDrawingList: [] as DiagramTemplateItem[] }),
  actions: {
    unshiftUserDrawingData(item: DiagramTemplateItem) {
      this.userDrawingList.unshift(item)
    },
  },
})
