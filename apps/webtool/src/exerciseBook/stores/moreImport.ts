import { defineStore } from 'pinia'
import { keepIn } from './keepIn'

/** What the service has read from the last Word document. */
export const useMoreImport = defineStore('moreImport', {
  state: () => ({ resolveList: [] as unknown[] }),
  actions: {
    setList(list: unknown[]) { this.resolveList = list },
  },
  persist: keepIn(sessionStorage),
})
