import { ref, shallowRef } from 'vue'
import { type ListPage, usePagedList } from '../../lists/usePagedList'
import { useSelection } from '../../resources/list/useSelection'
import type { ResourceFilter, ResourceRecord } from '../../resources/ResourceRecord'
import { useBreadcrumbs } from '../../resources/useBreadcrumbs'
import { eventBus } from '../../shell/eventBus'
import { addOrEditResource, getUserResourceList } from '../../shell/services/resources'
import { ResourceType } from '../../shell/services/resourceTypes'
import { keepPlace } from './cloudDriveResourceStore'

declare module '../../shell/eventBus' {
  interface AppEvents {
    /** The service has given a list of the teacher's drive. */
    'drive.listed': undefined
  }
}

const startFilter: ResourceFilter = {
  searchValue: '', parentId: '', resourceType: '', courseId: '', gradeId: '', sortBy: 'updateTime', sortType: 'desc', fileSuffixs: [], suffixType: '',
}
/** They have lists of their own. */
const hiddenTypes = [ResourceType.HOMEWORK, ResourceType.TEST_PAPER_V2, ResourceType.COURSE_EXERCISE]

/** One list of the teacher's drive: its rows, loaded page by page, and everything that is done to them. */
export function useResourceManager({ onlyFolders = false, isStored = false }: {
  onlyFolders?: boolean
  /** Comes back to the same folder after a reload. */
  isStored?: boolean
} = {}) {
  const list = usePagedList<ResourceRecord>({ pageSize: onlyFolders ? 15 : 30, fetchPage })
  const { rows: resources, pageInfo: resourcePageInfo, isAllLoad, isLoading, isFirstLoading, hasFailed } = list
  const resourceFilter = shallowRef(startFilter)
  const selection = useSelection(resources)
  const { checkedList } = selection
  /** The row whose name is being edited. */
  const renamedId = ref('')

  const trail = useBreadcrumbs((parentId) => openFolder(parentId))

  if (isStored) keepPlace(resourceFilter, trail.breadcrumbs)

  async function fetchPage(pageNum: number, signal: AbortSignal): Promise<ListPage<ResourceRecord> | undefined> {
    const { searchValue: search, sortBy: sortName, sortType: sort, ...filter } = resourceFilter.value
    const wanted = onlyFolders ? { parentId: filter.parentId, folder: 1 } : { ...filter, search, sortName, sort }
    const { pageSize } = resourcePageInfo.value
    const { data } = await getUserResourceList<ListPage<ResourceRecord>>({ ...wanted, pageSize, pageNum }, { signal })
    eventBus.emit('drive.listed', undefined)
    return data && { ...data, records: data.records.filter(({ resourceType }) => !hiddenTypes.includes(Number(resourceType))) }
  }

  /** Loads the list anew, or its next page. */
  function loadResources(reset = false): Promise<void> {
    if (reset) {
      checkedList.value = []
      renamedId.value = ''
    }
    return list.load(reset)
  }

  /** Others change the drive too. */
  async function refreshResources(): Promise<void> {
    await list.refresh()
    const ids = new Set(resources.value.map(({ id }) => String(id)))
    if (checkedList.value.some((id) => !ids.has(id))) checkedList.value = checkedList.value.filter((id) => ids.has(id))
  }

  function changeFilter(change: Partial<ResourceFilter>): Promise<void> {
    resourceFilter.value = { ...resourceFilter.value, ...change }
    return loadResources(true)
  }

  /** On the way to the top a search goes on. */
  function openFolder(parentId: string): Promise<void> {
    return changeFilter(parentId ? { parentId, searchValue: '' } : { parentId })
  }

  /** Back to the unfiltered top; the owner loads. */
  function resetResources(): void {
    resourceFilter.value = startFilter
    trail.breadcrumbs.value = []
  }

  async function removeResources(ids: string[]): Promise<void> {
    checkedList.value = checkedList.value.filter((id) => !ids.includes(id))
    eventBus.emit('drive.changed', { deletedIds: ids })
    await list.remove(ids)
  }

  /** The new name shows at once; the old one comes back when the service refuses it. */
  async function renameResource({ id, resourceName: before }: ResourceRecord, resourceName: string): Promise<void> {
    if (!resourceName) return
    list.change(id, { resourceName })
    try {
      await addOrEditResource({ id, resourceName })
      // The list may have been loaded meanwhile, with the old name.
      list.change(id, { resourceName })
      eventBus.emit('drive.changed', { renamed: { id: String(id), name: resourceName } })
    } catch (error) {
      list.change(id, { resourceName: before })
      throw error
    }
  }

  return {
    ...trail,
    ...selection,
    isLoading,
    isFirstLoading,
    hasFailed,
    isAllLoad,
    resources,
    resourcePageInfo,
    resourceFilter,
    renamedId,
    loadResources,
    refreshResources,
    isUpToDate: list.isUpToDate,
    changeFilter,
    openFolder,
    resetResources,
    insertResource: list.insert,
    removeResources,
    renameResource,
  }
}

export type ResourceManager = ReturnType<typeof useResourceManager>
