import { logFailure } from '@teaching/failure-log'
import { computed, type Ref, ref, watch } from 'vue'
import type { Reply } from '../shell/http/envelopes'
import { retryWithSession } from '../shell/session/retryWithSession'
import type { Pager } from './usePager'

export interface Page<Row> {
  records: Row[]
  total: number
}

export type PageRequest<Row> = (params: { pageNum: number; pageSize: number }) => Promise<Reply<Page<Row>>>

/**
 * One list that grows page by page as the teacher scrolls. A change inside `params`, which go along with every
 * request, begins it anew. Without a request it stays empty. For rows that are only read; where the teacher adds,
 * renames or deletes some, take `usePagedList`.
 */
export function useInfiniteList<Row>(loadPage: PageRequest<Row> | undefined, pager: Pager, params: object = {}) {
  const dataLists = ref([]) as Ref<Row[]>
  const infiniteLoading = ref(false)
  /** The last page asked for didn't come; the next load tries it again. */
  const hasFailed = ref(false)
  const loadedPages = ref(0)
  const noMore = computed(() => dataLists.value.length >= pager.total.value)
  const infiniteDisable = computed(() => (infiniteLoading.value || noMore.value) && loadedPages.value > 1)

  /** A new start makes the answer void that is still on its way. */
  let start = 0
  /** A `refresh` has failed: the next load makes up for it. */
  let isOutdated = false

  async function handleInfiniteLoad(): Promise<void> {
    if (isOutdated && !infiniteLoading.value) return refresh()
    const isDone = loadedPages.value > 0 && noMore.value
    if (!loadPage || infiniteLoading.value || isDone) return
    const ownStart = start
    infiniteLoading.value = true
    hasFailed.value = false
    try {
      const { data } = await loadPage({ pageNum: pager.page.value, pageSize: pager.pageSize.value, ...params })
      if (ownStart !== start) return
      dataLists.value.push(...data!.records)
      pager.handleIncrement()
      pager.setTotal(data!.total)
      loadedPages.value++
    } catch (error) {
      logFailure('load a page of a list', error)
      if (ownStart === start) hasFailed.value = true
    } finally {
      if (ownStart === start) infiniteLoading.value = false
    }
  }

  retryWithSession(hasFailed, handleInfiniteLoad)

  /** Loads the list from its first page. */
  function handleResetLoading(): Promise<void> {
    start++
    isOutdated = false
    infiniteLoading.value = false
    pager.handleReset()
    loadedPages.value = 0
    dataLists.value = []
    return handleInfiniteLoad()
  }
  watch(() => params, handleResetLoading, { deep: true })

  /** Loads what is shown once more. Until that has come the rows stay, and with them the place in the list. */
  async function refresh(): Promise<void> {
    if (!loadPage || !loadedPages.value) return handleResetLoading()
    const ownStart = ++start
    // No further page may come between.
    infiniteLoading.value = true
    try {
      const { data } = await loadPage({ pageNum: 1, pageSize: loadedPages.value * pager.pageSize.value, ...params })
      if (ownStart !== start) return
      dataLists.value = data!.records
      pager.setTotal(data!.total)
      if (isOutdated) hasFailed.value = false
      isOutdated = false
    } catch (error) {
      logFailure('load a list again', error)
      if (ownStart === start) isOutdated = hasFailed.value = true
    } finally {
      if (ownStart === start) infiniteLoading.value = false
    }
  }

  return { dataLists, infiniteLoading, hasFailed, noMore, infiniteDisable, handleInfiniteLoad, handleResetLoading, refresh }
}
