import { defineStore } from 'pinia'
import type { BreadcrumbEntry } from '../../resources/ResourceRecord'
import { persistOptions } from '../../shell/persistOptions'

/** Empty fields narrow nothing. */
const startFilter = { searchValue: '', parentId: '', resourceType: '', gradeId: '', courseId: '', sortName: '', sort: '' }

export type PersonalFilter = typeof startFilter

/** Where the teacher stands in the personal cloud space: a page that comes back to a folder goes on from here. */
export const useResourceStore = defineStore('resource', {
  state: () => ({
    userId: '',
    resourceFilter: startFilter,
    /** The folders down to the listed one. */
    breadcrumbs: [] as BreadcrumbEntry[],
  }),
  getters: {
    isSearch: ({ resourceFilter }) => resourceFilter.searchValue !== '',
  },
  actions: {
    setResourceFilter(change: Partial<PersonalFilter>) {
      this.resourceFilter = { ...this.resourceFilter, ...change }
    },
    startOver() {
      this.resourceFilter = startFilter
      this.breadcrumbs = []
    },
  },
  persist: persistOptions('resource'),
})
