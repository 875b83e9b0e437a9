import { defineStore } from 'pinia'
import { persistOptions } from '../shell/persistOptions'
import { platformEntry, type ResourceMenuEntry } from './menu'

/** The part of the resource center that the teacher has chosen last. */
export const useResourceCenterStore = defineStore('resourceCenter', {
  state: () => ({ tab: platformEntry }),
  actions: {
    setTab({ label, iconName, routeName }: ResourceMenuEntry) {
      this.tab = { label, iconName, routeName }
    },
  },
  persist: persistOptions('resourceCenter'),
})
