import { logFailure } from '@teaching/failure-log'
import { uniqBy } from 'lodash-es'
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
export function useInfiniteList<Row extends { id: number | string }>(loadPage: PageRequest<Row> | undefined, pager: Pager, params: object = {}) {
  const dataLists = ref([]) as Ref<Row[]>
  const infiniteLoading = ref(false)
  /** What was asked for last didn't come; the next load tries it again. */
  const hasFailed = ref(false)
  const loadedPages = ref(0)
  const noMore = computed(() => dataLists.value.length >= pager.total.value)
  const infiniteDisable = computed(() => (infiniteLoading.value || noMore.value) && loadedPages.value > 1)

  /** A new start makes the answer void that is still on its way. */
  let start = 0
  /** The last page that was asked for. */
  let lastPage = 0
  /** A `refresh` has failed: the next load makes up for it. */
  let isOutdated = false

  /**
   * Reads on behind the known rows, up to the last page. Rows move between pages when others come or go: none is
   * taken twice, and when there are fewer than before, some have moved up into pages that were read, which come again.
   */
  async function read(known: Row[], firstPage: number): Promise<void> {
    const ownStart = ++start
    let rows = known
    let pageNum = firstPage
    let total = 0
    infiniteLoading.value = true
    hasFailed.value = false
    try {
      do {
        const { data } = await loadPage!({ pageNum, pageSize: pager.pageSize.value, ...params })
        if (ownStart !== start) return
        total = data!.total
        if (pageNum > 1 && rows === known && total < pager.total.value) {
          rows = []
          pageNum = 1
          continue
        }
        rows = uniqBy([...rows, ...data!.records], 'id')
        pageNum++
      } while (pageNum <= lastPage && (pageNum - 1) * pager.pageSize.value < total)
      dataLists.value = rows
      pager.setPage(pageNum)
      pager.setTotal(total)
      loadedPages.value = pageNum - 1
      isOutdated = false
    } catch (error) {
      logFailure('load a page of a list', error)
      if (ownStart === start) hasFailed.value = true
    } finally {
      if (ownStart === start) infiniteLoading.value = false
    }
  }

  async function handleInfiniteLoad(): Promise<void> {
    if (!loadPage || infiniteLoading.value) return
    if (isOutdated) return refresh()
    if (loadedPages.value > 0 && noMore.value) return
    lastPage = pager.page.value
    await read(dataLists.value, lastPage)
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
    if (!loadedPages.value) return handleResetLoading()
    isOutdated = true
    await read([], 1)
  }

  return { dataLists, infiniteLoading, hasFailed, noMore, infiniteDisable, handleInfiniteLoad, handleResetLoading, refresh }
}
