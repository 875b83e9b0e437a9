/*
 * Holds the saved formulas in a Pinia store that its callers share, and lets new ones in at the
 * front.
 */
import { defineStore } from 'pinia'
import type { DiagramTemplateItem } from '../templates/TemplateLibrary'

/** The teacher's own formulas, the newest first. */
export const useChemicalFormulaStore = defineStore('chemicalFormula', {
  state: () => ({ userDrawingList: [] as DiagramTemplateItem[] }),
  actions: {
    // An item that is already in the list is added again, as nothing is compared.
    unshiftUserDrawingData(item: DiagramTemplateItem) {
      this.userDrawingList.unshift(item)
    },
  },
})
