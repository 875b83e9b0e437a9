import { logFailure } from '@teaching/failure-log'
import { computed, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { eventBus } from '../../shell/eventBus'
import { addOrEditResource, getUserResourceList } from '../../shell/services/resources'
import { ResourceType } from '../../shell/services/resourceEnums'
import { useUserInfoStore } from '../../shell/session/userInfoStore'
import type { ResourceFilter, ResourcePageInfo, ResourceRecord } from './ResourceRecord'
import { useBreadcrumbs } from './useBreadcrumbs'
import { useSelection } from './useSelection'

const startFilter: ResourceFilter = {
  searchValue: '', parentId: '', resourceType: '', sortBy: 'updateTime', sortType: 'desc', fileSuffixs: [], suffixType: '',
}
const startPage: ResourcePageInfo = { pageSize: 30, pageIndex: 1, pages: 0, total: 0 }

/** They have lists of their own. */
const hiddenTypes = [ResourceType.HOMEWORK, ResourceType.TEST_PAPER_V2, ResourceType.COURSE_EXERCISE]

interface ResourcePage {
  records: ResourceRecord[]
  pages: number
  total: number
}

/** One list of the teacher's drive: its rows, loaded page by page, and everything that is done to them. */
export function useResourceManager({ onlyFolders = false } = {}) {
  const isLoading = ref(false)
  /** The list starts over; nothing of it is there yet. */
  const isFirstLoading = ref(false)
  const hasFailed = ref(false)
  const resources = shallowRef<ResourceRecord[]>([])
  const resourcePageInfo = shallowRef(startPage)
  const resourceFilter = shallowRef(startFilter)
  const selection = useSelection(resources)
  const { checkedList } = selection
  const renameResourceIndex = ref(-1)
  const isAllLoad = computed(() => resourcePageInfo.value.pages > 0 && resourcePageInfo.value.pageIndex > resourcePageInfo.value.pages)

  const trail = useBreadcrumbs((parentId) => openFolder(parentId))

  // The host may hand over another teacher, whose drive is another one.
  const session = useUserInfoStore()
  watch(() => session.userInfo?.userId, (now, before) => { if (now && before) trail.goTopLevelBreadcrumb() })

  /** Only the latest request counts: it breaks off the one before. */
  let running: AbortController | undefined
  onScopeDispose(() => running?.abort())

  async function run(work: (signal: AbortSignal) => Promise<void>): Promise<void> {
    running?.abort()
    const own = new AbortController()
    running = own
    isLoading.value = true
    hasFailed.value = false
    try {
      await work(own.signal)
    } catch (error) {
      if (own.signal.aborted) return
      logFailure('load the drive', error)
      hasFailed.value = true
    }
    if (own.signal.aborted) return
    isLoading.value = false
    isFirstLoading.value = false
  }

  async function fetchPage(pageNum: number, signal: AbortSignal): Promise<ResourcePage> {
    const { searchValue: search, sortBy: sortName, sortType: sort, ...filter } = resourceFilter.value
    const { pageSize } = resourcePageInfo.value
    const { data } = await getUserResourceList<ResourcePage>({ ...filter, ...(onlyFolders && { folder: 1 }), search, sortName, sort, pageSize, pageNum }, { signal })
    signal.throwIfAborted()
    return data ?? { records: [], pages: 0, total: 0 }
  }

  /** Rows move between pages when others come or go, so a page may bring some that are there already. */
  function append(records: ResourceRecord[]): void {
    const known = new Set(resources.value.map(({ id }) => String(id)))
    const added = records.filter(({ id, resourceType }) => !known.has(String(id)) && !hiddenTypes.includes(Number(resourceType)))
    if (added.length) resources.value = [...resources.value, ...added]
  }

  /** Loads the list anew, or its next page. */
  async function loadResources(reset = false): Promise<void> {
    if (reset) {
      resourcePageInfo.value = startPage
      resources.value = []
      checkedList.value = []
      renameResourceIndex.value = -1
      isFirstLoading.value = true
    } else if (isLoading.value || isAllLoad.value || !resourcePageInfo.value.pages) {
      return
    }
    await run(async (signal) => {
      const { pageIndex } = resourcePageInfo.value
      const { records, pages, total } = await fetchPage(pageIndex, signal)
      append(records)
      resourcePageInfo.value = { ...resourcePageInfo.value, pageIndex: pageIndex + 1, pages, total }
    })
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

  /** Something has come or gone. */
  function count(difference: number): void {
    eventBus.emit('drive.changed', undefined)
    const { pageSize, total, ...rest } = resourcePageInfo.value
    const now = Math.max(0, total + difference)
    resourcePageInfo.value = { ...rest, pageSize, total: now, pages: Math.ceil(now / pageSize) }
  }

  function insertResource(record: ResourceRecord, index: number): void {
    resources.value = resources.value.toSpliced(index, 0, record)
    count(1)
  }

  /** Takes deleted rows out. On the service the rows behind them have moved up into pages that were read before. */
  async function removeResources(ids: string[]): Promise<void> {
    const wasAllLoaded = isAllLoad.value
    const gone = new Set(ids)
    resources.value = resources.value.filter(({ id }) => !gone.has(String(id)))
    checkedList.value = checkedList.value.filter((id) => !gone.has(id))
    count(-ids.length)
    if (wasAllLoaded) return
    await run(async (signal) => {
      const { pageSize, pageIndex } = resourcePageInfo.value
      for (let page = Math.floor(resources.value.length / pageSize) + 1; page < pageIndex; page++) {
        const { records, pages, total } = await fetchPage(page, signal)
        append(records)
        resourcePageInfo.value = { ...resourcePageInfo.value, pages, total }
      }
    })
  }

  async function renameResource({ id }: ResourceRecord, resourceName: string): Promise<void> {
    if (!resourceName) return
    await addOrEditResource({ id, resourceName })
    resources.value = resources.value.map((row) => (row.id === id ? { ...row, resourceName } : row))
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
    renameResourceIndex,
    loadResources,
    changeFilter,
    openFolder,
    resetResources,
    insertResource,
    removeResources,
    renameResource,
  }
}

export type ResourceManager = ReturnType<typeof useResourceManager>
