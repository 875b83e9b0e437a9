import { defineStore } from 'pinia'
import { persistOptions } from '../../shell/persistOptions'

/** The teaching class that was opened last. The stored record has a `tab`, too, though no page here changes it. */
export const useClassManageStore = defineStore('classManage', {
  state: () => ({ classId: '', className: '', tab: 'class', userId: '' }),
  actions: {
    setClassId(id: string) {
      this.classId = id
    },
    setClassName(name: string) {
      this.className = name
    },
    setTabType(tab: string) {
      this.tab = tab
    },
  },
  persist: persistOptions('classManage'),
})
