import { defineStore } from 'pinia'
import { type ShallowRef, watch } from 'vue'
import { beginForTeacher } from '../../shell/session/beginForTeacher'
import type { BreadcrumbEntry, ResourceFilter } from '../../resources/ResourceRecord'

interface Place {
  userId: string
  resourceFilter: ResourceFilter | undefined
  breadcrumbs: BreadcrumbEntry[]
}

/** Where a teacher stands in the drive: it outlasts a reload, but not the window. */
const useCloudDriveResourceStore = defineStore('cloudDriveResource', {
  state: (): Place => ({ userId: '', resourceFilter: undefined, breadcrumbs: [] }),
  persist: { key: 'cloudDriveResource', storage: sessionStorage },
})

/** Begins where the same teacher has been before, and remembers every step from then on. */
export function keepPlace(resourceFilter: ShallowRef<ResourceFilter>, breadcrumbs: ShallowRef<BreadcrumbEntry[]>): void {
  const store = useCloudDriveResourceStore()
  beginForTeacher(store)
  if (store.resourceFilter) {
    resourceFilter.value = store.resourceFilter
    breadcrumbs.value = store.breadcrumbs
  }
  watch([resourceFilter, breadcrumbs], ([filter, trail]) => store.$patch({ resourceFilter: filter, breadcrumbs: trail }))
}
